import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { evaluationIn } from '../../../business/cards/evaluations';
import { usePeriod } from '../../../business/overview/usePeriod';
import { toastFailure } from '../../../ComponentLibrary';
import { today } from '../../../components/dayOf';
import { useAnswer } from '../../../core/frames/useAnswer';
import { session, useStoreState } from '../../../core/store';
import { initialFigures } from './accountView';

/** The dealer's figures for the period that is chosen in the overview. */
export function useHomeFigures() {
  const token = useStoreState(({ userModel }) => userModel.ssoLoginToken);
  const [coreIndicators, setCoreIndicators] = useState(() => initialFigures(session()));
  const { chosen, period } = usePeriod({ selectType: 1 });

  useFocusEffect(
    useCallback(() => {
      if (token) setCoreIndicators(initialFigures(session()));
    }, [token]),
  );

  // This month's figures grow every day.
  const answer = useAnswer(coreIndicators === 1 && token && `${token} ${period} ${today()}`, () =>
    toastFailure(evaluationIn(period)),
  );

  return {
    answer,
    /** Props of the cards that only show figures. */
    cardProps: { data: answer.value, selectType: chosen.selectType, selectDate: period },
    /** Props of the overview, in which the user also chooses the period. */
    overviewProps: { data: answer.value, coreIndicators, setCoreIndicators, ...chosen },
  };
}
