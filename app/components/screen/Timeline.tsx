import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Fold } from './Fold';

export interface TimelineEntry {
  title: string;
  /** As a rule when it happened. */
  note?: string;
  /** In place of the dot. */
  icon?: string;
  /** Stands out; the newest does where nothing is said. */
  highlighted?: boolean;
  /** Whatever else belongs to it: pictures, a card. */
  children?: ReactNode;
}

interface Props {
  /** The newest first: it stands out. */
  entries: TimelineEntry[];
  /** So many are shown until the user asks for all. */
  foldAfter?: number;
}

function Dot({ icon, lit }: { icon?: string; lit: boolean }) {
  const colour = lit ? palette.accent : palette.idle;
  if (icon) return <IconSvg type={icon} width={18} height={18} newfill={colour} />;
  const size = lit ? 10 : 6;
  return (
    <View style={[s.h(20), s.ujc]}>
      <View style={[s.w(size), s.h(size), s.radiusA(size / 2), s.bgColor(colour)]} />
    </View>
  );
}

/** What has happened, one below the other along a line. */
export function Timeline({ entries, foldAfter = entries.length }: Props) {
  const [all, setAll] = useState(false);
  const told = entries.map((entry, place) => ({ highlighted: place === 0, ...entry }));
  const shown = all ? told : told.slice(0, foldAfter);
  return (
    <View>
      {shown.map(({ title, note, icon, highlighted, children }, index) => (
        <View key={`${index} ${title}`} style={s.udr}>
          <View style={[s.w(18), s.mr(8), s.uac]}>
            <Dot icon={icon} lit={highlighted} />
            {index < entries.length - 1 && (
              <View style={[s.uf1, s.w_(1), s.mtb(2), s.bgColor(palette.line)]} />
            )}
          </View>
          <View style={[s.uf1, s.pb(16)]}>
            <Text
              style={[s.fSize(14), s.lh(20), s.color(highlighted ? palette.accent : palette.body)]}
            >
              {title}
            </Text>
            {!!note && <Text style={[s.mt(2), s.fSize(12), s.color('#AAA')]}>{note}</Text>}
            {children}
          </View>
        </View>
      ))}
      {shown.length < entries.length && <Fold more="展开详情" onPress={() => setAll(true)} />}
    </View>
  );
}
