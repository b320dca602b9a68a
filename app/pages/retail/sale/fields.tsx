import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { baseData } from '../../../api';
import { earliestDay, feeOfLine } from '../../../business/order/deliveryFee';
import { endUserFields } from '../../../business/order/endUserFields';
import { withCents } from '../../../business/order/retail';
import { Subtotal } from '../../../business/order/Subtotal';
import {
  aligned,
  type Check,
  check,
  type Field,
  FileUploadRetail,
  isShared,
  joined,
  money,
  palette,
  pledgeField,
  recognitionField,
  regionsIn,
  StockFacts,
  AtomicStyles as s,
  Text,
  volume,
} from '../../../ComponentLibrary';
import { isSame } from '../../../components/screen/isSame';
import { isOne } from '../../../core/CommonUtils';
import { Codes } from './Codes';
import { codeTypes } from './codes';
import { limitsOf, type pickFor } from './pick';
import { SaleDelivery } from './SaleDelivery';
import {
  cardOf,
  isRetail,
  isSample,
  isSpecialty,
  type RetailSale,
  type SaleLine,
  type SaleStore,
  saleKinds,
  saleLineAmount,
  today,
} from './sale';

/** A store's address stands in the form until it is known where the goods go. */
export const addressOf = ({ address = '', countyCode, countyName, ...region }: SaleStore) => ({
  regions: regionsIn({
    ...region,
    districtCode: countyCode,
    districtName: countyName,
  }),
  street: address,
});

/** The address is still a store's, or empty: the customer's isn't entered yet. */
const isAtStore = ({ regions, street, offers }: RetailSale) =>
  offers.stores.some(one => {
    const place = addressOf(one);
    return isSame(regions, place.regions) && (!street || street === place.street);
  }) || !(regions.province || street);

const noOldMachine = { tradeIn: false, whole: false, oldKind: undefined, oldWay: undefined };

/** Another store sells in its own way; its samples can't be sold elsewhere. */
const ofStore = (sale: RetailSale): Partial<RetailSale> => ({
  ...(sale.store && isAtStore(sale) && addressOf(sale.store)),
  billFrom: sale.offers.billFroms[0],
  seller: sale.offers.sellers[0],
  kind: saleKinds[0],
  ...noOldMachine,
  lines: sale.lines
    .filter(line => !isSample(line))
    .map(line => ({ ...line, quantity: 1, codes: [] })),
});

/** Who sells. */
export const storeField: Field<RetailSale> = {
  kind: 'choice',
  key: 'store',
  label: '所属门店',
  required: true,
  options: ({ offers }) => offers.stores,
  tags: one => [isSpecialty(one) ? ['专卖', '#18D1BC'] : ['自有', '#B992FF']],
  fills: ofStore,
};

export const kind: Field<RetailSale> = {
  kind: 'chips',
  inline: true,
  key: 'kind',
  label: '销售类型',
  options: saleKinds,
  // The fields of coupons are gone then: what stood in them would be sent unseen.
  fills: sale => (isRetail(sale) ? {} : { coupons: undefined }),
};

const couponOf = ({ couponName, couponAmount }: NonNullable<SaleLine['ordered']>) =>
  `${couponName} -￥${money(couponAmount)}`;

/** Some lines are ordered, and wait for stock. */
const isServed = ({ stock }: SaleLine) => !!stock;

const small = [s.utxr, s.fSize(13), s.lh(20), s.color(palette.body), aligned];

