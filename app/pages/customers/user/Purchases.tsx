import { MainApiClient as api, pages } from '../../../api';
import type { CustomerPurchase, PotentialUser } from '../../../api/records/potentialUsers';
import {
  type Action,
  Actions,
  boughtProduct,
  Card,
  Facts,
  ListScreen,
  NavigationService,
  openServiceReport,
  palette,
  Tag,
} from '../../../ComponentLibrary';
import { serviceParams } from '../serviceParams';

const isOwn = ({ selfOrder }: CustomerPurchase) => selfOrder === 'Y';

function report(user: PotentialUser, purchase: CustomerPurchase) {
  const { id: buyId, userId, product: model, spartName: spart, colour, buyTimeStr } = purchase;
  const { installFlag, repairFlag } = purchase;
  const product = { model, spart, colour, buyId, installFlag, repairFlag };
  openServiceReport({
    type: '3',
    userId,
    ...serviceParams(user),
    productArr: [boughtProduct(product, buyTimeStr)],
  });
}

const actionsFor = (user: PotentialUser): Action<CustomerPurchase>[] => [
  {
    label: '报装报修',
    when: purchase => !isOwn(purchase) || [purchase.installFlag, purchase.repairFlag].includes('Y'),
    run: purchase => report(user, purchase),
  },
  {
    label: '写回访',
    main: true,
    run: ({ id }) => NavigationService.navigate('VisitDetail', { userId: user.id, id }),
  },
];

/** The customer's purchases, from this dealer or elsewhere. */
export const Purchases = ({ user }: { user: PotentialUser }) => (
  <ListScreen
    load={() =>
      pages(
        api.fast_potential_shopPotentialBuyRecord_pagend_GET,
        { userId: user.id },
        { unpaged: true },
      )
    }
    row={purchase => (
      <Card
        title={purchase.spartName}
        right={
          isOwn(purchase) ? (
            <Tag text="本店订单" />
          ) : (
            <Tag text="其他渠道订单" colour={palette.muted} />
          )
        }
      >
        <Facts
          small
          rows={[
            ['产品：', purchase.product],
            ['价格：', `${purchase.price ?? '--'}元`, { when: isOwn(purchase) }],
            ['数量：', purchase.productNum, { when: isOwn(purchase) }],
            ['成交时间：', purchase.buyTimeStr],
            ['收货人：', purchase.receiver, { when: isOwn(purchase) }],
            ['收货地址：', purchase.addressFull, { when: isOwn(purchase) }],
          ]}
        />
        <Actions of={actionsFor(user)} row={purchase} />
      </Card>
    )}
    reloadOn="focus"
    empty="暂无数据"
  />
);
