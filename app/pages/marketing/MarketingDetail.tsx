import type { Id } from '../../api/records/common';
import type { PromotedProduct } from '../../api/records/promotions';
import {
  Card,
  DetailScreen,
  type Fact,
  Facts,
  joined,
  NavigationService,
  palette,
  phrase,
  SectionTitle,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { usePromotion } from './promotion';

const half = true;
const yuan = (price?: Id) => phrase`￥${price}`;

const prices = (product: PromotedProduct): Fact[] => [
  ['提货价：', yuan(product.standardPrice), { half }],
  ['开票单价：', yuan(product.billPrice), { half }],
  ['单个商家限量：', product.purchaseLimitQty, { half }],
  [
    '本次活动返利：',
    Number(product.rebateMoney) ? yuan(product.rebateMoney) : '',
    { half, fallback: '' },
  ],
  ['活动说明：', product.productSubtitle, { fallback: '' }],
];
const remark = (product: PromotedProduct): Fact => ['备注：', product.remark, { fallback: '' }];
const packages = (product: PromotedProduct): Fact[] => [
  ['组合编码：', product.packageCode, { half }],
  ['组合数量：', product.packageNum, { half }],
];

const factsByDiscountType: Record<string, (product: PromotedProduct) => Fact[]> = {
  90601: product => [...prices(product), remark(product)],
  90602: product => [...prices(product), remark(product)],
  90603: product => [...packages(product), ...prices(product), remark(product)],
  90605: product => [
    ...packages(product),
    ['分组编码：', product.productGroup, { half }],
    ['分组描述：', product.productGroupRemark, { half }],
    ...prices(product),
    ['是否默认：', isOne(product.defaultFlag) ? '是' : '否'],
    remark(product),
  ],
};

/** A promotion and its terms for each product. */
export default function MarketingDetail() {
  return (
    <DetailScreen
      title="营销活动详情"
      load={usePromotion()}
      actions={[
        {
          label: '查看参与分销商',
          main: true,
          run: ({ id }) => NavigationService.navigate('MarketingDistributor', { id }),
        },
      ]}
    >
      {promotion => (
        <>
          <Card title={promotion.activityCode} right={promotion.statusDesc}>
            <Facts
              rows={[
                ['活动名称：', promotion.activityName],
                ['促销方式：', promotion.discountTypeName],
                ['开始时间：', promotion.startDate],
                ['结束时间：', promotion.endDate],
                ['商家范围：', promotion.custTagName],
              ]}
            />
          </Card>
          <SectionTitle>产品关系</SectionTitle>
          {promotion.productDtoList?.map((product, index) => (
            <Card
              key={index}
              title={joined('/', product.productName, product.color)}
              right={phrase`x${product.qty}`}
              rightColour={palette.body}
            >
              <Facts rows={factsByDiscountType[`${product.discountTypeId}`]?.(product) ?? []} />
            </Card>
          ))}
        </>
      )}
    </DetailScreen>
  );
}
