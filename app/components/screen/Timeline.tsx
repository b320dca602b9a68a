import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Fold } from './Fold';

export interface TimelineEntry {
  title: string;
  /** Usually the time. */
  note?: string;
  /** Replaces the dot. */
  icon?: string;
  /** Shown in colour. Default: only the first entry. */
  highlighted?: boolean;
  /** Further content, for instance pictures. */
  children?: ReactNode;
}

interface Props {
  /** The newest entry first. */
  entries: TimelineEntry[];
  /** How many entries are shown at first. Default: all. */
  foldAfter?: number;
}

function Dot({ icon, highlighted }: { icon?: string; highlighted: boolean }) {
  const colour = highlighted ? palette.accent : palette.idle;
  if (icon) return <IconSvg type={icon} width={18} height={18} newfill={colour} />;
  const size = highlighted ? 10 : 6;
  return (
    <View style={[s.h(20), s.ujc]}>
      <View style={[s.w(size), s.h(size), s.radiusA(size / 2), s.bgColor(colour)]} />
    </View>
  );
}

/** Events below each other, along a line. */
export function Timeline({ entries, foldAfter = entries.length }: Props) {
  const [showsAll, setShowsAll] = useState(false);
  const allEntries = entries.map((entry, index) => ({ highlighted: index === 0, ...entry }));
  const shownEntries = showsAll ? allEntries : allEntries.slice(0, foldAfter);
  return (
    <View>
      {shownEntries.map(({ title, note, icon, highlighted, children }, index) => (
        <View key={`${index} ${title}`} style={s.udr}>
          <View style={[s.w(18), s.mr(8), s.uac]}>
            <Dot icon={icon} highlighted={highlighted} />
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
      {shownEntries.length < entries.length && (
        <Fold more="展开详情" onPress={() => setShowsAll(true)} />
      )}
    </View>
  );
}
