import dayjs from 'dayjs';

/** The figures of one store, which are those up to yesterday. */
export interface StoreProps {
  kdvShopCode?: string;
}

/** The running month, as the operators' figures are asked for. */
export const thisMonthCode = () => dayjs().format('YYYYMM');
