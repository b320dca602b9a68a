import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open } from '../../core/popups/open';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { type DeliveryDateOption, deliveryTime } from './deliveryDates';

const rowHeight = s.h(48).height;

interface RowProps {
  text: string;
  selected: boolean;
  onPress: () => void;
}

const Row = ({ text, selected, onPress }: RowProps) => (
  <Button
    onPress={onPress}
    aria-selected={selected}
    style={[s.h(48), s.ujc, s.pl(16), selected && s.bgColor('#fff')]}
  >
    {selected && (
      <View style={[s.upa, s.left(0), s.w(3), s.h(16), s.radiusA(2), s.bgColor(palette.accent)]} />
    )}
    <Text
      style={[
        s.fSize(14),
        s.color(selected ? palette.accent : palette.ink),
        selected && s.fWeight('500'),
      ]}
    >
      {text}
    </Text>
  </Button>
);

interface Props {
  options: DeliveryDateOption[];
  chosen: DeliveryDateOption;
  answer: (option?: DeliveryDateOption) => void;
}

/** The days are on the left. A tap on the time on the right confirms the day. */
function Columns({ options, chosen, answer }: Props) {
  const [day, setDay] = useState(chosen);
  return (
    <View style={[s.udr, s.h(360)]}>
      <FlatList
        data={options}
        keyExtractor={option => option.key}
        initialScrollIndex={options.indexOf(chosen)}
        getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
        style={[s.w(150), s.bgColor(palette.page), { flexGrow: 0 }]}
        renderItem={({ item }) => (
          <Row
            text={`${item.value}[${item.week}]`}
            selected={item === day}
            onPress={() => setDay(item)}
          />
        )}
      />
      <View style={s.uf1}>
        <Row text={deliveryTime} selected={day === chosen} onPress={() => answer(day)} />
      </View>
    </View>
  );
}

/** Resolves with the confirmed day, or without one if the user closes the sheet. */
export const pickDeliveryDate = (
  options: DeliveryDateOption[],
  chosenOption: DeliveryDateOption,
) => {
  const title = '期望送货日期';
  return open<DeliveryDateOption>(answer => (
    <Mask visible popup maskClosable title={title} onClose={() => answer()}>
      <PopupHeader title={title} onClose={() => answer()} />
      <Columns options={options} chosen={chosenOption} answer={answer} />
    </Mask>
  ));
};
