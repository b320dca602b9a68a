import { MainApiClient as api, dms, options, pages } from '../../api';
import type { Participation } from '../../api/records/activities';
import { choice, Gate, ListScreen } from '../../ComponentLibrary';
import {
  claimDateCriterion,
  groupCriterion,
  modelCriterion,
  nameCriterion,
  supplierCriterion,
  validityCriterion,
} from './participation/criteria';
import { ParticipationCard } from './participation/ParticipationCard';

const distributors = choice('商家名称', 'custName', () =>
  options(
    dms(
      'findNormalSalesOrderCustomer',
      { page: { pageSize: 999, pageNo: 1 }, filterStr: '' },
      { as: 'dealer' },
    ),
    { key: 'customerCode', name: 'legalPerson' },
  ),
);

/** The claims of an agent's distributors. */
export default function FxSubscriptionList() {
  return (
    <Gate title="分销的认购" roleOnly>
      <ListScreen<Participation>
        title="分销的认购"
        drawer={[
          supplierCriterion,
          distributors,
          groupCriterion,
          nameCriterion('活动名称'),
          modelCriterion,
          claimDateCriterion,
          validityCriterion,
        ]}
        load={(terms, pageNo) =>
          pages(api.marketActivity_queryResultListnd_GET, {
            orgId: '',
            ...terms,
            type: 'FX',
            _loading: true,
            pageNo,
            pageSize: 10,
          })
        }
        row={record => <ParticipationCard record={record} asAgent />}
        empty="空白页订单"
      />
    </Gate>
  );
}
