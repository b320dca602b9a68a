import dayjs from 'dayjs';
import { Fragment } from 'react';
import { View } from 'react-native';
import { aligned, palette, AtomicStyles as s, Text, useClock } from '../../../ComponentLibrary';

/** How long it is until a moment; once that is over, nothing. */
export function Countdown({ until }: { until?: string }) {
  const left = Math.max(0, Math.floor((dayjs(until).valueOf() - useClock()) / 1000)) || 0;
  const clock = [Math.floor(left / 3600) % 24, Math.floor(left / 60) % 60, left % 60];
  return (
    <View style={[s.udr, s.uac]}>
      <Text style={[s.mr(4), s.fSize(12), s.color('#fff'), aligned]}>
        {Math.floor(left / 86_400)}天
      </Text>
      {clock.map((part, place) => (
        <Fragment key={place}>
          {place > 0 && <Text style={[s.mlr(2), s.fSize(12), s.color('#fff')]}>:</Text>}
          <View style={[s.minw(20), s.h(18), s.radiusA(3), s.uac, s.ujc, s.bgColor(palette.ink)]}>
            <Text style={[s.fSize(12), s.lh(18), s.color('#fff'), aligned]}>
              {`${part}`.padStart(2, '0')}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}
