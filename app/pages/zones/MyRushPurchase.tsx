import { MainApiClient as api, pages } from '../../api';
import type { Participation } from '../../api/records/activities';
import { choice, Gate, ListScreen, NavigationService } from '../../ComponentLibrary';
import {
  claimDateCriterion,
  groupCriterion,
  modelCriterion,
  nameCriterion,
  supplierCriterion,
  validityCriterion,
} from './participation/criteria';
import { ParticipationCard } from './participation/ParticipationCard';
import { claimState } from './participation/records';

const state = choice('订单状态', 'statusNew', {
  0: '未转单',
  1: '已转单',
  2: '转单中',
  3: '无效',
  4: '等待支付结果',
  11: '部分转单',
});

const payTogether = (claims: Participation[]) =>
  NavigationService.navigate('ConfirmPayPage', { goodsList: claims });

/** The dealer's claims, which can be paid and ordered here. */
export default function MyRushPurchase() {
  return (
    <Gate title="认购结果" roleOnly>
      <ListScreen<Participation>
        title="认购结果"
        bar={[state]}
        drawer={[
          supplierCriterion,
          groupCriterion,
          modelCriterion,
          nameCriterion('活动名单'),
          claimDateCriterion,
          validityCriterion,
        ]}
        load={(terms, pageNo) =>
          pages(api.marketActivity_queryResultListnd_GET, {
            orgId: '',
            statusNew: '',
            type: '',
            ...terms,
            _loading: true,
            pageNo,
            pageSize: 10,
          })
        }
        row={record => <ParticipationCard record={record} />}
        batch={{
          when: record => claimState(record).payable,
          actions: [{ label: '合并支付', emptyMessage: '请选择要支付的订单', run: payTogether }],
        }}
        reloadOn="focus"
        empty="空白页订单"
      />
    </Gate>
  );
}
