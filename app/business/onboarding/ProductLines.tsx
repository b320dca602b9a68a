import { View } from 'react-native';
import { askForm } from '../../components/screen/askForm';
import type { Field } from '../../components/screen/form/fields';
import { Tick } from '../../components/screen/Tick';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { cooperationTypes, isFilledIn, type MerchantProductLine } from './merchant';

const fields: Field<MerchantProductLine>[] = [
  {
    kind: 'chips',
    key: 'way',
    label: '合作类型',
    options: cooperationTypes,
    required: '请选择合作类型',
  },
  {
    kind: 'amount',
    key: 'money',
    label: '预计年度销售规模',
    unit: '万元',
    required: '请输入预计年度销售规模',
  },
];

interface Props {
  lines: MerchantProductLine[];
  onChange: (lines: MerchantProductLine[]) => unknown;
}

/**
 * The products that a merchant can apply for. Pressing one asks for the kind of cooperation and the
 * expected sales.
 */
export function ProductLines({ lines, onChange }: Props) {
  const update = (line: MerchantProductLine) =>
    onChange(lines.map(other => (other.id === line.id ? line : other)));
  async function edit(line: MerchantProductLine) {
    const values = await askForm(line.name, { fields, initial: line });
    if (values) update(values);
  }
  if (!lines.length)
    return <Text style={[s.ptb(12), s.fSize(14), s.color(palette.muted)]}>暂无可合作的产品</Text>;
  return (
    <>
      {lines.map(line => {
        const { id, name, way, money } = line;
        const isChosen = isFilledIn(line);
        return (
          <View key={id} style={[s.udr, s.uac, s.minh(48), s.bt(0.5), s.bdColor(palette.chip)]}>
            <Tick
              on={isChosen}
              rowName={name}
              onPress={() => (isChosen ? update({ id, name }) : edit(line))}
            />
            <Button
              accessibilityLabel={name}
              onPress={() => edit(line)}
              style={[s.uf1, s.udr, s.uac, s.minh(48)]}
            >
              <Text style={[s.uf1, s.fSize(14), s.color(palette.ink)]}>{name}</Text>
              <Text style={[s.fSize(14), s.color(isChosen ? palette.ink : palette.faint)]}>
                {isChosen ? `${way?.name} ${money}万元/年` : '请选择'}
              </Text>
              <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.faint} />
            </Button>
          </View>
        );
      })}
    </>
  );
}
