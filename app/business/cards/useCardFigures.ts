import dayjs from 'dayjs';
import { useRef } from 'react';
import { ask } from '../../api';
import type { Endpoint } from '../../api/endpoints';
import { toastFailure } from '../../components/refusals';
import { useAnswer } from '../../core/frames/useAnswer';
import { session, useStoreState } from '../../core/store';
import { thisMonthCode } from './store';

/** The figures of one card, asked for once somebody is signed in. */
export function useCardFigures<Figures>(about: string | false, question: () => Promise<Figures>) {
  const token = useStoreState(state => state.userModel.ssoLoginToken);
  return useAnswer(token && about !== false && `${token} ${about}`, question);
}

type InTurn = <T>(send: () => Promise<T>) => Promise<T>;

const atOnce: InTurn = send => send();

/** Has requests wait for each other: the next one goes out when the one before is settled. */
export function useTurns(): InTurn {
  const before = useRef<Promise<unknown>>(Promise.resolve());
  return send => {
    const mine = before.current.then(send, send);
    before.current = mine;
    return mine;
  };
}

const accepted = { ok: [0] };

/** Some of a store's figures up to yesterday. */
export const useStoreFigures = <Figures>(
  kdvShopCode = '',
  endpoint: Endpoint<{ kdvShopCode: string; queryTime: string }, Figures>,
  inTurn = atOnce,
) =>
  useCardFigures(!!kdvShopCode && kdvShopCode, () => {
    const queryTime = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
    return inTurn(() => toastFailure(ask(endpoint, { kdvShopCode, queryTime }, accepted)));
  });

/** Some of what the dealer's operation centre has reached this month. */
export const useMonthFigures = <Figures>(
  endpoint: Endpoint<{ kdvCode: string; queryTime: string }, Figures>,
  inTurn = atOnce,
) =>
  useCardFigures('', () => {
    const fields = { kdvCode: session().kdvCode, queryTime: thisMonthCode() };
    return inTurn(() => toastFailure(ask(endpoint, fields, accepted)));
  });
