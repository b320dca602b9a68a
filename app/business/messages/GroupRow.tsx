import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { Badge } from '../../components/screen/Badge';
import { Card } from '../../components/screen/Card';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { iconNamed } from '../../core/icons';
import { palette } from '../../core/palette';

/** The messages of one kind: the newest one, and how many are waiting. */
export interface MessageGroup {
  code: Id;
  name: string;
  /** The address of a picture, or the name of a built-in icon. */
  icon?: string;
  date?: string;
  text?: string;
  count: number;
}

export const GroupRow = ({ group, onPress }: { group: MessageGroup; onPress: () => unknown }) => {
  const { name, icon, date, text, count } = group;
  return (
    <Card onPress={onPress} style={[s.mt(8), s.udr, s.uac]}>
      {icon ? (
        <View style={[s.pt(4), s.pr(4), s.mr(8), s.mt(-4)]}>
          {iconNamed(icon) ? (
            <IconSvg type={icon} width={48} height={48} />
          ) : (
            <Image source={{ uri: icon }} style={[s.w(48), s.h(48), s.radiusA(12)]} />
          )}
          <Badge count={count} style={[s.upa, s.top(0), s.right(0)]} />
        </View>
      ) : (
        <Badge count={count} style={s.mr(8)} />
      )}
      <View style={s.uf1}>
        <View style={[s.udr, s.uac]}>
          <Text
            numberOfLines={1}
            style={[s.uf1, s.fSize(15), s.lh(22), s.fWeight('600'), s.color(palette.ink)]}
          >
            {name}
          </Text>
          <Text style={[s.ml(8), s.fSize(12), s.color('#AAAAAA')]}>{date}</Text>
        </View>
        {!!text && (
          <Text numberOfLines={1} style={[s.mt(4), s.fSize(13), s.lh(18), s.color(palette.muted)]}>
            {text}
          </Text>
        )}
      </View>
    </Card>
  );
};
