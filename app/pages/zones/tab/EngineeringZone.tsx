import { MainApiClient as api, pages } from '../../../api';
import type { BuildingSite } from '../../../api/records/zones';
import {
  Card,
  choice,
  Facts,
  ListScreen,
  NavigationService,
  spanOf,
  text,
} from '../../../ComponentLibrary';
import { orderParams } from '../sites';

const states = choice(
  '订单类型',
  'status',
  { 0: '未开始', 1: '进行中', 2: '已结束' },
  { required: true, initial: () => [{ key: '1', name: '进行中' }] },
);

/** List of building sites for which the dealer can order. */
export const EngineeringZone = ({ projectApplyCode = '' }: { projectApplyCode?: string }) => (
  <ListScreen<BuildingSite>
    bar={[states]}
    drawer={[
      states,
      text('项目编码', 'projectApplyCode', {
        placeholder: '请输入项目编码',
        initial: () => projectApplyCode,
      }),
      text('项目名称', 'projectName', { placeholder: '请输入项目名称' }),
    ]}
    load={(terms, pageNo) =>
      pages(
        api.engineering_getEngineerOrdernd_GET,
        { projectName: '', ...terms, _loading: true, pageNo },
        { list: 'engineeringOrders', total: 'totalRows' },
      )
    }
    row={site => (
      <Card
        title={site.projectCode}
        onPress={() => NavigationService.navigate('EngineeringOrder', orderParams(site))}
      >
        <Facts
          small
          rows={[
            ['供应商：', site.orgId_name],
            ['招标单位：', site.contractOrg_name],
            ['联系人：', site.customerContact],
            ['联系电话：', site.customerTel],
            ['经办人：', site.agent],
            ['工作地址：', site.customerAddr],
            ['有效期：', spanOf(site.beginDate, site.endDate, ' 至 ')],
          ]}
        />
      </Card>
    )}
    reloadOn="focus"
    empty="空白页搜索"
  />
);
