import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { LoadedCard, AtomicStyles as s, Tabs, Text } from '../../../ComponentLibrary';

interface Props<Row> {
  tabs: { key: string; name: string; note?: string }[];
  load: (key: string) => Promise<Row[]>;
  row: (row: Row, key: string) => ReactElement;
}

export function LinesByTab<Row>({ tabs, load, row }: Props<Row>) {
  const [tab, setTab] = useState(tabs[0]?.key ?? '');
  return (
    <View style={s.mt(12)}>
      <Tabs
        of={{ term: 'tab', options: tabs }}
        value={tab}
        onChange={terms => setTab(`${terms.tab}`)}
      />
      <LoadedCard dependsOn={tab} load={() => load(tab)} expectedHeight={200}>
        {rows =>
          rows.length ? (
            rows.map((line, index) => (
              <View
                key={index}
                style={index > 0 && [s.mt(10), s.pt(8), s.bt(0.5), s.bdColor('#EEE')]}
              >
                {row(line, tab)}
              </View>
            ))
          ) : (
            <Text style={[s.ptb(24), s.utxc, s.fSize(13), s.color('#AAA')]}>暂无数据</Text>
          )
        }
      </LoadedCard>
    </View>
  );
}
