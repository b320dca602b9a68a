import dayjs from 'dayjs';
import { dict } from '../../api';
import type { ZoneGoods } from '../../api/records/orderForms';
import { AccountCard } from '../../business/order/AccountCard';
import {
  lacksChoice,
  lacksContact,
  lacksPhone,
  lacksStores,
  toUser,
  when,
} from '../../business/order/checks';
import { makerChoices, rebateField } from '../../business/order/maker';
import { goodsTotals } from '../../business/order/order';
import type { LineLook } from '../../business/order/spec';
import { outdatedRegion } from '../../business/order/tags';
import {
  Button,
  badgesOf,
  Card,
  type Check,
  Facts,
  NavigationService,
  OrderForm,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { distributorChoices, lacksDistributor, lacksUserAddress } from './distributor';
import { resultPage, withoutCart } from './orderWithoutCart';
import { serviceField } from './services';
import { loadSpecial, reloadSpecialLines } from './special/load';
import { type Params, type SpecialLine, type SpecialOrder, specialLines } from './special/order';
import { zones } from './special/zones';

const checks: Check<SpecialOrder>[] = [
  lacksChoice('address', '请选择收货地址'),
  [({ isGone }) => isGone, '存在已下架的货物'],
  [({ lines }) => !goodsTotals(lines).quantity, '选购的商品数量不能为0'],
  [
    ({ balance, lines }) => Number(balance.canUseMoney) < goodsTotals(lines).amount,
    '账户可用余额不足',
  ],
  ...lacksDistributor,
  lacksContact,
  lacksPhone,
  [({ endDate }) => !endDate, '请选择截止日期'],
  ...lacksUserAddress,
  lacksStores,
  ...when(
    (order: SpecialOrder) => toUser(order) && order.project,
    lacksChoice('store', '请选择销量所属门店'),
  ),
];

const look = ({ productId, goods }: SpecialLine): LineLook => ({
  picture: { productId },
  badges: badgesOf(goods.productLabel, ['免运费']),
  listPrice: goods.standardPrice,
});

type Change = (changes: Partial<SpecialOrder>) => void;

/** The quantities are selected on another page, which reports every change immediately. */
function chooseGoods(type: Params['type'], order: SpecialOrder, change: Change) {
  const { goods, volumes, sets, balance } = order;
  const inSets = type === 'taogou';
  if (inSets && !goods.length) throw new ShownError('该套购暂无数据');
  NavigationService.navigate('OrderGoodsList', {
    type,
    shopSelected: JSON.stringify(goods),
    ...(inSets ? { totalCount: sets } : { rebatePrice: balance.rebate ?? 0 }),
    loadVolumeList: volumes.map(loadVolume => ({ loadVolume })),
    handleShopSelected(text: string, _amount: number, count: number) {
      const selection = {
        goods: JSON.parse(text) as ZoneGoods[],
        volumes,
        sets: inSets ? count : 0,
      };
      change({ ...selection, lines: specialLines({ ...selection, project: order.project }) });
    },
  });
}

/** Orders products that were selected in one of the purchase tab's zones. */
export default function SpecialOrders() {
  const params = useParams<Params>();
  const { type = 'tehui' } = params;
  const { title, send, stores } = zones[type];
  return (
    <OrderForm<SpecialOrder>
      {...withoutCart}
      title={title}
      header={({ about, project }) =>
        about.length > 0 && (
          <Card>
            <Facts rows={about} foldAfter={project && 3} restName="" />
          </Card>
        )
      }
      load={() => loadSpecial(params)}
      choices={[
        ...makerChoices.map(choice => ({
          ...choice,
          refuse: outdatedRegion,
          ...(choice.kind === 'store' && { loadOptions: stores }),
          ...(choice.kind === 'address' && {
            title: ({ shared }: SpecialOrder) => (shared ? '统仓地址' : '收货地址'),
          }),
        })),
        ...distributorChoices<SpecialOrder>(),
      ]}
      goodsLink={(order, change) => (
        <Button
          onPress={() => chooseGoods(type, order, change)}
          style={[{ marginLeft: 'auto' }, s.pl(16), s.ptb(10), s.mtb(-10)]}
        >
          <Text style={[s.fSize(13), s.color(palette.accent)]}>
            {type === 'taogou' ? '选择套数' : '修改数量'}
          </Text>
        </Button>
      )}
      fields={[
        serviceField,
        {
          label: '销售类型',
          key: 'salesType',
          kind: 'choice',
          shown: order => toUser(order) && order.project,
          options: () => dict('projectSalesTypes'),
        },
        {
          label: '截止日期',
          key: 'endDate',
          kind: 'date',
          min: dayjs(),
          max: ({ latest }) => latest,
        },
        { label: '期望送货日期', key: 'day', kind: 'date', min: dayjs() },
        ...(type === 'tehui' ? [] : [rebateField]),
      ]}
      line={look}
      loadCurrent={order => reloadSpecialLines(order, params)}
      checks={checks}
      send={send}
      back={resultPage}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
