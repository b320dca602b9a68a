import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '../../components/screen/Card';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { Framed } from '../goods/Framed';

interface Props {
  unread?: boolean;
  title: string;
  date?: string;
  /** Who sent it. */
  org?: string;
  /** What has become of it; the date then stands beside the title. */
  right?: ReactNode;
  onPress?: () => unknown;
  /** What it says, and what can be done. */
  children?: ReactNode;
}

/** One message of a list. */
export const MessageCard = ({ unread, title, date, org, right, onPress, children }: Props) => (
  <Card onPress={onPress}>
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
          s.color('#262626'),
        ]}
      >
        {title}
      </Text>
      <Text style={[s.ml(8), s.fSize(12), s.color('#AAAAAA')]}>{date}</Text>
      {right && <View style={[s.pl(8), { marginLeft: 'auto' }]}>{right}</View>}
    </View>
    {!!org && (
      <View style={[s.mt(6), s.udr]}>
        <Framed text={org} />
      </View>
    )}
    {children}
  </Card>
);
