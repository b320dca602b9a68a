import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import type { ActivityRecord } from '../../../api/records/activities';
import { dayOf, palette, AtomicStyles as s, Tag, Text } from '../../../ComponentLibrary';
import type { Phase } from './ActivityGoods';
import { ActivityPackage } from './ActivityPackage';
import { Countdown } from './Countdown';
import { PlainProducts } from './PlainProducts';
import { packsOf } from './records';
import type { Picks } from './usePicks';

const headers: Record<Phase, { colours: [string, string]; label: string }> = {
  1: { colours: ['#FF9F43', '#FFB976'], label: '距离开始仅剩' },
  2: { colours: ['#F2545B', '#FF8A5C'], label: '距离结束仅剩' },
  3: { colours: [palette.muted, palette.faint], label: '活动时间' },
};

interface Props {
  activity: ActivityRecord;
  phase: Phase;
  picks: Picks;
}

/** An activity with its products, and a countdown until it begins or ends. */
export function ActivityCard({ activity, phase, picks }: Props) {
  const { startDateDesc, endDateDesc, discountTypeName, fwOrgName } = activity;
  const { colours, label } = headers[phase];
  return (
    <View style={[s.mlr(12), s.mt(12), s.radiusA(10), s.uof, s.bgColor('#fff')]}>
      <LinearGradient
        colors={colours}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[s.plr(12), s.ptb(10)]}
      >
        <View style={[s.udr, s.uac, s.ujb]}>
          <Text
            numberOfLines={1}
            style={[s.uf1, s.mr(8), s.fSize(16), s.fWeight('600'), s.color('#fff')]}
          >
            {activity.activityName}
          </Text>
          <Text style={[s.fSize(12), s.color('#fff')]}>{label}</Text>
        </View>
        <View style={[s.udr, s.uac, s.ujb, s.mt(6)]}>
          <View style={[s.uf1, s.udr, s.mr(8), { gap: 4 }]}>
            {/* On narrow phones, only the supplier's long name is shortened. */}
            <View style={[s.udr, { gap: 4 }]}>
              <Tag text={activity.activityType} colour="#fff" />
              <Tag text={discountTypeName} colour="#fff" />
            </View>
            <Tag text={fwOrgName} colour="#fff" />
          </View>
          {phase === 3 ? (
            <Text style={[s.fSize(12), s.color('#fff')]}>
              {dayOf(startDateDesc)}－{dayOf(endDateDesc)}
            </Text>
          ) : (
            <Countdown until={phase === 1 ? startDateDesc : endDateDesc} />
          )}
        </View>
      </LinearGradient>
      <View style={[s.plr(12), s.ptb(8)]}>
        {packsOf(activity).map(pack => {
          const Products = pack.kind === 'plain' ? PlainProducts : ActivityPackage;
          return <Products key={pack.key} pack={pack} phase={phase} picks={picks} />;
        })}
      </View>
    </View>
  );
}
