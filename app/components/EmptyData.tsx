import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Drawing } from '../core/controls/Drawing';
import { Text } from '../core/controls/Text';
import { palette } from '../core/palette';
import { drawingOf, type Subject } from './empty/drawings';

const kinds = {
  暂无数据: ['暂无数据哦~', 'box'],
  资金认领: ['暂无信息哦~', 'coins'],
  空白页库存: ['暂无库存哦~', 'box'],
  空白页政策核对单: ['暂无政策核对单哦~', 'sheet'],
  空白页政策电子账单: ['暂无政策电子账单哦~', 'sheet'],
  空白页资金账单: ['暂无资金账单哦~', 'coins'],
  空白页搜索: ['暂无产品哦~', 'lens'],
  无权限: ['暂无权限哦~', 'lock'],
  空购物车: ['您的购物车空空如也哦~', 'cart'],
  空白页订单: ['暂无订单哦~', 'sheet'],
  空白页我的评价: ['暂无评价哦~', 'talk'],
  空白页我的咨询: ['暂无消息哦~', 'talk'],
  空白页公告: ['暂无公告哦~', 'sheet'],
  空白页地址: ['暂无地址哦~', 'place'],
  常见问题: ['暂无问题哦~', 'talk'],
  空白页我的退货: ['暂无退货哦~', 'box'],
  空白页收藏: ['暂无收藏哦~', 'star'],
  空白页消息中心: ['暂无消息哦~', 'talk'],
  当前暂无活动: ['暂无活动哦~', 'gift'],
  活动无数据2: ['暂无没有活动哦~', 'gift'],
} satisfies Record<string, [text: string, subject: Subject]>;

/** The kind of empty page, which has a drawing and a text. "" has neither. */
export type Emptiness = keyof typeof kinds | '';

/** The drawings are made for a phone that is 375 wide. */
const scale = s.winw / 375;

interface Props {
  type?: Emptiness;
  title?: string;
  subTitle?: string;
  /** Overrides the default position, at the top left of the parent. */
  style?: StyleProp<ViewStyle>;
}

export function EmptyData({ type = '', title, subTitle, style }: Props) {
  const [text, subject] = (type && kinds[type]) || [];
  return (
    <View style={[s.upa, s.top(0), s.left(0), s.bgColor('#fff'), s.uac, s.ujc, s.pb(70), style]}>
      {subject && (
        <Drawing
          box="0 0 144 117"
          width={144 * scale}
          height={117 * scale}
          paths={drawingOf(subject)}
        />
      )}
      <Text style={[s.mt(8), s.fSize(14), s.color(palette.muted), s.utxc]}>
        {title ?? text ?? ''}
      </Text>
      {!!subTitle && (
        <Text style={[s.mt(4), s.fSize(11), s.color('#AAAAAA'), s.utxc]}>{subTitle}</Text>
      )}
    </View>
  );
}
