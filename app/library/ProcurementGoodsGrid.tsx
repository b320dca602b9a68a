import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { Tag } from '../components/screen/Tag';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { List, type ListRef } from '../core/frames/List';
import type { LoadPage } from '../core/frames/usePages';
import { palette } from '../core/palette';

interface GridProduct {
  placeOfOrigin?: string;
  img?: string;
  goodsName?: string;
  goodsIntroduce?: string;
  price?: number | string;
}

interface Props {
  getData: LoadPage<GridProduct>;
  ref?: Ref<{ reload: () => Promise<void> }>;
}

const Cell = ({ placeOfOrigin, img, goodsName, goodsIntroduce, price }: GridProduct) => (
  <View style={[s.wRatio(50), s.pa(8)]}>
    <View style={s.udr}>
      <Tag text={placeOfOrigin} />
    </View>
    <View style={[s.h(100), s.mtb(4), s.ba(1), s.bdColor(palette.line)]}>
      <Text>{img}</Text>
    </View>
    <View style={[s.udr, { gap: 4 }]}>
      <Tag filled text="左" colour={palette.alert} />
      <Tag filled text="右" colour={palette.waiting} />
    </View>
    <Text style={[s.fSize(14), s.color(palette.ink)]}>{goodsName}</Text>
    <Text style={[s.fSize(12), s.color(palette.faint)]}>{goodsIntroduce}</Text>
    <View style={[s.udr, s.uac, { justifyContent: 'space-between' }]}>
      <Text style={s.color(palette.alert)}>￥{price}</Text>
      <Tag filled text="加入购物车" />
    </View>
  </View>
);

/** A sketch of a product grid: it shows the pictures' names, and nothing can be pressed. */
export function ProcurementGoodsGrid({ getData, ref }: Props) {
  const list = useRef<ListRef<GridProduct>>(null);
  useImperativeHandle(ref, () => ({ reload: async () => list.current?.reload() }));
  return <List ref={list} getData={getData} numColumns={2} renderItem={Cell} />;
}
