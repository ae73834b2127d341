import { EmptyComponent } from './EmptyComponent';

/** Everything is answered. */
export const NoMoreRequests = ({ kind }: { kind: 'join' | 'follow' }) => (
  <EmptyComponent
    icon="friends"
    text={`No more ${kind} requests!`}
    subtext="There are no other player requests for you to review."
  />
);
