import { MainApiClient as api, options } from '../../../api';
import {
  Facts,
  type Field,
  type LinesField,
  money,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { CostTabs } from './CostTabs';
import { requireAgent } from './fields';
import { GroupSales } from './GroupSales';
import {
  type AgentActivity,
  actualAmount,
  type CostLine,
  costCategories,
  plannedAmount,
  type ShareLine,
  withDeletedLines,
} from './record';

type CostFieldOptions<Line extends object> = Omit<
  LinesField<AgentActivity, Line>,
  'kind' | 'key' | 'label' | 'shown'
>;

/** Tabs, and below them the lines of the open tab: shares of material groups, or one category of cost. */
const costFields = (
  shares: CostFieldOptions<ShareLine>,
  cost: CostFieldOptions<CostLine>,
  showsActual?: boolean,
): Field<AgentActivity>[] => [
  {
    kind: 'block',
    key: 'open',
    section: '投入明细',
    draw: (activity, set) => (
      <CostTabs activity={activity} showsActual={showsActual} onOpen={open => set({ open })} />
    ),
  },
  {
    ...shares,
    kind: 'lines',
    key: 'shares',
    label: '物料组',
    shown: ({ open }) => open === 'shares',
  },
  ...costCategories.map(
    ({ key, name }): Field<AgentActivity> => ({
      ...cost,
      kind: 'lines',
      key,
      label: name,
      shown: ({ open }) => open === key,
    }),
  ),
];

const Subtotal = ({ of, showsActual }: { of: CostLine; showsActual?: boolean }) => (
  <Text style={[s.pa(12), s.utxr, s.fSize(13), s.color(palette.body)]}>
    小计：￥{money(plannedAmount(of))}
    {showsActual && `   实际小计：￥${money(actualAmount(of))}`}
  </Text>
);

const pieces = (key: 'num' | 'realNum', label: string): Field<CostLine> => ({
  kind: 'quantity',
  key,
  label,
  min: 1,
  max: 99999,
});

/** Unlimited decimals, because a leaflet costs less than a cent. */
const places = Number.POSITIVE_INFINITY;

const price = (key: 'price' | 'realPrice', label: string): Field<CostLine> => ({
  kind: 'amount',
  key,
  label,
  placeholder: '请输入单价(元)',
  places,
});

const note: Field<CostLine> = {
  kind: 'text',
  key: 'note',
  label: '备注',
  placeholder: '请输入备注',
};

/** Planned costs. Lines can be added and deleted. */
export const plannedLines = costFields(
  {
    newLine: () => ({ share: '' }),
    fills: withDeletedLines,
    fields: activity => [
      {
        kind: 'choice',
        key: 'group',
        label: '物料组',
        required: true,
        options: () =>
          options(
            api.custAgentActivity_getMatklByCustnd_GET,
            { custId: requireAgent(activity, '请选择办事处') },
            { key: 'id' },
          ),
      },
      {
        kind: 'amount',
        key: 'share',
        label: '计划分摊金额',
        placeholder: '请输入(元)',
        required: true,
        places,
      },
    ],
  },
  {
    newLine: () => ({ type: '', num: 1, price: '', note: '', realNum: '', realPrice: '' }),
    fills: withDeletedLines,
    fields: [
      { kind: 'text', key: 'type', label: '种类', placeholder: '请输入种类' },
      pieces('num', '数量'),
      price('price', '单价(元)'),
      note,
    ],
    footer: line => <Subtotal of={line} />,
  },
);

/** Actual costs of the planned lines. */
export const spentLines = costFields(
  {
    title: ({ group }) => group?.name ?? '',
    fields: ({ stored, start: applyStartTime, end: applyEndTime }) => [
      {
        kind: 'block',
        key: 'group',
        draw: line => (
          <GroupSales of={line} period={{ id: stored?.id, applyStartTime, applyEndTime }} />
        ),
      },
      {
        kind: 'text',
        key: 'writeOff',
        label: '核销金额（元）',
        placeholder: '请输入核销金额（元）',
      },
    ],
  },
  {
    title: ({ type }) => type,
    fields: [
      {
        kind: 'block',
        key: 'num',
        draw: ({ num, price }) => (
          <Facts
            rows={[
              ['数量', num, { half: true }],
              ['单价(元)', price, { half: true }],
            ]}
          />
        ),
      },
      pieces('realNum', '实际数量'),
      price('realPrice', '实际单价(元)'),
      note,
    ],
    footer: line => <Subtotal showsActual of={line} />,
  },
  true,
);
