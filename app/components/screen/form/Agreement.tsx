import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { Tick } from '../Tick';

interface Props {
  label: string;
  /** If `open` returns a boolean, the tick is set to it. */
  document?: { name: string; open: () => unknown };
  on: boolean;
  disabled?: boolean;
  onChange: (on: boolean) => unknown;
}

/** A tick for agreeing to something, with a link to the document. */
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
