import dayjs from 'dayjs';
import type { Answer } from '../../core/request';
import { useFigures } from './useFigures';

type Endpoint = (fields: { kdvShopCode: string; queryTime: string }) => Promise<Answer>;

interface Manner {
  /** A refused question leaves the figures as they were. */
  keeps?: boolean;
  /** Lets the request wait for others. */
  inTurn?: <T>(send: () => Promise<T>) => Promise<T>;
}

/** One record of a store's figures up to yesterday. */
export function useStoreFigures<Figures>(
  kdvShopCode = '',
  endpoint: Endpoint,
  record: string,
  { keeps, inTurn = send => send() }: Manner = {},
) {
  return useFigures<Figures>({
    about: kdvShopCode,
    ask: () =>
      inTurn(() => {
        const queryTime = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
        return endpoint({ kdvShopCode, queryTime });
      }),
    pick: ({ data }) => data?.[record],
    strict: !keeps,
  });
}
