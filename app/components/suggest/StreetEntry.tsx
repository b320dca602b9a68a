import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { TextInput } from '../../core/controls/TextInput';
import { Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import { AddressDetailDialog } from './AddressDetailDialog';
import { inLayout } from './SuggestPanel';

interface Props {
  value: string;
  /** The code of the chosen district. */
  district?: string;
  onChange: (street: string) => void;
}

/** On a small phone. */
const charactersPerLine = 16;

/** Shorter texts match too many places. */
const minLength = 4;

/** The street of an address, with suggestions. The user must choose the district first. */
export function StreetEntry({ value, district, onChange }: Props) {
  const [isTyping, setIsTyping] = useState(false);
  const askForDistrict = () => void (district || Toast.info('请先选择省市区县'));
  return (
    <View>
      <TextInput
        multiline
        numberOfLines={Math.ceil(value.length / charactersPerLine) || 1}
        accessibilityLabel="详细地址"
        value={value}
        onFocus={askForDistrict}
        onChangeText={text => {
          if (!district) return askForDistrict();
          setIsTyping(true);
          onChange(text);
        }}
        // A tap on a suggestion removes the focus before it is handled.
        onBlur={() => setTimeout(() => setIsTyping(false), 300)}
        placeholder="请填写详细地址"
        placeholderTextColor={palette.faint}
        style={[s.minh(44), s.ptb(12), s.fSize(14), s.lh(20), s.utxr]}
      />
      {isTyping && value.length >= minLength && (
        <AddressDetailDialog
          isShow
          params={{ searchstr: value, region: district }}
          onChange={(street, picked) => {
            if (!picked) return;
            onChange(street);
            setIsTyping(false);
          }}
          style={[inLayout, s.mb(8)]}
        />
      )}
    </View>
  );
}
