import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { evaluationIn } from '../../../business/cards/evaluations';
import { usePeriod } from '../../../business/overview/usePeriod';
import { toastFailure } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { session, useStoreState } from '../../../core/store';
import { startingFigures } from './view';

/** The dealer's figures for the period that the overview card selects. */
export function useHomeFigures() {
  const token = useStoreState(({ userModel }) => userModel.ssoLoginToken);
  const [coreIndicators, setCoreIndicators] = useState(() => startingFigures(session()));
  const { chosen, period } = usePeriod({ selectType: 1 });

  useFocusEffect(
    useCallback(() => {
      if (token) setCoreIndicators(startingFigures(session()));
    }, [token]),
  );

  const answer = useAnswer(coreIndicators === 1 && token && `${token} ${period}`, () =>
    toastFailure(evaluationIn(period)),
  );

  return {
    answer,
    /** For the cards that only show them. */
    shown: { data: answer.value, selectType: chosen.selectType, selectDate: period },
    /** For the card that also chooses them. */
    chosen: { data: answer.value, coreIndicators, setCoreIndicators, ...chosen },
  };
}
