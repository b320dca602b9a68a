import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { Tick } from '../Tick';

interface Props {
  label: string;
  /** An answer of yes or no to it is the tick's. */
  document?: { name: string; open: () => unknown };
  on: boolean;
  disabled?: boolean;
  onChange: (on: boolean) => unknown;
}

/** What the user agrees to, and where it can be read. */
export const Agreement = ({ label, document, on, disabled, onChange }: Props) => (
  <View style={[s.plr(12), s.ptb(6), s.udr, s.uWrap, s.uac]}>
    <View style={{ maxWidth: '100%' }}>
      <Tick on={on} disabled={disabled} label={label} onPress={() => onChange(!on)} />
    </View>
    {document && (
      <Button
        onPress={async () => {
          const agreed = await document.open();
          if (typeof agreed === 'boolean') onChange(agreed);
        }}
        style={[s.minh(44), s.ujc]}
      >
        <Text style={[s.fSize(14), s.color(palette.accent)]}>{document.name}</Text>
      </Button>
    )}
  </View>
);
