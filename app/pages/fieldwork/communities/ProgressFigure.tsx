import { View } from 'react-native';
import { Button, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import type { Progress } from './progress';

interface Props {
  of: Progress;
  /** Text after the total, usually its target. */
  suffix?: string;
  caption?: string;
  centred?: boolean;
  /** Opens the list of what was counted. */
  open?: () => unknown;
}

const smallText = [s.fSize(12), s.lh(17), s.color(palette.muted)];

/** A total, and how it is divided. */
export function ProgressFigure({ of: { total, shares }, suffix, caption, centred, open }: Props) {
  const Container = open ? Button : View;
  return (
    <Container onPress={open} style={[s.uf1, s.ptb(6), centred && s.uac]}>
      <Text style={smallText}>
        <Text
          style={[
            s.fSize(20),
            s.lh(26),
            s.fWeight('600'),
            s.color(open ? palette.accent : palette.ink),
          ]}
        >
          {total}
        </Text>
        {suffix}
      </Text>
      {!!caption && <Text style={smallText}>{caption}</Text>}
      {!!shares && <Text style={smallText}>{shares}</Text>}
    </Container>
  );
}
