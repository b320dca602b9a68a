import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { SearchBar } from '../business/catalogue/SearchBar';
import { Chip } from '../components/screen/form/ChipRow';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { useOnChange } from '../core/frames/useOnChange';
import { palette } from '../core/palette';

interface Props {
  /** Gets the positions of the selected category and zone. */
  setListFilter: (category: number, zone: number) => void;
}

const categories = ['电视', '空调', '冰箱', '洗衣机', '微波炉', ...Array<string>(6).fill('电视')];
/** Goods from the maker belong to no zone. Zones can't be selected yet. */
const noZone = -1;

/** A sketch of the head of a purchase tab. */
export function ProcurementHeader({ setListFilter }: Props) {
  const [selected, setSelected] = useState(0);
  useOnChange([selected], () => setListFilter(selected, noZone));
  return (
    <View style={[s.pa(12), { gap: 12 }]}>
      <View style={s.udr}>
        <SearchBar keyword="搜索商品" />
      </View>
      <View style={[s.udr, { gap: 16 }]}>
        <Text style={s.color(palette.accent)}>澜岳采购</Text>
        <Text style={s.color(palette.muted)}>专区采购</Text>
      </View>
      <ScrollView horizontal contentContainerStyle={{ gap: 8 }}>
        {categories.map((name, index) => (
          <Chip
            key={index}
            role="radio"
            name={name}
            on={index === selected}
            onPress={() => setSelected(index)}
          />
        ))}
      </ScrollView>
    </View>
  );
}
