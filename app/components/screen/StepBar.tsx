import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

export interface Step {
  title: string;
  /** Small print below the title, for instance who takes the step. */
  note?: string;
  icon?: string;
  done?: boolean;
  /** Whether the line before the step is coloured. Default: `done`. */
  lineDone?: boolean;
  /** Explains the step. Adds a question mark. */
  onPress?: () => unknown;
}

/** Progress as a row of steps. Those that are done are coloured. */
export const StepBar = ({ steps }: { steps: Step[] }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={[{ flexGrow: 1 }, s.ptb(8)]}
  >
    {steps.map(({ title, note, icon = 'check', done, lineDone = done, onPress }, index) => {
      const colour = done ? palette.accent : palette.idle;
      return (
        <Fragment key={`${index} ${title}`}>
          {index > 0 && (
            <View
              style={[
                s.uf1,
                s.minw(8),
                s.mt(14),
                s.h_(0),
                s.bt(1),
                s.bdColor(lineDone ? palette.accent : palette.idle),
                { borderStyle: 'dashed', marginHorizontal: -14 },
              ]}
            />
          )}
          <Button disabled={!onPress} onPress={onPress} style={[s.w(60), s.uac]}>
            <View
              style={[
                s.w(28),
                s.h(28),
                s.radiusA(14),
                s.uac,
                s.ujc,
                s.bgColor(done ? '#E6F7F6' : palette.chip),
              ]}
            >
              <IconSvg type={icon} width={16} height={16} newfill={colour} />
            </View>
            <View style={[s.udr, s.uac, s.mt(6)]}>
              <Text
                style={[s.fSize(11), s.lh(15), s.utxc, s.color(done ? palette.ink : palette.muted)]}
              >
                {title}
              </Text>
              {onPress && (
                <IconSvg type="iconwenti1" width={12} height={12} newfill={palette.idle} />
              )}
            </View>
            {!!note && (
              <Text style={[s.fSize(10), s.lh(14), s.utxc, s.color(palette.muted)]}>{note}</Text>
            )}
          </Button>
        </Fragment>
      );
    })}
  </ScrollView>
);
