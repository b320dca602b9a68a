import { View } from 'react-native';
import { Button, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import type { Reached } from './reached';

interface Props {
  of: Reached;
  /** Right behind the total: what it is to become. */
  aim?: string;
  caption?: string;
  centred?: boolean;
  /** Leads to what was counted. */
  open?: () => unknown;
}

const small = [s.fSize(12), s.lh(17), s.color(palette.muted)];

/** One total, and who brought it. Two of them share a line. */
export function Reach({ of: { total, shares }, aim, caption, centred, open }: Props) {
  const Ground = open ? Button : View;
  return (
    <Ground onPress={open} style={[s.uf1, s.ptb(6), centred && s.uac]}>
      <Text style={small}>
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
        {aim}
      </Text>
      {!!caption && <Text style={small}>{caption}</Text>}
      {!!shares && <Text style={small}>{shares}</Text>}
    </Ground>
  );
}
