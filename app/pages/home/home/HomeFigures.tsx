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

/** How the dealer's business goes, as far as the account may see it. */
export function HomeFigures() {
  const staff = useStoreState(({ userModel }) => isStoreStaff(userModel.account));
  const { answer, chosen, shown } = useHomeFigures();
  if (!chosen.coreIndicators && !staff) return null;
  return (
    <View>
      <FiguresOf answer={answer}>
        <Overview {...chosen} />
        {isOne(chosen.coreIndicators) && !staff && (
          <>
            <Sale {...shown} />
            <PickupSummary {...shown} />
            <GrossProfit {...shown} />
          </>
        )}
      </FiguresOf>
      {/* Over the figures alone: the rest of the page stays in reach. */}
      {answer.loading && (
        <View pointerEvents="none" style={[s.upa, s.w100, s.top(70), s.uac]}>
          <ActivityIndicator size="large" />
        </View>
      )}
    </View>
  );
}
