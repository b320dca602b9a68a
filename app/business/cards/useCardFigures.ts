import dayjs from 'dayjs';
import { useRef } from 'react';
import { ask } from '../../api';
import type { Endpoint } from '../../api/endpoints';
import { toastFailure } from '../../components/refusals';
import { useAnswer } from '../../core/frames/useAnswer';
import { session, useStoreState } from '../../core/store';
import { thisMonthCode } from './store';

/**
 * Loads the figures of a card once the user is signed in, and again when `key` changes. `false`
 * loads nothing.
 */
export function useCardFigures<Figures>(key: string | false, load: () => Promise<Figures>) {
  const token = useStoreState(state => state.userModel.ssoLoginToken);
  return useAnswer(token && key !== false && `${token} ${key}`, load);
}

type Enqueue = <T>(send: () => Promise<T>) => Promise<T>;

const sendNow: Enqueue = send => send();

/** Queues requests: each is sent when the previous one has been answered or has failed. */
export function useRequestQueue(): Enqueue {
  const previousRequest = useRef<Promise<unknown>>(Promise.resolve());
  return send => {
    const request = previousRequest.current.then(send, send);
    previousRequest.current = request;
    return request;
  };
}

const requestOptions = { ok: [0] };

/** Loads figures of one store, up to yesterday. */
export const useStoreFigures = <Figures>(
  kdvShopCode = '',
  endpoint: Endpoint<{ kdvShopCode: string; queryTime: string }, Figures>,
  enqueue = sendNow,
) =>
  useCardFigures(!!kdvShopCode && kdvShopCode, () => {
    const queryTime = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
    return enqueue(() => toastFailure(ask(endpoint, { kdvShopCode, queryTime }, requestOptions)));
  });

/** Loads this month's figures of the dealer's operation centre. */
export const useMonthFigures = <Figures>(
  endpoint: Endpoint<{ kdvCode: string; queryTime: string }, Figures>,
  enqueue = sendNow,
) =>
  useCardFigures('', () => {
    const fields = { kdvCode: session().kdvCode, queryTime: thisMonthCode() };
    return enqueue(() => toastFailure(ask(endpoint, fields, requestOptions)));
  });
