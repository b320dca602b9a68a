import dayjs from 'dayjs';

/** Props of cards that show one store's figures up to yesterday. */
export interface StoreProps {
  kdvShopCode?: string;
}

export const thisMonthCode = () => dayjs().format('YYYYMM');
