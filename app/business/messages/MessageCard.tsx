import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '../../components/screen/Card';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  unread?: boolean;
  title: string;
  date?: string;
  /** The sender. */
  org?: string;
  /** For instance the status. The date then moves next to the title. */
  right?: ReactNode;
  onPress?: () => unknown;
  text?: string;
  /** A second line. It makes `text` darker. */
  note?: string;
  /** For instance buttons. */
  children?: ReactNode;
}

export const MessageCard = ({ unread, title, date, org, right, text, note, ...rest }: Props) => (
  <Card onPress={rest.onPress}>
    <View style={[s.udr, s.uac]}>
      {unread && (
        <View
          accessibilityLabel="未读"
          style={[s.w(7), s.h(7), s.mr(6), s.radiusA(4), s.bgColor('#F53F3F')]}
        />
      )}
      <Text
        numberOfLines={1}
        style={[
          right ? { flexShrink: 1 } : s.uf1,
          s.fSize(15),
          s.lh(22),
          s.fWeight('600'),
          s.color(palette.ink),
        ]}
      >
        {title}
      </Text>
      <Text style={[s.ml(8), s.fSize(12), s.color('#AAAAAA')]}>{date}</Text>
      {right && <View style={[s.pl(8), { marginLeft: 'auto' }]}>{right}</View>}
    </View>
    {!!org && (
      <View style={[s.mt(6), s.udr]}>
        <Tag text={org} />
      </View>
    )}
    {!!text && (
      <Text style={[s.mt(8), s.fSize(14), s.lh(21), s.color(note ? palette.ink : palette.muted)]}>
        {text}
      </Text>
    )}
    {!!note && (
      <Text numberOfLines={1} style={[s.mt(4), s.fSize(13), s.lh(18), s.color(palette.muted)]}>
        {note}
      </Text>
    )}
    {rest.children}
  </Card>
);
