import { View } from 'react-native';
import {
  ActivityIndicator,
  FiguresOf,
  GrossProfit,
  isStoreStaff,
  Overview,
  PickupSummary,
  Sale,
  AtomicStyles as s,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { useStoreState } from '../../../core/store';
import { useHomeFigures } from './useHomeFigures';

/** The dealer's main figures, as far as the account may see them. */
export function HomeFigures() {
  const isStaff = useStoreState(({ userModel }) => isStoreStaff(userModel.account));
  const { answer, overviewProps, cardProps } = useHomeFigures();
  if (!overviewProps.coreIndicators && !isStaff) return null;
  return (
    <View>
      <FiguresOf answer={answer}>
        <Overview {...overviewProps} />
        {isOne(overviewProps.coreIndicators) && !isStaff && (
          <>
            <Sale {...cardProps} />
            <PickupSummary {...cardProps} />
            <GrossProfit {...cardProps} />
          </>
        )}
      </FiguresOf>
      {/* Covers only the figures, so that the rest of the page can be used. */}
      {answer.loading && (
        <View pointerEvents="none" style={[s.upa, s.w100, s.top(70), s.uac]}>
          <ActivityIndicator size="large" />
        </View>
      )}
    </View>
  );
}
