import { LinearGradient } from 'expo-linear-gradient';
import { pickRandomColor } from '@/domain/colors';
import { Picture } from './Picture';

interface GuestBadgeProps {
  /** The place in their list, which gives the colour. */
  position: number;
  size?: number;
}

/** Stands in place of a photo for a player without an account. */
export const GuestBadge = ({ position, size = 44 }: GuestBadgeProps) => (
  <LinearGradient
    colors={pickRandomColor(position)}
    style={{
      width: size,
      height: size,
      borderRadius: size / 2,
      alignItems: 'center',
      justifyContent: 'center',
    }}
  >
    <Picture name="guest-image-bg" width={Math.round(size * 0.6)} />
  </LinearGradient>
);
