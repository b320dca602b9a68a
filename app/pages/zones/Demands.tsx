import { View } from 'react-native';
import type { SiteDemand } from '../../api/records/siteReports';
import { palette, phrase, AtomicStyles as s, Table, Text } from '../../ComponentLibrary';
import { demandTotals } from './report';

export function Demands({ demands = [] }: { demands?: SiteDemand[] }) {
  const { pieces, amount } = demandTotals(demands);
  return (
    <View style={s.mt(6)}>
      {demands.length > 0 && (
        <Table
          rows={demands}
          columns={[
            { title: '产品类型', value: 'matklName', align: 'left' },
            { title: '预计数量', value: ({ expectNum }) => phrase`${expectNum}台` },
            {
              title: '产品规格',
              value: ({ modelUnit, unit = '' }) => modelUnit && `${modelUnit}${unit}`,
            },
            {
              title: '预计单价',
              value: ({ expectPrice }) => phrase`${expectPrice}元`,
              align: 'right',
            },
          ]}
        />
      )}
      <View style={[s.udr, s.uac, s.uje, s.mt(8), { gap: 12 }]}>
        <Text style={[s.fSize(13), s.color(palette.muted)]}>共 {pieces} 台</Text>
        <Text style={[s.fSize(13), s.color(palette.ink)]}>
          合计：<Text style={[s.fWeight('600'), s.color(palette.alert)]}>{amount}元</Text>
        </Text>
      </View>
    </View>
  );
}
