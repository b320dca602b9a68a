import dayjs from 'dayjs';
import { PolicyStrip } from '../../business/goods/PolicyStrip';
import { lacksChoice, when } from '../../business/order/checks';
import { fromMaker } from '../../business/order/maker';
import {
  type Check,
  Facts,
  type Field,
  money,
  OrderForm,
  Price,
  pickDate,
  useParams,
} from '../../ComponentLibrary';
import { FormCard } from '../../components/screen/form/Cards';
import { settings } from '../../core/settings';
import {
  type DirectOrder,
  loadDirect,
  type Params,
  reloadDirectLines,
  withPolicy,
} from './direct/order';
import { resultPageToList, sendWithoutCart } from './orderWithoutCart';

/** Everything was agreed with the distributor, so it is only shown. */
const receiver = ({ customerName, address }: Partial<Params>): Field<DirectOrder> => ({
  key: 'contact',
  kind: 'block',
  draw: ({ shared, chosen, contact, phone, remark }) => (
    <Facts
      rows={[
        [shared ? '统仓地址' : '收货地址', chosen.address?.name],
        ['分销商', customerName],
        ['分销商地址', address],
        ['联系人', contact],
        ['联系方式', phone],
        ['客户采购单号', remark],
      ]}
    />
  ),
});

const validity: Field<DirectOrder> = {
  label: '有效截止日期',
  key: 'maxDate',
  kind: 'pick',
  text: ({ maxDate }) => maxDate,
  // The maker sets this date. The calendar only shows it.
  pick: async ({ maxDate }) => {
    await pickDate({ title: '有效截止日期', value: maxDate, min: dayjs() });
  },
};

const paymentFields = ({ balance }: DirectOrder): Field<DirectOrder>[] => [
  {
    label: `账号余额¥${money(balance.balanceAccount)}`,
    key: 'fromAccount',
    kind: 'switch',
    note: `待审核订单金额¥${money(balance.waitMoney)}`,
  },
  {
    label: '预计使用返利金额¥ 0.00',
    key: 'useRebate',
    kind: 'switch',
    note: '实际使用返利金额以最终发票金额为准',
  },
];

const checks: Check<DirectOrder>[] = [
  lacksChoice('billTo', '请选择开票户头'),
  lacksChoice('address', '请选择收货地址'),
  ...when(({ shared }: DirectOrder) => shared, lacksChoice('office', '请选择办事处')),
];

function sendDirect(order: DirectOrder, { kdvAddressId }: Partial<Params>) {
  const { lines, maxDate, orgAndGroup } = order;
  const versions = lines.map(({ policy }) => policy?.id).join(',');
  return sendWithoutCart(order, {
    orderType: 'ZG',
    payType: '',
    openId: settings.wechatBuyer,
    orgAndGroup,
    products: lines.map(({ productId }) => productId).join(','),
    productNumbers: lines.map(({ quantity }) => quantity).join(','),
    versions: lines.some(({ policy }) => policy) ? versions : '',
    address4: kdvAddressId,
    endDate: maxDate,
    maxEndDate: maxDate,
  });
}

/** Orders what a distributor has requested from the maker. The goods go directly to the distributor. */
export default function DirectBuyConfirm() {
  const params = useParams<Params>();
  return (
    <OrderForm<DirectOrder>
      title="确认订单"
      load={() => loadDirect(params)}
      choices={[
        { kind: 'billTo', title: '开票户头' },
        { kind: 'office', title: '办事处', when: ({ shared }) => shared },
      ]}
      receiver={[receiver(params)]}
      fields={[validity]}
      remark={false}
      line={({ productId, billed }) => ({
        picture: { productId },
        notes: [billed.priceGroupName],
      })}
      belowLine={(line, change) =>
        line.policies.length > 0 && (
          <PolicyStrip
            line={{ ...line.billed, ...line }}
            policies={line.policies}
            onChange={(policy, index) => change(withPolicy(line, policy, index))}
          />
        )
      }
      loadCurrent={order => reloadDirectLines(order, params)}
      checks={checks}
      submitLabel={({ fromAccount }) => (fromAccount ? '提交订单' : '支付')}
      approval="payPassword"
      passwordTexts={{
        title: '请输入账号密码',
        confirm: '确认提交',
        empty: '请输入密码!',
        invalid: '密码不正确!',
      }}
      send={order => sendDirect(order, params)}
      list={fromMaker.list}
      back={resultPageToList}
    >
      {(order, change) => (
        <FormCard
          title="账户可用余额"
          hint={<Price value={order.balance.canUseMoney} size={18} />}
          fields={paymentFields(order)}
          values={order}
          set={change}
        />
      )}
    </OrderForm>
  );
}
