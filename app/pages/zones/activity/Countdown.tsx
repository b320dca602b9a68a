import dayjs from 'dayjs';
import { Fragment } from 'react';
import { View } from 'react-native';
import {
  palette,
  AtomicStyles as s,
  Text,
  tabularDigits,
  useClock,
} from '../../../ComponentLibrary';

/** Time until the given moment, and zeros afterwards. */
export function Countdown({ until }: { until?: string }) {
  const secondsLeft = Math.max(0, Math.floor((dayjs(until).valueOf() - useClock()) / 1000)) || 0;
  const parts = [
    Math.floor(secondsLeft / 3600) % 24,
    Math.floor(secondsLeft / 60) % 60,
    secondsLeft % 60,
  ];
  return (
    <View style={[s.udr, s.uac]}>
      <Text style={[s.mr(4), s.fSize(12), s.color('#fff'), tabularDigits]}>
        {Math.floor(secondsLeft / 86_400)}天
      </Text>
      {parts.map((part, index) => (
        <Fragment key={index}>
          {index > 0 && <Text style={[s.mlr(2), s.fSize(12), s.color('#fff')]}>:</Text>}
          <View style={[s.minw(20), s.h(18), s.radiusA(3), s.uac, s.ujc, s.bgColor(palette.ink)]}>
            <Text style={[s.fSize(12), s.lh(18), s.color('#fff'), tabularDigits]}>
              {`${part}`.padStart(2, '0')}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}
