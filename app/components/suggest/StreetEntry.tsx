import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { TextInput } from '../../core/controls/TextInput';
import { Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import { AddressDetailDialog } from './AddressDetailDialog';
import { inFlow } from './SuggestPanel';

interface Props {
  value: string;
  /** The code of the chosen district. */
  district?: string;
  onChange: (street: string) => void;
}

/** So many characters stand in a line of a small phone. */
const inLine = 16;

/** Shorter texts fit too many places. */
const telling = 4;

/** The end of an address, with the places that fit it while it is typed. It begins with a district. */
export function StreetEntry({ value, district, onChange }: Props) {
  const [typing, setTyping] = useState(false);
  const tellWhy = () => void (district || Toast.info('请先选择省市区县'));
  return (
    <View>
      <TextInput
        multiline
        numberOfLines={Math.ceil(value.length / inLine) || 1}
        accessibilityLabel="详细地址"
        value={value}
        onFocus={tellWhy}
        onChangeText={text => {
          if (!district) return tellWhy();
          setTyping(true);
          onChange(text);
        }}
        // A tap on a place takes the focus before it is heard.
        onBlur={() => setTimeout(() => setTyping(false), 300)}
        placeholder="请填写详细地址"
        placeholderTextColor={palette.faint}
        style={[s.minh(44), s.ptb(12), s.fSize(14), s.lh(20), s.utxr]}
      />
      {typing && value.length >= telling && (
        <AddressDetailDialog
          isShow
          params={{ searchstr: value, region: district }}
          onChange={(street, picked) => {
            if (!picked) return;
            onChange(street);
            setTyping(false);
          }}
          style={[inFlow, s.mb(8)]}
        />
      )}
    </View>
  );
}
