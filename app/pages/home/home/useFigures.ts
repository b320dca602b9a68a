import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import { told } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { session, useStoreState } from '../../../core/store';
import { figuresOf } from './view';

/** The dealer's figures for the period that the overview card selects. */
export function useFigures() {
  const token = useStoreState(({ userModel }) => userModel.ssoLoginToken);
  const [coreIndicators, setCoreIndicators] = useState(() => figuresOf(session()));
  const [selectType, setSelectType] = useState(1);
  // The newest figures are yesterday's.
  const [yesterday] = useState(() => dayjs().subtract(1, 'day'));
  const [selectDate, setSelectDate] = useState(yesterday.format('YYYY-MM'));
  const [selectYear, setSelectYear] = useState(yesterday.format('YYYY'));
  const period = selectType === 1 ? selectDate : selectYear;

  useFocusEffect(
    useCallback(() => {
      if (token) setCoreIndicators(figuresOf(session()));
    }, [token]),
  );

  const answer = useAnswer(coreIndicators === 1 && token && `${token} ${period}`, async () => {
    const type = selectType === 1 ? 'month' : 'year';
    const fields = { kdvCode: session().kdvCode, queryTime: period, type };
    const judgement = { ok: [0], pick: 'data' };
    const figures = ask(api.evaluation_findComprehensiveEvaluationNewnd_GET, fields, judgement);
    const unseen = { options: { quiet: true } };
    const logged = () =>
      ask(api.evaluation_saveLognd_GET, { interfaceName: type }, unseen).catch(() => {});
    return told(figures).finally(() => void logged());
  });

  return {
    answer,
    /** For the cards that only show them. */
    shown: { data: answer.value, selectType, selectDate: period },
    /** For the card that also chooses them. */
    chosen: {
      data: answer.value,
      coreIndicators,
      setCoreIndicators,
      selectType,
      setSelectType,
      selectDate,
      setSelectDate,
      selectYear,
      setSelectYear,
    },
  };
}
