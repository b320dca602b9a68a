import {
  CostlyForm,
  documentTotals,
  Facts,
  type Field,
  joined,
  lineAmount,
  money,
  palette,
  pickProduct,
  AtomicStyles as s,
  Text,
  Totals,
} from '../../ComponentLibrary';
import { today } from '../../components/dayOf';
import { ShownError } from '../../core/ShownError';
import {
  type AdjustedLine,
  type Adjustment,
  lineFault,
  loadDifferences,
  loadGrades,
  loadWarehouses,
  newAdjustedLine,
  newAdjustment,
  saveAdjustment,
} from './adjustment';

function pickGoods({ organisation, warehouse }: Adjustment) {
  if (!organisation) throw new ShownError('请选择销售组织');
  if (!warehouse) throw new ShownError('请选择仓库');
  return pickProduct('Commodity', { orgId: organisation.key, warehouseId: warehouse.key });
}

const lineFields = (adjustment: Adjustment): Field<AdjustedLine>[] => [
  {
    kind: 'pick',
    key: 'stock',
    label: '产品信息',
    placeholder: '请输入产品信息',
    required: true,
    text: ({ stock }) => joined('/', stock?.model, stock?.colour),
    pick: () => pickGoods(adjustment),
    fills: () => ({ price: '', quantity: 1, grade: undefined, difference: undefined }),
    lookUp: loadGrades,
  },
  {
    kind: 'block',
    key: 'grades',
    shown: ({ stock }) => stock,
    draw: ({ stock }) => (
      <Facts
        rows={[
          ['库存状态', stock?.invStatusName],
          ['补差类型', stock?.invStatusTypeName],
          ['可用数量', stock?.bigQty || '0'],
        ]}
      />
    ),
  },
  {
    kind: 'choice',
    key: 'grade',
    label: '调整后库存状态',
    options: ({ grades }) => grades,
    required: true,
  },
  {
    kind: 'choice',
    key: 'difference',
    label: '调整后补差类型',
    options: loadDifferences,
  },
  { kind: 'quantity', key: 'quantity', label: '调拨数量(单位)', min: 1, max: 99999 },
  {
    kind: 'amount',
    key: 'price',
    label: '单价(元)',
    placeholder: '请输入销售单价',
    required: true,
    rules: [[lineFault, '']],
  },
];

/** The lines belong to one warehouse of one organisation, so a change of these removes the lines. */
const fields: Field<Adjustment>[] = [
  {
    kind: 'choice',
    key: 'organisation',
    label: '销售组织',
    options: ({ organisations }) => organisations,
    required: '请选择销售组织',
    fills: () => ({ warehouse: undefined, lines: [] }),
    lookUp: async ({ organisation }) => ({ warehouses: await loadWarehouses(organisation) }),
  },
  {
    kind: 'choice',
    key: 'warehouse',
    label: '仓库',
    options: ({ warehouses }) => warehouses,
    required: '请选择仓库',
    fills: () => ({ lines: [] }),
  },
  { kind: 'long', key: 'remark', label: '备注', placeholder: '请填写备注' },
  {
    kind: 'lines',
    key: 'lines',
    label: '商品',
    add: '添加产品信息',
    fields: lineFields,
    newLine: newAdjustedLine,
    rules: [[({ lines }) => !lines.length, '请选择商品']],
    footer: line => (
      <Text style={[s.pa(12), s.fSize(13), s.color(palette.body)]}>
        小计：￥{money(lineAmount(line))}
      </Text>
    ),
  },
];

/** Changes the grade of goods in a warehouse, for instance of damaged goods or samples. */
export default function InventoryStatusAdjust() {
  return (
    <CostlyForm<Adjustment, { msg: string }>
      title="库存状态调整"
      load={newAdjustment}
      header={
        <Text style={[s.plr(24), s.pt(12), s.fSize(13), s.color(palette.muted)]}>
          单据日期 {today()}
        </Text>
      }
      fields={fields}
      summary={({ lines }) => <Totals {...documentTotals(lines)} />}
      sendLabel="确认提交"
      send={saveAdjustment}
      done={({ msg }) => msg}
      startsOver
      lookAt={{ name: '库存调整查询', route: 'InventoryAdjustList' }}
    />
  );
}
