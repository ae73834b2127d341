import type { ReactNode } from 'react';
import { Divider } from '@/ui/Divider';

/** A block of a cart, with a line that parts it from the one above. */
export const CartSection = ({ children }: { children: ReactNode }) => (
  <>
    <Divider styles={{ marginVertical: 28 }} />
    {children}
  </>
);
