import { MainApiClient as api, pages } from '../../../api';
import type { Id } from '../../../api/records/common';
import { Card, Facts, ListScreen, palette } from '../../../ComponentLibrary';

/** Installations and repairs in the customer's home. */
export const Services = ({ userId }: { userId: Id }) => (
  <ListScreen
    load={() =>
      pages(api.fast_potential_shopPotentialAfterSales_pagend_GET, { userId }, { unpaged: true })
    }
    row={({ spartName, serviceTypeName, statusName, product, serviceTimeStr }) => (
      <Card title={spartName} right={statusName} rightColour={palette.body}>
        <Facts
          small
          rows={[
            ['服务类型：', serviceTypeName, { when: serviceTypeName }],
            ['产品：', product],
            ['服务时间：', serviceTimeStr],
          ]}
        />
      </Card>
    )}
    reloadOn="focus"
    empty="暂无数据"
  />
);
