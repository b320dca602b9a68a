import { View } from 'react-native';
import { MainApiClient as api, ask, type Option, optionsOf, pages } from '../../../api';
import type { SpecialOffer } from '../../../api/records/zones';
import { goodsTotals } from '../../../business/order/order';
import {
  Button,
  Card,
  choice,
  ListScreen,
  NavigationService,
  ProductRow,
  palette,
  phrase,
  ShownError,
  AtomicStyles as s,
  spanOf,
  Tag,
  Text,
  text,
} from '../../../ComponentLibrary';
import { AppStorage } from '../../../core/AppStorage';
import { offerRow } from '../offers';
import { PickBar } from '../PickBar';
import { useSelection } from '../useSelection';

const states = choice(
  '订单类型',
  'status',
  { 1: '未开始', 2: '进行中', 3: '已结束' },
  { required: true, initial: () => [{ key: '2', name: '进行中' }] },
);

async function loadSuppliers() {
  const answer = await ask(api.comm_queryOrgAndMatklnd_GET);
  AppStorage.setStore('screening', JSON.stringify(answer));
  return optionsOf(answer, { from: 'orgMatkl' });
}

/** The keys contain an organisation and a material group: "1101-201". */
const supplier = choice('供应商选择', 'orgId', loadSuppliers, {
  toTerms([option]: Option[] = []) {
    const [orgId = '', matkl = ''] = `${option?.key ?? ''}`.split('-');
    return { orgId, matkl };
  },
});

/** Opens the order form, which expects the selected offers as JSON. */
const openOrder = (offers: SpecialOffer[], otherParams: object) =>
  NavigationService.navigate('SpecialOrders', {
    shopSelected: JSON.stringify(offers),
    type: 'tehui',
    ...otherParams,
  });

interface RowProps {
  offer: SpecialOffer;
  picks: ReturnType<typeof useSelection<SpecialOffer>>;
}

function Row({ offer, picks }: RowProps) {
  const { statusName, count = 0, buyCount = 0, batch, startDate, endDate, modifiedDate } = offer;
  const isRunning = statusName === '进行中';
  const orderAll = () => {
    picks.clear();
    openOrder([offer], { allBillPrice: 0, useMainId: true });
  };
  return (
    <Card
      title={offer.matklName}
      right={picks.quantityOf(offer) > 0 && '已选择'}
      rightColour={palette.accent}
      style={statusName === '已结束' && s.opacity(0.6)}
    >
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Tag text={offer.fwOrgName} />
        <Tag text={batch && `批次${batch}`} />
      </View>
      <ProductRow
        {...offerRow(offer, picks, isRunning)}
        specs={[`协议数量（${count}）已下单（${buyCount}）`]}
        notes={[
          isRunning && phrase`发布时间：${modifiedDate}`,
          phrase`有效日期：${spanOf(startDate, endDate, '至')}`,
        ]}
        action={
          isRunning && (
            <Button onPress={orderAll} style={[s.h(40), s.pl(12), s.uje]}>
              <Text numberOfLines={1} style={[s.fSize(13), s.lh(18), s.color(palette.accent)]}>
                {offer.reportCode}
              </Text>
            </Button>
          )
        }
      />
    </Card>
  );
}

/** Special offers of the maker. Dealers select some of the products, or order a whole offer. */
export function PreferentialZone({ reportCode = '' }: { reportCode?: string }) {
  const picks = useSelection<SpecialOffer>();
  const { picked } = picks;
  const { amount } = goodsTotals(
    picked.map(({ row, quantity }) => ({ price: row.billPrice ?? 0, quantity })),
  );
  function order() {
    const groups = new Set(picked.map(({ row }) => row.matklId));
    if (!groups.size) throw new ShownError('请选择货物');
    if (groups.size > 1) throw new ShownError('不能选择多个供应商');
    picks.clear();
    openOrder(
      picked.map(({ row, quantity }) => ({ ...row, counts: quantity })),
      { allBillPrice: amount },
    );
  }
  return (
    <ListScreen<SpecialOffer>
      // For another offer, the list starts again with new filters.
      key={reportCode}
      bar={[states, supplier]}
      drawer={[
        states,
        text('特惠编码', 'reportCode', {
          placeholder: '请输入特惠编码',
          initial: () => reportCode,
        }),
        text('商品型号', 'productModel', { placeholder: '请输入商品型号' }),
        text('商品批次', 'batch', { placeholder: '请输入商品批次' }),
      ]}
      load={async (terms, pageNo) => {
        const page = await pages(
          api.preferential_queryByProductionnd_GET,
          { orgId: '', matkl: '', ...terms, _loading: true, pageNo },
          { list: 'preperList', total: 'totalRows' },
        );
        picks.renew(page.list);
        return page;
      }}
      onlyRows={picks.only}
      row={offer => <Row offer={offer} picks={picks} />}
      reloadOn="focus"
      empty="空白页搜索"
      footer={() => (
        <PickBar picks={picks} amount={amount} dimmed={!amount} label="去结算" onPress={order} />
      )}
    />
  );
}
