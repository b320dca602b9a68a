import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../../api';
import type { GoodsPackage } from '../../../api/records/zones';
import {
  Card,
  choice,
  Facts,
  ListScreen,
  NavigationService,
  Price,
  palette,
  AtomicStyles as s,
  spanOf,
  Tag,
  Text,
  text,
} from '../../../ComponentLibrary';

const statusFilter = choice(
  '订单类型',
  'status',
  { init: '未开始', begin: '进行中', end: '已结束' },
  { required: true, initial: () => [{ key: 'begin', name: '进行中' }] },
);

const order = (offer: GoodsPackage) =>
  NavigationService.navigate('SpecialOrders', {
    shopSelected: JSON.stringify([offer]),
    type: 'taogou',
  });

function Row({ offer }: { offer: GoodsPackage }) {
  const { statusName = '', packageName, packageProduct, productNum, amount, total = 0 } = offer;
  const isOver = !['init', 'begin'].includes(statusName);
  return (
    <Card
      title={packageName}
      right={<Price value={amount} colour={isOver ? palette.muted : undefined} />}
      onPress={statusName === 'begin' ? () => order(offer) : undefined}
      style={isOver && s.opacity(0.6)}
    >
      <View style={s.udr}>
        <Tag text={offer.fwOrgName} colour={isOver ? palette.muted : undefined} />
      </View>
      <Text style={[s.mt(6), s.fSize(13), s.lh(18), s.color(palette.body)]}>
        {packageProduct}，{productNum}个产品
      </Text>
      <Facts
        small
        rows={[
          ['套购编码：', offer.packageCode],
          ['已购买：', `${total}`],
          ['有效日期：', spanOf(offer.startDate, offer.endDate, '至')],
        ]}
      />
    </Card>
  );
}

/** List of packages: products that the maker only sells together. */
export const ArbitrageZone = ({ packageCode = '' }: { packageCode?: string }) => (
  <ListScreen<GoodsPackage>
    bar={[statusFilter]}
    drawer={[
      statusFilter,
      text('项目编码', 'packageCode', {
        placeholder: '请输入项目编码',
        initial: () => packageCode,
      }),
      text('项目名称', 'packageName', { placeholder: '请输入项目名称' }),
    ]}
    load={(terms, page) =>
      pages(
        api.packageActivity_queryActivityListnd_GET,
        { packageName: '', ...terms, _loading: true, page },
        { totalPage: 'totalPages' },
      )
    }
    row={offer => <Row offer={offer} />}
    reloadOn="focus"
    empty="空白页搜索"
  />
);
