import { useState } from 'react';
import {
  BottomBar,
  Card,
  check,
  Entry,
  KeyboardScroll,
  NavigationService,
  Page,
  Pill,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { anybody, needsOne, questions } from './workOrders';

/** Finds out what the service does about an end user's order at an online shop. */
export default function OnlineRetailersOrderQuery() {
  const [query, setQuery] = useState(anybody);
  async function find() {
    await check(query, [needsOne]);
    NavigationService.navigate('OnlineRetailersWorkOrdersResult', { ...query });
  }
  return (
    <Page title="电商订单查询">
      <KeyboardScroll
        footer={
          <BottomBar>
            <Pill plain label="重置" onPress={() => setQuery(anybody)} style={s.uf1} />
            <Pill label="确定" onPress={find} style={s.uf1} />
          </BottomBar>
        }
      >
        <Card>
          {questions.map(([label, key]) => (
            <Entry
              key={key}
              blanks
              left={<Text style={[s.w(88), s.fSize(14), s.color('#4E5969')]}>{label}</Text>}
              placeholder={`请输入${label}`}
              value={query[key]}
              onChange={text => setQuery({ ...query, [key]: text })}
            />
          ))}
        </Card>
      </KeyboardScroll>
    </Page>
  );
}
