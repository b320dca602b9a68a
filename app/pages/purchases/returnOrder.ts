import type { MakerReturn } from '../../api/records/returns';

/** They came from an order at an online shop. */
export const isOnline = ({ source }: MakerReturn) => source === 'ZORQ';
