import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { baseData, type Option } from '../../../api';
import { earliestDay, feeOfLine } from '../../../business/order/deliveryFee';
import { endUserFields } from '../../../business/order/endUserFields';
import { withCents } from '../../../business/order/retail';
import { Subtotal } from '../../../business/order/Subtotal';
import {
  type Check,
  check,
  type Field,
  FileUploadRetail,
  isShared,
  joined,
  limitTest,
  money,
  palette,
  pledgeField,
  recognitionField,
  regionsIn,
  StockFacts,
  AtomicStyles as s,
  sum,
  Text,
  tabularDigits,
  volume,
} from '../../../ComponentLibrary';
import { today } from '../../../components/dayOf';
import { isSame } from '../../../components/screen/isSame';
import { isOne } from '../../../core/CommonUtils';
import { CouponCodes } from './CouponCodes';
import { codeTypes } from './findCoupons';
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
  saleTotals,
} from './sale';

/** The address of a store, which the form contains until the customer's is entered. */
export const storeAddress = ({ address = '', countyCode, countyName, ...region }: SaleStore) => ({
  regions: regionsIn({
    ...region,
    districtCode: countyCode,
    districtName: countyName,
  }),
  street: address,
});

/** Whether the customer's address isn't entered yet: the form contains a store's, or none. */
const hasDefaultAddress = ({ regions, street, choices }: RetailSale) =>
  choices.stores.some(store => {
    const address = storeAddress(store);
    return isSame(regions, address.regions) && (!street || street === address.street);
  }) || !(regions.province || street);

const noOldMachine = {
  tradeIn: false,
  isOldComplete: false,
  oldKind: undefined,
  oldDisposal: undefined,
};

/**
 * Resets what depends on the store. Samples are removed, because other stores can't sell them. Quantities stay
 * if the store's limits allow them.
 */
function resetForStore(sale: RetailSale): Partial<RetailSale> {
  const reset = {
    billFrom: sale.choices.billFroms[0],
    seller: sale.choices.sellers[0],
    kind: saleKinds[0] as Option,
    ...noOldMachine,
    lines: sale.lines.filter(line => !isSample(line)).map(line => ({ ...line, codes: [] })),
  };
  const exceedsLimits = ({ stock }: SaleLine) =>
    limitTest(0, limitsOf({ ...sale, ...reset }, stock?.model) ?? {});
  return {
    ...reset,
    ...(sale.store && hasDefaultAddress(sale) && storeAddress(sale.store)),
    lines: reset.lines.map(line => (exceedsLimits(line) ? { ...line, quantity: 1 } : line)),
  };
}

/** The question before such a reset, if it changes anything that was entered. */
function questionForStore(next: RetailSale, sale: RetailSale) {
  const limitsQuantity =
    saleTotals(next).quantity < sum(sale.lines, line => (isSample(line) ? 0 : line.quantity));
  const names = joined(
    '、',
    sale.lines.some(isSample) && '样机',
    limitsQuantity && '商品数量',
    sale.lines.some(({ codes }) => codes.length) && '券码',
    !isSame(next.kind, sale.kind) && '销售类型',
    sale.tradeIn && '以旧换新',
    !isSame(next.billFrom, sale.billFrom) && '开票方',
    !isSame(next.seller, sale.seller) && '业务员',
  );
  return names && `更换门店后需重新录入${names}，是否继续？`;
}

export const storeField: Field<RetailSale> = {
  kind: 'choice',
  key: 'store',
  label: '所属门店',
  required: true,
  options: ({ choices }) => choices.stores,
  tags: store => [isSpecialty(store) ? ['专卖', '#18D1BC'] : ['自有', '#B992FF']],
  question: questionForStore,
  fills: resetForStore,
};

export const kindField: Field<RetailSale> = {
  kind: 'chips',
  inline: true,
  key: 'kind',
  label: '销售类型',
  options: saleKinds,
  // Building sites have no coupon fields. Hidden coupons must not be sent.
  fills: sale => (isRetail(sale) ? {} : { couponType: undefined }),
};

const couponText = ({ couponName, couponAmount }: NonNullable<SaleLine['ordered']>) =>
  `${couponName} -￥${money(couponAmount)}`;

/** Lines of an end user's order have no stock until the dealer picks it. */
const hasStock = ({ stock }: SaleLine) => !!stock;

const smallText = [s.utxr, s.fSize(13), s.lh(20), s.color(palette.body), tabularDigits];

/** The amount of a line, and its delivery fee if there is one. */
function LineTotal({ sale, line }: { sale: RetailSale; line: SaleLine }) {
  const { fee } = sale;
  const { stock, ordered, price } = line;
  const amount = saleLineAmount(sale, line);
  const lineFee =
    typeof fee === 'object' ? feeOfLine(fee, { id: '', productId: stock?.productCode ?? '' }) : fee;
  return (
    <View style={s.pt(8)}>
      {lineFee === undefined ? (
        <Text style={smallText}>
          {ordered?.couponAmount ? '实付' : '小计'}：￥{money(amount)}
        </Text>
      ) : (
        <Subtotal fee={lineFee} amount={amount} />
      )}
      {!!ordered?.couponName && (
        <Text style={smallText}>
          单价￥{money(price)}
          {'  '}
          {couponText(ordered)}
        </Text>
      )}
    </View>
  );
}

