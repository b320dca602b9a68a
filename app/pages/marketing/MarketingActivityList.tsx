import { View } from 'react-native';
import { MainApiClient as api, options, pages } from '../../api';
import type { Promotion } from '../../api/records/promotions';
import {
  Actions,
  Card,
  choice,
  dateRange,
  Facts,
  GoodsLines,
  ListScreen,
  NavigationService,
  palette,
  AtomicStyles as s,
  spanOf,
  Tag,
  Text,
  text,
} from '../../ComponentLibrary';
import { packagesOf, packageTypes } from './promotion';

const status = choice('活动状态', 'status', [
  { key: '0', name: '草稿' },
  { key: '1', name: '已发布' },
  { key: '2', name: '已取消' },
]);

const Heading = ({ promotion }: { promotion: Promotion }) => (
  <View style={[s.udr, s.uac, { gap: 6 }]}>
    <Tag
      filled
      text={promotion.discountTypeName}
      colour={`${promotion.discountTypeId}` === packageTypes.combination ? '#7B61FF' : '#F53F3F'}
    />
    <Text style={[s.uf1, s.fSize(14), s.lh(20), s.color(palette.ink)]}>
      {promotion.activityName}
    </Text>
  </View>
);

const PromotionCard = ({ promotion }: { promotion: Promotion }) => (
  <Card title={promotion.activityCode} right={promotion.statusDesc}>
    <Heading promotion={promotion} />
    <Facts small rows={[['活动时间：', spanOf(promotion.startDate, promotion.endDate)]]} />
    {packagesOf(promotion).map(({ code, goods }) => (
      <View key={code}>
        {!!code && <Facts small rows={[['组合编码：', code]]} />}
        <GoodsLines goods={goods} />
      </View>
    ))}
    <Actions
      row={promotion}
      of={[
        {
          label: '查看详情',
          run: ({ id }) => NavigationService.navigate('MarketingDetail', { id }),
        },
      ]}
    />
  </Card>
);

/** Promotions for distributors, with their prices and dates. */
export default function MarketingActivityList() {
  return (
    <ListScreen<Promotion>
      title="营销活动查询"
      bar={[status]}
      drawer={[
        text('活动编码', 'activityCode'),
        text('活动名称', 'activityName'),
        choice('促销方式', 'discountTypeId', () =>
          options(api.b2bMarketActivity_getPromotionMethodsnd_POST),
        ),
        dateRange('活动时间', 'startDate', 'endDate'),
      ]}
      load={(terms, pageNo) =>
        pages(api.b2bMarketActivity_getActivityListnd_POST, { ...terms, pageNo, pageSize: 10 })
      }
      row={promotion => <PromotionCard promotion={promotion} />}
      empty="当前暂无活动"
    />
  );
}
