import { Picture } from '@/ui/Picture';

/** Stands beside a way on which money comes at once. */
export const InstantSign = () => <Picture name="instant" width={16} />;
