import { mainPolicy } from '../../core/request/policies';
import { endpoints, form, get, json } from '../endpoints';
import type { ShipTo } from '../records/accounts';
import type { FormParameter } from '../records/assessments';
import type { ShippingAddress } from '../records/cart';
import type { Id, RegionRow } from '../records/common';
import type { SpecialtyStore } from '../records/figures';
import type { StoredFile } from '../records/files';
import type { GridMerchant } from '../records/merchants';
import type { GoodsReceiver, MapPlace } from '../records/places';
import type { DisplayStores } from '../records/samples';

/** The odd spellings are the back end's own. */
export const lookupsEndpoints = endpoints('kdvhost', mainPolicy, {
  comm_querySalesShopInfoListnd_GET: get(
    '/comm/querySalesShopInfoList.nd',
    'exclusiveShop matklId searchStr orgId',
  ).gives<DisplayStores>(''),
  comm_querySalesShopInfoListndexclusiveShop1_GET: get(
    '/comm/querySalesShopInfoList.nd?exclusiveShop=1',
  ),
  comm_dictndpid102000_GET: get('/comm/dict.nd?pid=102000'),
  comm_dictndpid101000_GET: get('/comm/dict.nd?pid=101000'),
  comm_systemConfigFormItemnd_GET: get('/comm/systemConfigFormItem.nd', 'formCode loginType').gives<
    FormParameter[] | undefined
  >('systemConfigForm.paramList'),
  comm_fxDictnd_GET: get('/comm/fxDict.nd', 'loginType'),
  comm_fxDictKdvCodend_GET: get('/comm/fxDictKdvCode.nd'),
  comm_uploadFileNewnd_POST: form('/comm/uploadFileNew.nd', 'fileName file fileType loginType'),
  comm_queryMatklCodend_GET: get('/comm/queryMatklCode.nd', 'catalogId').gives<
    { code: string; name: string }[]
  >('list'),
  comm_sysconfignd_GET: get('/comm/sysconfig.nd', 'key* loginType'),
  comm_queryAgentOrgnd_GET: get('/comm/queryAgentOrg.nd', 'catalogId type loginType'),
  comm_aMapV5Placeextnd_GET: get('/comm/aMapV5Placeext.nd', 'searchstr region').gives<
    { count?: Id; pois?: MapPlace[] } | undefined
  >(),
  comm_methoduploadFilendfileTypebaoxiu_POST: form(
    '/comm/method=uploadFile.nd?fileType=baoxiu',
    'file1',
  ).gives<StoredFile | undefined>(''),
  comm_analysisCodend_POST: json('/comm/analysisCode.nd', 'file isNewRequest').gives<string>(),
  comm_queryOrgAndMatklnd_GET: get('/comm/queryOrgAndMatkl.nd', 'loginType').gives<
    Record<string, unknown>
  >(''),
  comm_orderStatusDictCodend_GET: get('/comm/orderStatusDictCode.nd', 'loginType pCode*'),
  comm_methoduploadFilend_POST: form('/comm/method=uploadFile.nd', 'file1 fileType').gives<
    StoredFile | undefined
  >(''),
  comm_methoduploadFilend_1681813267536_POST: form(
    '/comm/method=uploadFile.nd_1681813267536',
    'file1 fileType',
  ),
  comm_queryServiceTypeSelectnd_POST: form('/comm/queryServiceTypeSelect.nd', 'distributionFlag'),
  comm_findOrgByCustomernd_POST: form('/comm/findOrgByCustomer.nd', 'customerKdvCode*'),
  comm_methoduploadFilendfileTypeaddshop_POST: form(
    '/comm/method=uploadFile.nd?fileType=addshop',
    'file1',
  ).gives<StoredFile | undefined>(''),
  comm_dictnd_GET: get('/comm/dict.nd', 'pid type loginType'),
  comm_retailDeliveryTypend_GET: get('/comm/retailDeliveryType.nd', 'loginType type'),
  comm_regionnd_POST: json('/comm/region.nd', 'regionType id').gives<RegionRow[] | undefined>(
    'regionList',
  ),
  comm_queryMatklnd_GET: get('/comm/queryMatkl.nd', 'type orgId loginType'),
  comm_queryOrgnd_GET: get(
    '/comm/queryOrg.nd',
    'type loginType searchKeyWords materialGroupId',
  ).gives<Record<string, unknown>>(''),
  comm_findCustomerShopInfoListnd_POST: json(
    '/comm/findCustomerShopInfoList.nd',
    'orgId materialGroupId ifEngineering searchKeyWords',
  ),
  comm_selfDictnddictCodedefectiveNewList_crmStatus_GET: get(
    '/comm/selfDict.nd?dictCode=defectiveNewList_crmStatus',
    'isNewRequest',
  ),
  comm_agentDictnd_GET: get('/comm/agentDict.nd', 'orgId matkl codeFlag*'),
  comm_queryShopMatklnd_GET: get('/comm/queryShopMatkl.nd', 'shopId*'),
  comm_getDefevtiveProByMatklnd_GET: get('/comm/getDefevtiveProByMatkl.nd', 'term*').gives<
    string[] | undefined
  >('list'),
  comm_methoduploadFilendfileTypeshopactivity_POST: form(
    '/comm/method=uploadFile.nd?fileType=shopactivity',
    'file1',
  ).gives<StoredFile | undefined>(''),
  comm_queryExclusiveShopInfoListnd_GET: get(
    '/comm/queryExclusiveShopInfoList.nd',
    'isNewRequest',
  ).gives<SpecialtyStore[] | undefined>(),
  comm_methoduploadFileapifileTypeaddshop_POST: form(
    '/comm/method=uploadFile.api?fileType=addshop',
    'file1',
  ).gives<StoredFile | undefined>(''),

  address_changeDistributionAddressnd_POST: form(
    '/address/changeDistributionAddress.nd',
    'customerId orgId matklId loginType',
  ).gives<ShippingAddress[] | undefined>(''),
  address_getAddressContactsnd_GET: get('/address/getAddressContacts.nd', 'id*').gives<
    GoodsReceiver[] | undefined
  >('list'),
  address_changeDistributionAddressByCodend_POST: form(
    '/address/changeDistributionAddressByCode.nd',
    'kdvCode orgId matklId loginType',
  ).gives<{ list?: ShippingAddress[]; parentKdvCode?: string }>(''),
  address_changeCustomerAddressnd_POST: form(
    '/address/changeCustomerAddress.nd',
    'sendToId _loading loginType',
  ).gives<{ contact?: string; phone?: string }>(''),
  address_sendToAddressListnd_POST: form(
    '/address/sendToAddressList.nd',
    'loginType*',
    'page* orgId*',
  ).gives<ShipTo[]>(),
  address_checkShipTond_GET: get('/address/checkShipTo.nd', 'shipToId isNewRequest').gives<
    { isInvalidRegion?: Id } | undefined
  >('data'),

  grid_managerProgress_getMatklnd_GET: get(
    '/grid/managerProgress/getMatkl.nd',
    'categoryId isNewRequest',
  ),
  grid_managerProgress_getCategorynd_GET: get(
    '/grid/managerProgress/getCategory.nd',
    'gridId isNewRequest',
  ),
  grid_managerProgress_matklnd_POST: json(
    '/grid/managerProgress/matkl.nd',
    'queryDate gridId categoryId custSearchKey matklList newCust orderBySalesMoney orderByChangeRate isNewRequest',
  ).gives<GridMerchant[]>(),
  grid_managerProgress_totalnd_GET: get(
    '/grid/managerProgress/total.nd',
    'year month isNewRequest',
  ),
  grid_getGirdInfoListnd_GET: get('/grid/getGirdInfoList.nd', 'isNewRequest'),

  region_querynd_GET: get('/region/query.nd', 'address isNewRequest'),

  commdictnd_GET: get('/comm.dict.nd', 'pid*'),
});