/** What a line comes to, and its part of the delivery where that is charged. */
function LineTotal({ sale, line }: { sale: RetailSale; line: SaleLine }) {
  const { fee } = sale;
  const { stock, ordered, price } = line;
  const amount = saleLineAmount(sale, line);
  const ofLine =
    typeof fee === 'object' ? feeOfLine(fee, { id: '', productId: stock?.productCode ?? '' }) : fee;
  return (
    <View style={s.pt(8)}>
      {ofLine === undefined ? (
        <Text style={small}>
          {ordered?.couponAmount ? '实付' : '小计'}：￥{money(amount)}
        </Text>
      ) : (
        <Subtotal fee={ofLine} amount={amount} />
      )}
      {!!ordered?.couponName && (
        <Text style={small}>
          单价￥{money(price)}
          {'  '}
          {couponOf(ordered)}
        </Text>
      )}
    </View>
  );
}

/** What is sold, each line out of one place in the stock. */
export const goodsFields = (
  pick: ReturnType<typeof pickFor>,
  /** What must be known before a press on a model picks another one. */
  before: Check<RetailSale>[] = [],
): Field<RetailSale> => ({
  kind: 'lines',
  key: 'lines',
  label: '商品',
  pick,
  edit: line => (isServed(line) ? '修改' : '库存选择'),
  fields: sale => [
    {
      kind: 'block',
      key: 'stock',
      draw: ({ stock, ordered }, _, again) =>
        stock ? (
          <StockFacts
            stock={stock}
            name={stock.model}
            onPress={async () => {
              await check(sale, before);
              await again?.();
            }}
            badges={['免运费', '翎澈']}
            grade={joined('/', stock.invStatusName, stock.invStatusTypeName)}
            notes={[
              ['品牌：', stock.brandName],
              ['颜色：', stock.colour],
              ['体积：', stock.volume && volume(stock.volume)],
              ['仓库：', stock.warehouseName],
              ['可用：', stock.bigQty || 0],
              ['组织：', stock.orgName],
              ['货主：', isOne(stock.isChooseOwnerNumber) && stock.ownerName],
              ['下单数量：', ordered?.quantity],
            ]}
          />
        ) : (
          <StockFacts
            stock={{ productLabel: ordered?.productLabel }}
            name={ordered?.model}
            badges={['免运费', '翎澈']}
            notes={[
              ['下单数量：', ordered?.quantity],
              ['', ordered?.couponName && couponOf(ordered)],
            ]}
          />
        ),
    },
    {
      kind: 'quantity',
      key: 'quantity',
      label: '销售数量',
      min: 1,
      max: 99999,
      shown: isServed,
      limits: ({ stock }) => limitsOf(sale, stock?.model),
    },
    {
      kind: 'amount',
      key: 'price',
      label: '销售单价',
      required: true,
      tidy: withCents,
      shown: line => isServed(line) && !cardOf(sale, line),
    },
    {
      kind: 'block',
      key: 'price',
      shown: line => cardOf(sale, line),
      draw: line => (
        <Text style={[s.pt(8), s.fSize(14), s.lh(20), s.color(palette.ink), aligned]}>
          销售单价：￥{money(cardOf(sale, line)?.retailPrice)}
        </Text>
      ),
    },
    {
      kind: 'block',
      key: 'codes',
      shown: () => isRetail(sale) && sale.coupons,
      draw: (line, set) => <Codes sale={sale} line={line} onChange={codes => set({ codes })} />,
    },
    {
      kind: 'block',
      key: 'quantity',
      shown: isServed,
      draw: line => <LineTotal sale={sale} line={line} />,
    },
  ],
});

/** Codes are of one kind in all lines. */
export const coupons: Field<RetailSale> = {
  section: '',
  kind: 'chips',
  key: 'coupons',
  label: '卡券类型',
  toggle: true,
  options: codeTypes,
  shown: sale => isRetail(sale) && sale.lines.length,
  fills: ({ lines }) => ({ lines: lines.map(line => ({ ...line, codes: [] })) }),
};

const asked = endUserFields as unknown as Field<RetailSale>[];
const askedFor = (key: keyof RetailSale, more?: Partial<Field<RetailSale>>) =>
  asked
    .filter(field => field.key === key && field !== recognitionField)
    .map(field => ({ ...field, ...more }) as Field<RetailSale>);

