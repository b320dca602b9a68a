/*
 * Declares read operations of the gateway by listing their fields, where `*` marks a required one;
 * a field that is new here must also be added to the list in entrance.ts, or that file doesn't
 * compile.
 */
import { operation } from '../operations';
import type { DispatchRules } from '../records/orderForms';

/** Lists to choose from, rules, and the numbers of pending documents. */
export const lookupOperations = {
  findBaseData: operation('type* orgId warehouseType userAccount'),
  getConditionOptions: operation('formCode* field*'),
  getInvStatusType: operation(),
  getTransactionType: operation(),
  getDataSource: operation(),
  getDeliveryMode: operation(),
  getDealerList: operation(),
  agencyFindAllDict: operation('userAccount'),
  findOmsOrgConfigByOrgName: operation('orgName*').gives<{ data?: DispatchRules }>(),
  findOwnerCodeByMaterialGroupCode: operation('materialGroupCode*').gives<{ data?: string }>(),
  getSuperscriptModuleCount: operation('module* userAccount').gives<{
    /**
     * Values are unknown, so callers must check each before they count with it.
     */
    data?: Record<string, unknown>;
  }>(),
};
