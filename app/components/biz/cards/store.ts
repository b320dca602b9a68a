import dayjs from 'dayjs';

/** The figures of one store, which are those up to yesterday. */
export interface StoreProps {
  kdvShopCode?: string;
}

/** The running month, as the operators' figures are asked for. */
export const thisMonth = () => dayjs().format('YYYYMM');

/** The knob of a store's ring stands just before the end of the arc. */
export const knobOf = (completion: number) => completion && completion - 1;

/** Changes against last month and last year, each with its arrow. */
export interface Changes {
  chain?: string;
  arrowMonth?: unknown;
  year?: string;
  arrowYear?: unknown;
}
