import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  DashSecondLine,
  IconSvg,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { ApplicationStep } from './progress';

const Marker = ({ date, isRejected }: ApplicationStep) =>
  isRejected ? (
    <IconSvg type="reject_icon" width={14} height={14} newfill={palette.alert} />
  ) : (
    <View
      style={[
        s.w(12),
        s.h(12),
        s.mtb(1),
        s.radiusA(6),
        s.ba(3),
        s.bdColor(date ? palette.accent : palette.idle),
      ]}
    />
  );

interface Props {
  steps: ApplicationStep[];
  /** Links beside the steps, by their names. */
  links: Record<string, ReactNode>;
}

export const Steps = ({ steps, links }: Props) =>
  steps.map((step, index) => {
    const { name, date, isRejected } = step;
    const next = steps[index + 1];
    return (
      <View key={name} style={[s.udr, s.minh(next ? 52 : 40)]}>
        <View style={[s.w(16), s.mr(10), s.pt(3), s.uac]}>
          <Marker {...step} />
          {next && (
            <View style={[s.uf1, s.ptb(3)]}>
              <DashSecondLine
                isColumn
                len={8}
                height={30}
                backgroundColor={next.date ? palette.accent : palette.idle}
              />
            </View>
          )}
        </View>
        <View style={s.uf1}>
          <Text
            style={[
              s.fSize(14),
              s.lh(20),
              s.color(isRejected ? palette.alert : date ? palette.accent : palette.muted),
            ]}
          >
            {isRejected ? `${name}   被驳回` : name}
          </Text>
          {!!date && <Text style={[s.fSize(12), s.lh(18), s.color(palette.faint)]}>{date}</Text>}
        </View>
        {links[name]}
      </View>
    );
  });
