import { colors, Typo } from '@/ui/theme';

/** Over a group of settings or of support. */
export const subHeading = { ...Typo.CAPITALS_NEXA_BOLD_13, color: colors.notificationSubHeaderColor };
