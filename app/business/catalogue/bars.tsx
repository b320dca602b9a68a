/*
 * Draws the two bars above a product list: a row of categories, and a row of buttons for group,
 * sort order and filter. Neither keeps state. Categories reports the id that was pressed, while
 * SortBar computes complete new choices with withOverall and withOrder and passes them to
 * onChange. The parent has to store them and pass them back before a bar shows the change.
 */
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, IconSvg, Image, Text } from '../../core/controls';
import { palette } from '../../core/palette';
import {
  type CatalogueChoices,
  type Direction,
  type Named,
  withOrder,
  withOverall,
} from './criteria';

/**
 * The receiver of onChange gets a whole new object, not a partial change to merge.
 */
interface ChoicesProps {
  choices: CatalogueChoices;
  onChange: (choices: CatalogueChoices) => void;
}

interface CategoriesProps {
  categories: Named[];
  /**
   * Compared strictly with each id, so the number 204 doesn't match the string '204'. The initial
   * choice is '', which highlights nothing unless a category has that id.
   */
  chosen: CatalogueChoices['category'];
  onChange: (id: CatalogueChoices['category']) => void;
}

/**
 * A missing or empty imgUrl falls back to the first character of the name, so '冰箱' is shown as
 * '冰'.
 */
const Picture = ({ name, imgUrl }: Named) =>
  imgUrl ? (
    <Image source={{ uri: imgUrl }} resizeMode="contain" style={[s.w(32), s.h(32)]} />
  ) : (
    <Text style={[s.fSize(15), s.fWeight('500'), s.color(palette.accent)]}>{name.slice(0, 1)}</Text>
  );

export const Categories = ({ categories, chosen, onChange }: CategoriesProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={[{ flexGrow: 0 }, s.bgColor('#fff')]}
    contentContainerStyle={[s.plr(6), s.pt(10)]}
  >
    {categories.map(category => {
      const isChosen = category.id === chosen;
      // The border is there for every category and only changes its colour, so choosing one
      // doesn't move the picture. Pressing the chosen category does nothing; it can't be
      // deselected here.
      return (
        <Button
          key={category.id}
          aria-selected={isChosen}
          onPress={() => !isChosen && onChange(category.id)}
          style={[s.w(62), s.uac, s.pb(4)]}
        >
          <View
            style={[
              s.w(44),
              s.h(44),
              s.radiusA(14),
              s.uac,
              s.ujc,
              s.ba(1),
              s.bdColor(isChosen ? palette.accent : 'transparent'),
              s.bgColor(isChosen ? '#E0F5F4' : palette.page),
            ]}
          >
            <Picture {...category} />
          </View>
          <Text
            numberOfLines={1}
            style={[
              s.mt(4),
              s.fSize(12),
              s.lh(17),
              s.fWeight(isChosen ? '500' : '400'),
              s.color(isChosen ? palette.accent : palette.body),
            ]}
          >
            {category.name}
          </Text>
        </Button>
      );
    })}
  </ScrollView>
);

interface BarButtonProps {
  label: string;
  isOn: boolean;
  icon?: string;
  /**
   * Limits the width to 120, for a label whose length isn't known beforehand; a longer one is cut
   * to one line. Buttons without it don't shrink when space is short.
   */
  wide?: boolean;
  onPress: () => void;
}

const BarButton = ({ label, isOn, icon, wide, onPress }: BarButtonProps) => (
  <Button
    onPress={onPress}
    aria-selected={isOn}
    style={[s.h(40), s.udr, s.uac, s.ujc, s.plr(8), wide ? s.maxw(120) : { flexShrink: 0 }]}
  >
    <Text
      numberOfLines={1}
      style={[
        { flexShrink: 1 },
        s.fSize(13),
        s.fWeight(isOn ? '500' : '400'),
        s.color(isOn ? palette.accent : palette.body),
      ]}
    >
      {label}
    </Text>
    {icon && <IconSvg type={icon} width={12} height={12} style={s.ml(2)} />}
  </Button>
);

/**
 * Shows the current direction, not the one that the next press brings. The Record type demands an
 * icon for each Direction, so a new direction won't compile without one.
 */
const arrows: Record<Direction, string> = {
  '': 'new_morenpaixv_icon',
  asc: 'new_asc_icon',
  desc: 'new_desc_icon',
};

interface SortProps extends ChoicesProps {
  /** Name of the chosen material group. */
  group?: string;
  /**
   * Comes from the parent, as this bar doesn't look at choices.filter itself.
   */
  hasFilter: boolean;
  onGroups: () => void;
  onFilter: () => void;
}

/**
 * The group button takes its label from the group prop but its highlight from choices.group, so
 * the parent must keep name and code in step. The overall button appears only on the "all" tab,
 * the one tab with such an order. With sale at 'asc', a press on 销量 reports sale 'desc' and price
 * ''.
 */
export function SortBar({ choices, group, hasFilter, onChange, onGroups, onFilter }: SortProps) {
  const { tab, overall, sale, price } = choices;
  return (
    <View style={[s.udr, s.uac, s.ujb, s.plr(4), s.bgColor('#fff')]}>
      <BarButton
        label={group ?? '全部物料组'}
        isOn={!!choices.group}
        icon="new_xiala_icon"
        wide
        onPress={onGroups}
      />
      {tab === 'all' && (
        <BarButton label="综合" isOn={overall} onPress={() => onChange(withOverall(choices))} />
      )}
      <BarButton
        label="销量"
        isOn={!!sale}
        icon={arrows[sale]}
        onPress={() => onChange(withOrder(choices, 'sale'))}
      />
      <BarButton
        label="价格"
        isOn={!!price}
        icon={arrows[price]}
        onPress={() => onChange(withOrder(choices, 'price'))}
      />
      <BarButton label="筛选" isOn={hasFilter} icon="filter_icon" onPress={onFilter} />
    </View>
  );
}
