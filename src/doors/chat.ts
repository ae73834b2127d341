import type { ChatParams } from '@/domain/routes';
import { push } from '@/platform/navigation';

/** Opens a conversation with another player or with the support. */
export const openChat = (params: ChatParams) => push('IndividualChat', { screen: 'IndividualChat', params });
