import { FlatList, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { TextInput } from '../controls/TextInput';
import { shrinks } from '../kit/Modal';
import { palette } from '../palette';
import { PopupHeader } from './PopupHeader';

const rowHeight = s.h(44).height;

export type ChoiceTag = [text: string, colour: string];

export interface SheetChoice<T> {
  item: T;
  name: string;
  chosen?: boolean;
  disabled?: boolean;
  /** Labels before the name. */
  tags?: ChoiceTag[];
}

function Row<T>(props: SheetChoice<T> & { onPress: () => void }) {
  const { name, chosen, disabled, tags = [], onPress } = props;
  const colour = disabled ? '#ccc' : chosen ? palette.accent : palette.ink;
  return (
    <Button
      onPress={onPress}
      aria-selected={!!chosen}
      style={[s.h(44), s.plr(15), s.udr, s.uac, s.ujb]}
    >
      {tags.map(([text, ground]) => (
        <View
          key={text}
          style={[s.w(28), s.h(16), s.mr(6), s.radiusA(3), s.uac, s.ujc, s.bgColor(ground)]}
        >
          <Text style={[s.fSize(10), s.color('#fff')]}>{text}</Text>
        </View>
      ))}
      <Text
        numberOfLines={2}
        style={[s.uf1, s.fSize(14), s.color(colour), s.fWeight(chosen ? '500' : '400')]}
      >
        {name}
      </Text>
      {chosen && <IconSvg type="maskSelected" width={18} height={11} newfill={palette.accent} />}
    </Button>
  );
}

interface SearchProps {
  text: string;
  onChange: (text: string) => void;
  placeholder?: string;
}

const Search = ({ text, onChange, placeholder = '请输入关键字' }: SearchProps) => (
  <View
    style={[
      s.udr,
      s.uac,
      s.h(32),
      s.mlr(15),
      s.mb(4),
      s.plr(12),
      s.radiusA(16),
      s.bgColor('#F7F7F7'),
    ]}
  >
    <IconSvg type="iconsousuo2" width={16} height={16} newfill="#aaa" />
    <TextInput
      value={text}
      onChangeText={onChange}
      placeholder={placeholder}
      placeholderTextColor="#AAA"
      style={[s.uf1, s.h(32), s.ml(6), s.pa(0), s.fSize(14)]}
    />
  </View>
);

interface Props<T> {
  title?: string;
  height: number;
  choices: SheetChoice<T>[];
  search?: SearchProps;
  onPick: (item: T) => void;
  onClose?: () => void;
  footer?: React.ReactNode;
}

/** A sheet with options, which may be many: only the visible rows are rendered. */
export function ChoiceSheet<T>(props: Props<T>) {
  const { title, height, choices, search, onPick, onClose, footer } = props;
  return (
    <View style={[s.h(height), shrinks, s.pb(20), s.bgColor('#fff')]}>
      <PopupHeader title={title} onClose={onClose} />
      {search && <Search {...search} />}
      <FlatList
        data={choices}
        keyExtractor={(_, index) => String(index)}
        initialNumToRender={20}
        getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
        keyboardShouldPersistTaps="handled"
        style={[s.uf1, s.mt(8)]}
        ListEmptyComponent={
          <Text style={[s.lh(44), s.fSize(13), s.color('#AAAAAA'), s.utxc]}>暂无数据</Text>
        }
        renderItem={({ item: choice }) => <Row {...choice} onPress={() => onPick(choice.item)} />}
      />
      {footer}
    </View>
  );
}
