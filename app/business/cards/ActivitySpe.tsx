import { View } from 'react-native';
import { MainApiClient as api } from '../../api';
import { aligned } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import held from '../../images/home/event-times.png';
import heldSoFar from '../../images/home/grand_total-times.png';
import { DashCard } from './DashCard';
import { lead } from './figures';
import { Box, Boxes } from './parts';
import type { StoreProps } from './store';
import { useStoreFigures } from './useStoreFigures';

interface Activities {
  monthActivityNum?: unknown;
  quarterActivityNum?: unknown;
}

/** How many activities one store has held. */
export function ActivitySpe({ kdvShopCode }: StoreProps) {
  const activities = useStoreFigures<Activities>(
    kdvShopCode,
    api.exclusive_findActivitynd_GET,
    'activityData',
  );
  const counts = [
    { icon: held, label: '本月活动场次(场)', count: activities?.monthActivityNum },
    { icon: heldSoFar, label: '季度累计场次(场)', count: activities?.quarterActivityNum },
  ];
  return (
    <DashCard title="活动">
      <Boxes>
        {counts.map(({ icon, label, count }) => (
          <Box key={label} style={[s.uf1, s.udr, s.uac, s.pa(10)]}>
            <Image source={icon} style={[s.w(28), s.h(28), s.mr(8)]} />
            <View style={s.uf1}>
              <Text numberOfLines={1} style={[s.fSize(12), s.color('#4E5969')]}>
                {label}
              </Text>
              <Text style={[s.mt(2), s.fSize(20), s.fWeight('600'), s.color('#262626'), aligned]}>
                {Math.trunc(lead(count))}
              </Text>
            </View>
          </Box>
        ))}
      </Boxes>
    </DashCard>
  );
}
