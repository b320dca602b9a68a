import { mainPolicy } from '../../core/request/policies';
import { endpoints, form, get, json } from '../endpoints';
import type { Id } from '../records/common';
import type { NoticePhones } from '../records/messages';
import type {
  Contact,
  CustomerCounts,
  CustomerHome,
  CustomerLabel,
  CustomerPurchase,
  CustomerService,
  CustomerSource,
  IntendedCategory,
  Opportunity,
  PersonSaved,
  PotentialUser,
} from '../records/potentialUsers';

/** The odd spellings are the back end's own. */
export const potentialUsersEndpoints = endpoints('kdvhost', mainPolicy, {
  fast_userReport_shopPotentialCustNumnd_GET: get(
    '/fast/userReport/shopPotentialCustNum.nd',
    'inCreatedDate',
  ).gives<CustomerCounts[] | undefined>('list'),
  fast_userReport_potentialSpartnd_GET: get('/fast/userReport/potentialSpart.nd').gives<
    IntendedCategory[] | undefined
  >('list'),
  fast_userReport_custAccountIdDictnd_GET: get('/fast/userReport/custAccountIdDict.nd'),
  fast_userReport_custAccountDictnd_GET: get('/fast/userReport/custAccountDict.nd'),
  fast_potential_shopPotentialUser_pagend_GET: get(
    '/fast/potential/shopPotentialUser/page.nd',
    'pageSize* pageNo* orderBy userName phone community label shopInfoId followPeople spartId buyPowerId userTypeId inCreatedDate specialActivityName taskName',
  ).gives<PotentialUser[]>(),
  fast_potential_shopPotentialUser_pagend_POST: form(
    '/fast/potential/shopPotentialUser/page.nd',
    'phone shopInfoId',
  ).gives<PotentialUser[]>('list'),
  fast_potential_shopPotentialHourse_pagend_GET: get(
    '/fast/potential/shopPotentialHourse/page.nd',
    'userId id',
  ).gives<CustomerHome[] | undefined>('list'),
  fast_potential_shopPotentialProduct_pagend_GET: get(
    '/fast/potential/shopPotentialProduct/page.nd',
    'userId id',
  ).gives<Opportunity[] | undefined>('list'),
  fast_potential_shopPotentialProductList_pagend_GET: get(
    '/fast/potential/shopPotentialProductList/page.nd',
    'userId id pageSize pageNo orderBy status spartId shopId planBuyTime budgetLower lastFollowUpTime followPeopleAccount',
  ).gives<Opportunity[] | undefined>('list'),
  fast_potential_shopPotentialVisit_pagend_POST: form(
    '/fast/potential/shopPotentialVisit/page.nd',
    'shopPotentialId shopPotentialBuyId pageSize',
  ).gives<Contact[] | undefined>('list'),
  fast_potential_shopPotentialBuyRecord_pagend_GET: get(
    '/fast/potential/shopPotentialBuyRecord/page.nd',
    'userId*',
  ).gives<CustomerPurchase[]>(),
  fast_potential_shopPotentialAfterSales_pagend_GET: get(
    '/fast/potential/shopPotentialAfterSales/page.nd',
    'userId*',
  ).gives<CustomerService[]>(),

  shopPotentialPhone_sendPhonend_POST: json(
    '/shopPotentialPhone/sendPhone.nd',
    'poolKey custPhone userPhone accessKeyId accessKeySecret userId custInfoId',
  ),

  shopPotentialUser_saveShopPotentialUsernd_POST: json(
    '/shopPotentialUser/saveShopPotentialUser.nd',
    'shopInfoId* custInfoId* userName phone* wechat gender provinceCode cityCode districtCode townCode address headImg sourceId remark labelList userType compassHouseTaskId specialActivityInfoId productList',
  ).gives<PersonSaved>(''),
  shopPotentialUser_updateShopPotentialUsernd_POST: json(
    '/shopPotentialUser/updateShopPotentialUser.nd',
    'shopInfoId custInfoId userName phone wechat gender provinceCode cityCode districtCode townCode address headImg sourceId remark labelList userType productList id followPeople',
  ).gives<PersonSaved>(''),
  shopPotentialUser_getUsernd_POST: form('/shopPotentialUser/getUser.nd', 'userId*').gives<
    PotentialUser | undefined
  >(),

  shopPotentialUserLabel_getUserLabelnd_POST: form(
    '/shopPotentialUserLabel/getUserLabel.nd',
    'labelId* userId*',
  ),

  shopPotentialLabel_findListnd_POST: form('/shopPotentialLabel/findList.nd', 'custInfoId*').gives<
    CustomerLabel[]
  >(),
  shopPotentialLabel_saveInfond_POST: json(
    '/shopPotentialLabel/saveInfo.nd',
    'custInfoId type label remark',
  ).gives<Id>(),
  shopPotentialLabel_getInfond_POST: form('/shopPotentialLabel/getInfo.nd', 'labelId*'),

  shopPotentialSource_findListnd_POST: form(
    '/shopPotentialSource/findList.nd',
    'custInfoId*',
  ).gives<CustomerSource[] | undefined>(),
  shopPotentialSource_saveInfond_POST: json(
    '/shopPotentialSource/saveInfo.nd',
    'custInfoId type source remark',
  ).gives<Id>(),
  shopPotentialSource_updateInfond_POST: json(
    '/shopPotentialSource/updateInfo.nd',
    'custInfoId type source remark id',
  ),
  shopPotentialSource_getInfond_POST: form('/shopPotentialSource/getInfo.nd', 'sourceId*'),

  shopPotentialUserDetail_savend_POST: json(
    '/shopPotentialUserDetail/save.nd',
    'townCode community address userId hourseTypeName hourseProductDtoList',
  ),
  shopPotentialUserDetail_updatend_POST: json(
    '/shopPotentialUserDetail/update.nd',
    'townCode community address userId hourseTypeName hourseProductDtoList id',
  ),
  shopPotentialUserDetail_deletend_POST: json('/shopPotentialUserDetail/delete.nd', 'id'),

  shopPotentialProduct_savend_POST: json(
    '/shopPotentialProduct/save.nd',
    'townCode planBuyTimeStr address userId spartName detailList',
  ),
  shopPotentialProduct_updatend_POST: json(
    '/shopPotentialProduct/update.nd',
    'townCode planBuyTimeStr address userId spartName detailList id',
  ),
  shopPotentialProduct_deletend_POST: json('/shopPotentialProduct/delete.nd', 'id'),

  shopPotentialVisit_saveToPhonend_POST: json('/shopPotentialVisit/saveToPhone.nd', 'list'),
  shopPotentialVisit_savend_POST: json(
    '/shopPotentialVisit/save.nd',
    'shopPotentialUserId visitType visitDate visitResult shopPotentialId shopPotentialBuyId visitWayName',
  ),
  shopPotentialVisit_updatend_POST: json(
    '/shopPotentialVisit/update.nd',
    'id visitWayId VisitDate VisitResult finish visitWayNameNew visitResultNew visitDateNew finishVisitWayName finishVisitResult shopPotentialUserId shopPotential userLables user visitWayName visitResult pictureId visitType',
  ),
  shopPotentialVisit_deletend_POST: json('/shopPotentialVisit/delete.nd', 'id'),

  crmShopPotentialUser_findPhonend_POST: json(
    '/crmShopPotentialUser/findPhone.nd',
    'custId account orderCode custPhone',
  ).gives<NoticePhones | undefined>(),

  shopShortMessage_sendMessagend_POST: json('/shopShortMessage/sendMessage.nd', 'list').gives<
    string | undefined
  >('msg'),
});
