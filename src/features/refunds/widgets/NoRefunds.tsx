import { EmptyComponent } from '@/ui/EmptyComponent';

export const NoRefunds = () => (
  <EmptyComponent
    icon="refunds"
    text="No refunds"
    subtext={'All your refunds will start showing\nup here.'}
  />
);
