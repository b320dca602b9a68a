/*
 * Requests a store's activity counts for the month and the quarter and shows them as two boxes
 * side by side. The whole answer goes to `DashCard`, which shares its loading state with the title
 * row and the boxes, while this component reads only its value.
 */
import { View } from 'react-native';
import { MainApiClient as api } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import monthIcon from '../../images/home/event-times.png';
import quarterIcon from '../../images/home/grand_total-times.png';
import { DashCard } from './DashCard';
import { leadingNumber } from './figures';
import { Boxes, Figure, FigureBox } from './parts';
import type { StoreProps } from './store';
import { useStoreFigures } from './useCardFigures';

/** The number of activities that a store has held. */
export function ActivitySpe({ kdvShopCode }: StoreProps) {
  const activities = useStoreFigures(kdvShopCode, api.exclusive_findActivitynd_GET);
  // Without a value yet, both counts are undefined, and the boxes are still drawn.
  const { monthActivityNum, quarterActivityNum } = activities.value ?? {};
  // The labels are also the React keys, so they must differ. `Math.trunc` cuts decimals off
  // without rounding: 12.9 is shown as 12.
  const counts = [
    { icon: monthIcon, label: '本月活动场次(场)', count: monthActivityNum },
    { icon: quarterIcon, label: '季度累计场次(场)', count: quarterActivityNum },
  ];
  return (
    <DashCard title="活动" answer={activities}>
      <Boxes>
        {counts.map(({ icon, label, count }) => (
          <FigureBox key={label} style={[s.uf1, s.udr, s.uac, s.pa(10)]}>
            <Image source={icon} style={[s.w(28), s.h(28), s.mr(8)]} />
            <View style={s.uf1}>
              <Figure label={label} value={`${Math.trunc(leadingNumber(count))}`} size={20} />
            </View>
          </FigureBox>
        ))}
      </Boxes>
    </DashCard>
  );
}