/** The goods. Each line takes one row of the stock. */
export const goodsFields = (
  pick: ReturnType<typeof pickFor>,
  /** Must pass before a press on a line's model opens the picker again. */
  checksBeforePick: Check<RetailSale>[] = [],
): Field<RetailSale> => ({
  kind: 'lines',
  key: 'lines',
  label: '商品',
  pick,
  edit: line => (hasStock(line) ? '修改' : '库存选择'),
  fields: sale => [
    {
      kind: 'block',
      key: 'stock',
      draw: ({ stock, ordered }, _, pickAgain) =>
        stock ? (
          <StockFacts
            stock={stock}
            name={stock.model}
            onPress={async () => {
              await check(sale, checksBeforePick);
              await pickAgain?.();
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
              ['', ordered?.couponName && couponText(ordered)],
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
      shown: hasStock,
      limits: ({ stock }) => limitsOf(sale, stock?.model),
    },
    {
      kind: 'amount',
      key: 'price',
      label: '销售单价',
      required: true,
      tidy: withCents,
      shown: line => hasStock(line) && !cardOf(sale, line),
    },
    {
      kind: 'block',
      key: 'price',
      shown: line => cardOf(sale, line),
      draw: line => (
        <Text style={[s.pt(8), s.fSize(14), s.lh(20), s.color(palette.ink), tabularDigits]}>
          销售单价：￥{money(cardOf(sale, line)?.retailPrice)}
        </Text>
      ),
    },
    {
      kind: 'block',
      key: 'codes',
      shown: () => isRetail(sale) && sale.couponType,
      draw: (line, set) => (
        <CouponCodes sale={sale} line={line} onChange={codes => set({ codes })} />
      ),
    },
    {
      kind: 'block',
      key: 'quantity',
      shown: hasStock,
      draw: line => <LineTotal sale={sale} line={line} />,
    },
  ],
});

/** All lines have the same type of coupons, so a change removes the coupons. */
export const couponField: Field<RetailSale> = {
  section: '',
  kind: 'chips',
  key: 'couponType',
  label: '卡券类型',
  toggle: true,
  options: codeTypes,
  shown: sale => isRetail(sale) && sale.lines.length,
  fills: ({ lines }) => ({ lines: lines.map(line => ({ ...line, codes: [] })) }),
};

const userFields = endUserFields as unknown as Field<RetailSale>[];
const userFieldsFor = (key: keyof RetailSale, changes?: Partial<Field<RetailSale>>) =>
  userFields
    .filter(field => field.key === key && field !== recognitionField)
    .map(field => ({ ...field, ...changes }) as Field<RetailSale>);

/** The phone number comes first, because the store may know the rest. */
export const customerFields: Field<RetailSale>[] = [
  ...userFieldsFor('phone', { section: '收货信息' }),
  ...userFieldsFor('contact'),
  ...userFieldsFor('gender', { required: true }),
  ...userFieldsFor('regions'),
  ...userFieldsFor('street'),
];
export const recognition = recognitionField as Field<RetailSale>;
export const profileFields = [...userFieldsFor('source'), ...userFieldsFor('labels')];
/** Makes the fields with these keys optional. */
export const optional = (fields: Field<RetailSale>[], ...keys: (keyof RetailSale)[]) =>
  fields.map(field =>
    keys.includes(field.key) ? { ...field, required: undefined } : field,
  ) as Field<RetailSale>[];
/** For forms in which the customer's source is fixed. */
export const labelField = userFieldsFor('labels', { section: '用户信息' });

/** The delivery, and the question about subsidies, which depends on the method. */
export const deliveryFields = (
  options: Omit<ComponentProps<typeof SaleDelivery>, 'sale' | 'set'> = {},
) => [
  {
    section: '配送方式',
    kind: 'block',
    key: 'pickedMethod',
    draw: (sale, set) => (
      <View style={s.mlr(-12)}>
        <SaleDelivery sale={sale} set={set} {...options} />
      </View>
    ),
  } satisfies Field<RetailSale>,
  ...userFieldsFor('subsidy', { shown: ({ method }) => method?.endUser }),
];

const isTradeIn = ({ tradeIn }: RetailSale) => tradeIn;

/** The old machine that the customer trades in. */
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
    key: 'oldDisposal',
    label: '旧机处理途径',
    required: true,
    options: () => baseData('oldMachineWays'),
    shown: isTradeIn,
  },
  { kind: 'switch', key: 'isOldComplete', label: '旧机是否完整', shown: isTradeIn },
];

export const invoicingFields: Field<RetailSale>[] = [
  {
    kind: 'choice',
    key: 'billFrom',
    label: '开票方',
    options: ({ choices }) => choices.billFroms,
  },
  {
    kind: 'choice',
    key: 'seller',
    label: '业务员',
    options: ({ choices }) => choices.sellers,
  },
];

const firstDay = ({ fee }: RetailSale) => (typeof fee === 'object' ? earliestDay(fee) : today());

export const orderFields = (moreFields: Field<RetailSale>[] = []): Field<RetailSale>[] => [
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
  ...moreFields,
  {
    kind: 'photos',
    key: 'files',
    label: '附件',
    max: 9,
    uploader: ({ paths = [], onChange, ...props }) => (
      <FileUploadRetail
        {...props}
        isRetail={1}
        // Files of a saved sale have no path, so the uploader can't show them. They are kept.
        onChange={shownFiles => onChange?.([...paths.filter(({ path }) => !path), ...shownFiles])}
      />
    ),
  },
];

/** Only goods in shared warehouses can be pledged for a loan. */
export const sharedPledgeField: Field<RetailSale> = {
  ...pledgeField<RetailSale>(),
  shown: ({ pledged, lines }) => pledged && lines.some(isShared),
};
