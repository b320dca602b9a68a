import { mainPolicy } from '../../core/request/policies';
import { endpoints, form, get, json } from '../endpoints';
import type { AccountRights, StoreKeeper, SubAccount } from '../records/accounts';
import type { Id, ListedRegion } from '../records/common';
import type { ApprovalStep } from '../records/stores';

/** The odd spellings are the back end's own. */
export const accountsEndpoints = endpoints('kdvhost', mainPolicy, {
  custbasePermission_getCustBaseRoleDataByCustIdnd_POST: json(
    '/custbasePermission/getCustBaseRoleDataByCustId.nd',
    'queryPage custId custAccountId',
  ).gives<Pick<AccountRights, 'roleList' | 'shopCkList'> | undefined>('data'),
  custbasePermission_getCustBasePermissionDataByCustIdnd_POST: json(
    '/custbasePermission/getCustBasePermissionDataByCustId.nd',
    'custAccountId custId queryPage',
  ).gives<AccountRights | undefined>('data'),
  custbasePermission_saveCustBasePermissionListnd_POST: json(
    '/custbasePermission/saveCustBasePermissionList.nd',
    'businessFlag custAccountId dealIds matklIds noticeIds roleIds workIds email operateType phone shopIds wareHouseIds userName custId isNewRequest',
  ).gives<string>('msg'),

  customer_getDistrictnd_POST: form('/customer/getDistrict.nd', 'cityCode* loginType*'),
  customer_getTownnd_POST: form('/customer/getTown.nd', 'town districtCode'),
  customer_getCitynd_POST: form('/customer/getCity.nd', 'proviceCode* loginType*'),
  customer_getMatklAndShopDatand_GET: get('/customer/getMatklAndShopData.nd').gives<
    { id: Id; matklName: string }[] | undefined
  >('data.baseMatklList'),
  customer_findFollowPeoplend_GET: get('/customer/findFollowPeople.nd', 'custCode isNewRequest'),
  customer_isPasswordnd_POST: form(
    '/customer/isPassword.nd',
    'rowpassword* loginType* isNewRequest',
  ).gives<boolean | string | { msg?: string } | undefined>(''),
  customer_customerAccountnd_GET: get(
    '/customer/customerAccount.nd',
    'loginType* businessFlag cust',
  ).gives<StoreKeeper[]>('custAccountList'),
  customer_getCustInfoByParentMdmCodend_POST: form(
    '/customer/getCustInfoByParentMdmCode.nd',
    'mdmCode*',
  ),
  customer_updateStatusnd_POST: form(
    '/customer/updateStatus.nd',
    'id* status* loginType*',
  ).gives<string>(''),
  customer_editEnterpriseUsernd_POST: form('/customer/editEnterpriseUser.nd').gives<string>(''),
  customer_editEnterpriseUsernd_1596509862779_POST: form(
    '/customer/editEnterpriseUser.nd_1596509862779',
    'name phone email custAccountId zt systemId_0 maktls_0 systemId_1 maktls_1 systemId_2 maktls_2 systemId_3 maktls_3 password npassword loginType rowpassword account',
  ),
  customer_resetPasswordnd_POST: form('/customer/resetPassword.nd', 'id* loginType*').gives<string>(
    '',
  ),
  customer_getReginnd_GET: get('/customer/getRegin.nd', 'pCode*').gives<ListedRegion[] | undefined>(
    'list',
  ),
  customer_checknd_POST: json('/customer/check.nd', 'month yysCode loginType'),
  customer_addUsernd_POST: form(
    '/customer/addUser.nd',
    'custAccountId name phone email businessFlag workIds matklIds roleIds wareIds shopIds dealIds noticeIds account',
  ).gives<string>(),
  customer_getAccountnd_GET: get('/customer/getAccount.nd').gives<{ account?: string }>(''),
  customer_queryShareFlagnd_GET: get('/customer/queryShareFlag.nd', 'orgId matklId loginType'),
  customer_getCustomerMarketModelnd_GET: get(
    '/customer/getCustomerMarketModel.nd',
    'custMdmCode matklCode orgId isNewRequest',
  ).gives<unknown>('data'),

  fast_user_accountList_pagend_GET: get(
    '/fast/user/accountList/page.nd',
    'pageNo pageSize custId orderBy',
  ).gives<SubAccount[]>(),

  flow_queryProcessRoutend_POST: json(
    '/flow/queryProcessRoute.nd',
    'processInstID processDefName condition',
  ).gives<ApprovalStep[] | undefined>(),
  flow_queryOptMsgsByProcessInstIDnd_POST: json(
    '/flow/queryOptMsgsByProcessInstID.nd',
    'processInstID pageCond',
  ).gives<{ content?: string }[] | undefined>(),

  account_sendMsgnd_POST: form('/account/sendMsg.nd', 'type'),
  account_checkMsgnd_POST: form('/account/checkMsg.nd', 'type code'),
  account_applyCancelAccountNewnd_POST: form('/account/applyCancelAccountNew.nd', 'code reason'),
  account_cancelAccountnd_POST: form('/account/cancelAccount.nd', 'taskId type').gives<{
    code?: Id;
  }>(''),
  account_selfCancelAccountnd_POST: form('/account/selfCancelAccount.nd'),
});
