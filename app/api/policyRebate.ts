import { rebatePolicy } from '../core/request/policies';
import { endpoints, json } from './endpoints';
import type { PolicyReward } from './records/rebates';

/** The rewards that dealers get from the policy platform. The odd spellings are its own. */
export const policyRebateEndpoints = endpoints('kdvhost', rebatePolicy, {
  trvd_policyRebatend_POST: json(
    '/trvd/policyRebate.nd',
    'serviceCode pageSize pageNum isNewRequest companyCode merchantMdmCode monthDate productCode contractNumber settlementNumber settlementType',
  ).gives<PolicyReward[]>(),
});
