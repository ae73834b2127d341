import type { ApiReply } from '@/domain/records';

/** For `accepts`: the money's endpoints answer with the record alone, without a status. */
export const bareRecord = ({ status }: Partial<ApiReply>) => status === undefined || status === 'success';
