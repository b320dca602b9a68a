import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { MainApiClient as api, options, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { ServiceOrder } from '../../api/records/service';
import {
  choice,
  dateRange,
  ListScreen,
  MainButton,
  openServiceReport,
  Page,
  type Service,
  Tabs,
  text,
  useParams,
} from '../../ComponentLibrary';
import { WorkOrderCard } from './orders/WorkOrderCard';
import { loadReportStores } from './report/load';

const tabs = {
  term: 'installRepairType',
  options: [
    { key: 1, name: '安装单' },
    { key: 2, name: '维修单' },
  ],
};

/** The back end returns the name of a status as its key, and the code as its name. */
async function loadStatuses() {
  const statuses = await options(api.reportInstallRepair_queryStatusnd_POST);
  return statuses.map(({ key, name }) => ({ key: name, name: `${key}` }));
}

const bar = [
  choice('所属门店', 'kdvCode', loadReportStores),
  choice('工单状态', 'reportStatus', loadStatuses),
];

const drawer = [
  text('服务工单号', 'reportCode', { placeholder: '请输入服务工单号' }),
  text('用户姓名', 'userName', { placeholder: '请输入用户姓名' }),
  text('用户手机号', 'userPhone', { placeholder: '请输入用户手机号' }),
  dateRange('预约日期', 'reportDate', undefined, {
    optional: true,
    toTerms: ({ start, end }: { start?: Dayjs; end?: Dayjs } = {}) => ({
      reportDate: `${start?.format('YYYY-MM-DD') ?? '1997-01-01'}_${end?.format('YYYY-MM-DD') ?? '3000-01-01'}`,
    }),
  }),
  text('工程编码', 'projectCode', {
    placeholder: '请输入工程编码',
    when: ({ installRepairType }) => installRepairType === 1,
  }),
];

export interface Params {
  /** 1: installations, 2: repairs. */
  installRepairType: Id;
}

/** Installation and repair requests of the dealer's stores, with their status. */
export default function ServiceWorkOrderList() {
  const { installRepairType } = useParams<Params>();
  const [type, setType] = useState<Service>(Number(installRepairType) === 2 ? 2 : 1);
  const isInstallation = type === 1;
  return (
    <Page title="服务工单">
      <Tabs of={tabs} value={type} onChange={newTerms => setType(newTerms[tabs.term] as Service)} />
      <ListScreen<ServiceOrder>
        terms={{ installRepairType: type }}
        bar={bar}
        drawer={drawer}
        sendsEmpty
        load={(terms, pageNo) =>
          pages(api.fast_reportInstallRepair_epReportInstallRepair_pagend_POST, {
            reportDate: '',
            ...terms,
            ...(!isInstallation && { projectCode: '' }),
            pageNo,
            pageSize: 10,
          })
        }
        row={order => <WorkOrderCard order={order} isInstallation={isInstallation} />}
        reloadOn="focus"
        empty="暂无数据"
        emptyText="暂无内容哦~"
      />
      <MainButton
        label={isInstallation ? '报装' : '报修'}
        onPress={() =>
          openServiceReport({ type: '1', productArr: [{ installRepairType: type, num: 1 }] })
        }
      />
    </Page>
  );
}
