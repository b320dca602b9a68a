import { View } from 'react-native';
import { BarcodeView } from '../../components/BarcodeView';
import { Card } from '../../components/screen/Card';
import { type Fact, Facts } from '../../components/screen/Facts';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';

interface Props {
  title?: string;
  number?: string;
  facts?: Fact[];
}

/** The head of a statement between maker and dealer, with its number as a bar code. */
export const StatementHead = ({ title, number = '', facts = [] }: Props) => (
  <Card>
    {!!title && (
      <Text role="heading" style={[s.mb(4), s.fSize(16), s.lh(23), s.fWeight('600'), s.utxc]}>
        {title}
      </Text>
    )}
    <View style={[s.udr, s.uac, s.ujb]}>
      <IconSvg type="iconvelmora" width={110} height={18} />
      <BarcodeView value={number} width={0.9} height={40} margin={6} fontSize={12} />
    </View>
    <Facts small rows={facts} />
  </Card>
);
