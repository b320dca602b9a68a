/*
 * Runs list screens and a resumable task against data held in memory. The main list sends its
 * search term and page number to a local loader, which answers with one page of rows, the number
 * of matches and a sum for the header. Rows picked in a batch are kept outside the list, so that
 * they can be handed back as the only rows to show. A second list is always empty and serves the
 * date filters, and the last example fails once to show how a retry continues.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import {
  Card,
  choice,
  choices,
  choose,
  dateRange,
  day,
  Facts,
  Link,
  ListScreen,
  month,
  onlyIf,
  palette,
  pickedBy,
  AtomicStyles as s,
  Text,
  Toast,
  useSteps,
} from '../../../ComponentLibrary';
import { sleep } from '../../../core/CommonUtils';
import { Section } from './Section';

interface Stock {
  id: number;
  model: string;
  count: number;
}

/**
 * Makes models BCD-510 to BCD-554. The counts repeat as 0, 2, 4, 1, 3, so every fifth row is out
 * of stock and exercises the refusal in the batch actions.
 */
const stocks = Array.from(
  { length: 45 },
  (_, index): Stock => ({
    id: index,
    model: `BCD-${510 + index}WGHTD5DSYU1`,
    count: (index * 7) % 5,
  }),
);

/**
 * Pages start at 1 and hold ten rows: page 2 is `slice(10, 20)`, and page 5 of the full list has
 * only five. The two totals differ: the outer one counts matching rows over all pages, the one in
 * `answer` adds up their stock. Without a search term they are 45 and 90.
 */
async function load(model = '', pageNo = 1) {
  await sleep(300);
  const list = stocks.filter(stock => stock.model.includes(model));
  const total = list.reduce((sum, { count }) => sum + count, 0);
  return {
    list: list.slice(10 * pageNo - 10, 10 * pageNo),
    total: list.length,
    answer: { total },
  };
}

/**
 * Keys start at 1, so no option has a falsy key: '青岛', '济南' becomes keys 1 and 2.
 */
const toOptions = (...labels: string[]) => labels.map((name, key) => ({ key: key + 1, name }));
const askRegion = () => choose('地区', toOptions('青岛', '济南', '烟台'));

/** A list with every kind of filter and with actions for selected rows. */
function FilteredList() {
  // These two states work together: `picked` keeps the rows last confirmed, and `showsPicked`
  // decides whether they replace the loaded list. The other filters take part in the screen, but
  // only the model reaches the loader, so they never change which rows come back.
  const [picked, setPicked] = useState<Stock[]>([]);
  const [showsPicked, setShowsPicked] = useState(false);
  return (
    <ListScreen<Stock, { total: number }>
      search={{
        term: 'model',
        placeholder: '输入两个字符开始搜索',
        minLength: 2,
        scan: true,
        filter: pickedBy('城市', 'city', askRegion),
      }}
      bar={[
        choice('账户', 'account', toOptions('冰箱', '空调'), { required: true }),
        pickedBy('地区', 'region', askRegion),
        month('月份', 'month', { initial: () => ({ start: dayjs() }) }),
        onlyIf('有货', 'inStock'),
      ]}
      drawer={[
        choice('账户', 'account', toOptions('冰箱', '空调'), { required: true }),
        choices('仓库', 'stores', async () => toOptions('崂山仓', '市北仓'), {
          dependsOn: 'account',
          firstByDefault: true,
          sendsAllKeys: true,
        }),
      ]}
      drawerClearsBar
      load={({ model }, pageNo) => load(model as string, pageNo)}
      header={({ total }) => (
        <Text style={[s.plr(12), s.pt(12), s.color(palette.muted)]}>共 {total} 件</Text>
      )}
      row={(stock, _, change) => (
        <Card title={stock.model}>
          <Facts rows={[['库存', stock.count]]} />
          <Link label="加一件" onPress={() => change({ count: stock.count + 1 })} />
        </Card>
      )}
      onlyRows={showsPicked ? picked : undefined}
      batch={{
        // A count of 0 is falsy and gives a reason, which refuses the row; undefined lets it be
        // selected.
        refuse: ({ count }) => (count ? undefined : '没有库存'),
        actions: [
          {
            label: showsPicked ? '查看全部' : '查看已选',
            always: true,
            // Ignores the selected rows and only switches the view, so it makes sense with nothing
            // ticked. The action after it stores the rows it is given.
            run: () => setShowsPicked(!showsPicked),
          },
          { label: '选定', emptyMessage: '请至少勾选一项', run: setPicked },
        ],
      }}
      empty="空白页库存"
      emptyText="没有符合条件的库存"
    />
  );
}

const DateFilters = () => (
  <ListScreen<Stock>
    bar={[
      day('日期', 'day'),
      dateRange('期间', 'from', 'to', {
        // A function, so "today" is worked out at each call. A fixed object would keep an old date
        // on a screen left open past midnight.
        calendar: () => ({
          max: dayjs(),
          named: [
            { name: '今天', start: dayjs(), end: dayjs() },
            { name: '本月', start: dayjs().startOf('month'), end: dayjs() },
          ],
        }),
      }),
    ]}
    load={() => Promise.resolve({ list: [], total: 0 })}
    row={() => null}
    empty="空白页订单"
  />
);

/** A retry continues with the step that failed. */
function Steps() {
  const step = useSteps();
  // A ref keeps its value between renders and can change without causing one. The first press
  // fails in the second step; on the next press that step finds the flag set and passes.
  const hasFailed = useRef(false);
  // Returns a function instead of showing the toast, so the message appears only when `step` runs
  // it.
  const showToast = (text: string) => async () => Toast.info(text);
  async function run() {
    await step('in', 1, showToast('已入库'));
    await step('register', 1, async () => {
      if (hasFailed.current) return;
      // Must be set before the throw, or every retry would fail again.
      hasFailed.current = true;
      throw new Error('登记失败，请重试');
    });
    // Reached only when both steps have resolved, because a failure leaves `run` at its `await`.
    Toast.success('已登记');
  }
  return <Link label="入库并登记" onPress={run} />;
}

export const Lists = () => (
  <>
    <Section title="ListScreen: every kind of filter, rows that change, selected rows">
      <View style={[s.h(560), s.mlr(-12)]}>
        <FilteredList />
      </View>
    </Section>
    <Section title="Date filters, empty list">
      <View style={[s.h(300), s.mlr(-12)]}>
        <DateFilters />
      </View>
    </Section>
    <Section title="useSteps">
      <Steps />
    </Section>
  </>
);
