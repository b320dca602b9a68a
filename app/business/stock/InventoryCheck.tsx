import { useRef } from 'react';
import { baseData, dms, dmsPages } from '../../api';
import type { Id } from '../../api/records/common';
import type { CountedMachine, StockCount } from '../../api/records/stock';
import { scan } from '../../components/scan/scan';
import { type Action, ActionBar } from '../../components/screen/Actions';
import { ListScreen } from '../../components/screen/ListScreen';
import { emptyTerms } from '../../components/screen/list/answers';
import { choice, type Terms, text } from '../../components/screen/list/criteria';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { byKey } from '../../core/CommonUtils';
import { Text } from '../../core/controls/Text';
import { Toast } from '../../core/kit';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { confirm, prompt } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';
import { parseScanCode } from '../samples/codes';
import { CountCard } from './CountCard';
import { useCounts } from './useCounts';

const as = 'dealer';

const bar = [
  choice('仓库', 'warehouseId', () => baseData('inboundWarehouses', { as, orgId: '' })),
  choice('物料组', 'materialGroupCode', () => baseData('materialGroups', { as })),
  choice('冻结状态', 'status', { 1: '冻结', 2: '已解冻' }),
];
const criteria = [
  text('产品型号', 'model'),
  text('产品颜色', 'colour'),
  choice('质量等级', 'invStatusId', () => baseData('qualityGrades', { as })),
];

const loadLines = (terms: Terms, pageNo: number) =>
  dmsPages('findInventoryCount', terms, pageNo, {
    as,
    list: 'data.inventoryCountList',
  });

/** Loads all lines, whatever the list's filter. */
async function loadAllLines() {
  const lines: StockCount[] = [];
  for (let pageNo = 1, more = true; more; pageNo++) {
    const { list, totalPage } = await loadLines(emptyTerms([...bar, ...criteria]), pageNo);
    lines.push(...list);
    more = list.length > 0 && pageNo < Number(totalPage);
  }
  return lines;
}

/** Checks that a machine belongs to the stock that is counted. */
async function checkCode(
  { id }: StockCount,
  barCode: string,
  extraFields = {},
): Promise<CountedMachine> {
  const { data } = await whileBusy(dms('checkBarCode', { id, barCode, ...extraFields }, { as }));
  return { barCode, outTime: data?.outTime };
}

interface TotalsProps {
  /** Quantities: total, frozen and released. */
  of?: { totalCountQty?: Id; totalCountDjQty?: Id; totalCountJdQty?: Id };
  counted: number;
}

const Totals = ({ of, counted }: TotalsProps) => (
  <Text style={[s.plr(12), s.pt(12), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
    库存总计{of?.totalCountQty}件，冻结{of?.totalCountDjQty}件，已解冻{of?.totalCountJdQty}件
    {counted > 0 && <Text style={s.color(palette.accent)}>{`，已盘${counted}件待提交`}</Text>}
  </Text>
);

/** Frozen stock is released after each of its machines has been scanned. */
export function InventoryCheck() {
  const counts = useCounts();
  const lists = useRef(0);

  async function load(terms: Terms, pageNo: number) {
    if (pageNo === 1) lists.current++;
    const list = lists.current;
    const page = await loadLines(terms, pageNo);
    // The user has filtered the list meanwhile. A late page doesn't show which lines the new list lacks.
    if (list !== lists.current) return page;
    const { status, ...otherTerms } = terms;
    // Only frozen lines are counted, so a list of all frozen lines counts as complete.
    const isWhole = status !== '2' && !Object.values(otherTerms).some(Boolean);
    await counts.compare(page.list, pageNo === 1, isWhole && pageNo >= Number(page.totalPage));
    return page;
  }

  /**
   * Adds a code to its line, unless it is there already. It may replace a code that was scanned
   * wrongly.
   */
  async function add(
    line: StockCount,
    machine: CountedMachine,
    method: '扫描' | '输入',
    replaced?: CountedMachine,
  ) {
    const otherCodes = [...(line.item ?? []), ...counts.of(line)].filter(code => code !== replaced);
    if (byKey(otherCodes, machine.barCode, 'barCode'))
      throw new ShownError(`条码${machine.barCode}已被盘点，请${method}未盘点产品条码`);
    await counts.set(line, codes =>
      replaced ? codes.map(code => (code === replaced ? machine : code)) : [...codes, machine],
    );
    Toast.success(method === '输入' ? '输入成功' : '扫码成功');
  }

  async function scanCode(line: StockCount, replaced?: CountedMachine): Promise<void> {
    const scanned = await scan({ isInventoryCheck: true });
    if (!scanned) return;
    await checkCode(line, parseScanCode(scanned))
      .then(machine => add(line, machine, '扫描', replaced))
      .catch(async failure => {
        if (!(failure instanceof ShownError)) throw failure;
        if (await confirm(failure.message, { ok: '重新扫码' })) await scanCode(line, replaced);
      });
  }

  const enterCode = (line: StockCount) =>
    prompt('条码信息录入', {
      placeholder: '请输入',
      check: code => (code.trim() ? undefined : '请输入条码'),
      accept: async code =>
        add(line, await checkCode(line, code.trim(), { isHandInput: true }), '输入'),
    });

  const actions: Action<StockCount>[] = [
    { label: '手动录入', run: enterCode },
    { label: '扫码盘点', run: line => scanCode(line), main: true },
  ];
  const release: Action<unknown> = {
    label: '提交解冻',
    main: true,
    async send() {
      const item = counts.items();
      if (!item.length) throw new ShownError('请先扫码盘点');
      const releaseRequest = dms('wmrUnFreezeByItem', { item }).catch(async failure => {
        // One code that was already submitted makes the back end refuse all, also if the filter hides its line.
        await loadAllLines().then(
          lines => counts.compare(lines, true, true),
          () => {},
        );
        throw failure;
      });
      await whileBusy(releaseRequest);
      await counts.clear();
    },
    done: '所有已盘点型号库存解冻成功',
  };

  return (
    <ListScreen<StockCount, { data: TotalsProps['of'] }>
      bar={bar}
      drawer={criteria}
      sendsEmpty
      load={load}
      header={({ data }) => <Totals of={data} counted={counts.total} />}
      row={line => (
        <CountCard
          line={line}
          counted={counts.of(line)}
          actions={actions}
          onScan={code => scanCode(line, code)}
          onDelete={deleted => counts.set(line, codes => codes.filter(code => code !== deleted))}
        />
      )}
      footer={() => <ActionBar of={[release]} row={undefined} />}
      empty="空白页订单"
    />
  );
}
