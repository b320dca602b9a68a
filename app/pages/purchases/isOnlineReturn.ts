import type { MakerReturn } from '../../api/records/returns';

/** Whether the goods were ordered in an online shop. */
export const isOnlineReturn = ({ source }: MakerReturn) => source === 'ZORQ';