/** By the number the store may know all the rest. */
export const customerFields: Field<RetailSale>[] = [
  ...askedFor('phone', { section: '收货信息' }),
  ...askedFor('contact'),
  ...askedFor('gender', { required: true }),
  ...askedFor('regions'),
  ...askedFor('street'),
];
export const pasted = recognitionField as Field<RetailSale>;
export const profile = [...askedFor('source'), ...askedFor('labels')];
/** Some forms go out without them. */
export const optional = (fields: Field<RetailSale>[], ...keys: (keyof RetailSale)[]) =>
  fields.map(field =>
    keys.includes(field.key) ? { ...field, required: undefined } : field,
  ) as Field<RetailSale>[];
/** Of those whose source is known. */
export const labelField = askedFor('labels', { section: '用户信息' });

/** How it gets there. Who answers for the subsidy needs to know how it is brought. */
export const delivery = (
  manner: Omit<ComponentProps<typeof SaleDelivery>, 'sale' | 'set'> = {},
) => [
  {
    section: '配送方式',
    kind: 'block',
    key: 'method',
    draw: (sale, set) => (
      <View style={s.mlr(-12)}>
        <SaleDelivery sale={sale} set={set} {...manner} />
      </View>
    ),
  } satisfies Field<RetailSale>,
  ...askedFor('subsidy', { shown: ({ method }) => method?.endUser }),
];

const isTradeIn = ({ tradeIn }: RetailSale) => tradeIn;

/** What becomes of the old machine. */
export const tradeInFields: Field<RetailSale>[] = [
  {
    section: '',
    kind: 'switch',
    key: 'tradeIn',
    label: '是否以旧换新',
    fills: sale => (sale.tradeIn ? {} : noOldMachine),
  },
  {
    kind: 'choice',
    key: 'oldKind',
    label: '旧机品类',
    required: true,
    options: () => baseData('oldMachineKinds'),
    shown: isTradeIn,
  },
  {
    kind: 'choice',
    key: 'oldWay',
    label: '旧机处理途径',
    required: true,
    options: () => baseData('oldMachineWays'),
    shown: isTradeIn,
  },
  { kind: 'switch', key: 'whole', label: '旧机是否完整', shown: isTradeIn },
];

/** Who invoices it, and who gets the credit. */
export const invoicing: Field<RetailSale>[] = [
  {
    kind: 'choice',
    key: 'billFrom',
    label: '开票方',
    options: ({ offers }) => offers.billFroms,
  },
  { kind: 'choice', key: 'seller', label: '业务员', options: ({ offers }) => offers.sellers },
];

/** The first day on which its way of delivery can bring it. */
const firstDay = ({ fee }: RetailSale) => (typeof fee === 'object' ? earliestDay(fee) : today());

export const rest = (more: Field<RetailSale>[] = []): Field<RetailSale>[] => [
  {
    section: '订单信息',
    kind: 'date',
    key: 'day',
    label: '期望送货日期',
    min: firstDay,
    rules: [
      [
        sale => sale.day && sale.day < firstDay(sale),
        sale => `最早可于${firstDay(sale)}送货，请重新选择期望送货日期`,
      ],
    ],
  },
  { kind: 'text', key: 'remark', label: '订单备注' },
  ...more,
  {
    kind: 'photos',
    key: 'files',
    label: '附件',
    max: 9,
    uploader: ({ paths = [], onChange, ...props }) => (
      <FileUploadRetail
        {...props}
        isRetail={1}
        // Those of a kept sale have no picture here, and go along.
        onChange={added => onChange?.([...paths.filter(({ path }) => !path), ...added])}
      />
    ),
  },
];

/** Goods that secure a loan lie in the shared warehouses. */
export const pledge: Field<RetailSale> = {
  ...pledgeField<RetailSale>(),
  shown: ({ pledged, lines }) => pledged && lines.some(isShared),
};
