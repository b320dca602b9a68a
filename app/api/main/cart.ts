import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json } from '../endpoints';
import type { CartContent, CartGroup, CartLine, OrderSubmitted } from '../records/cart';
import type { Id } from '../records/common';
import type {
  ChargedLine,
  FeeCount,
  FeeDocumentRecord,
  FeeDocumentRow,
  LineFees,
} from '../records/fees';
import type { StoredFile } from '../records/files';
import type {
  Balance,
  DeliveryFee,
  OfferedWay,
  OrderSettlement,
  PackageOrder,
  SiteProjectOrder,
  SpecialOfferOrder,
  ZoneDetail,
} from '../records/orderForms';
import type { BuildingSite, GoodsPackage, SpecialOffer } from '../records/zones';

/** The odd spellings are the back end's own. */
export const cartEndpoints = endpoints('kdvhost', mainPolicy, {
  packageActivity_queryActivityListnd_GET: get(
    '/packageActivity/queryActivityList.nd',
    '_loading page status formCode orgIds loginType searchStr sortName sortType matklIds packageCode packageName',
  ).gives<GoodsPackage[]>(),
  packageActivity_packageDetailnd_GET: get(
    '/packageActivity/packageDetail.nd',
    'id loginType',
  ).gives<PackageOrder>(''),
  packageActivity_saveOrdernd_POST: form(
    '/packageActivity/saveOrder.nd',
    'id num trans billTo address1 contact mobile orderCode maxEndDate* endDate rebateAccount rebateValue orderRebate loginType address countyId address2 address3 district town address4 address5 address7 salesShopInfoId serviceTypeCodes officeId arrivalTimeStr provinceId countryId cityId townId customerLabel customerSource customerSex packageProductList haveDeliveryFee validTown isCountrySubsidy',
  ).gives<OrderSubmitted>(''),

  engineering_engineerOrderDetailnd_GET: get(
    '/engineering/engineerOrderDetail.nd',
    'id loginType',
  ).gives<SiteProjectOrder>(''),
  engineering_getEngineerOrdernd_GET: get(
    '/engineering/getEngineerOrder.nd',
    '_loading pageNo status projectApplyCode loginType packageCode packageName projectName searchStr',
  ).gives<BuildingSite[]>(),
  engineering_findDeliverListnd_GET: get(
    '/engineering/findDeliverList.nd',
    'orgId matklId productNum isNewRequest',
  ).gives<OfferedWay[] | undefined>(),
  engineering_saveEngineerOrdernd_POST: form(
    '/engineering/saveEngineerOrder.nd',
    'id count profit sapRebateAccount projectApplyCode transValue billToId shipToId deliveryTypeId contact contactPhone purchaseCode maxEndDate endDate orderRebate loginType countyId address address1 address2 address3 district town fxShipToAddress fxShipToId officeId salesShopInfoId serviceTypeCodes ifDistributionSales projectSalesTypeId invoiceType taxRateId invoiceTitleType invoiceTitle invoiceTax invoiceAddress invoicePhone invoiceBank invoiceBanknum invoiceReceiveAddr invoiceReceiveMail arrivalTimeStr labelList sourceId gender validTown orgMatkl',
  ).gives<OrderSubmitted>(''),
  engineering_checkIsOneProject_id_orgIdnd_GET: get(
    '/engineering/checkIsOneProject/{id}/{orgId}.nd',
  ).gives<boolean | undefined>('data'),

  preferential_queryByProductionnd_GET: get(
    '/preferential/queryByProduction.nd',
    '_loading pageNo productModel status batch reportCode orgId matkl loginType sortName matklId matkls catalogId orgIds formCode sortType batchCodes searchStr isStock',
  ).gives<SpecialOffer[]>(),
  preferential_preferOrderDetailnd_GET: get(
    '/preferential/preferOrderDetail.nd',
    'ids counts loginType mainId',
  ).gives<SpecialOfferOrder>(''),
  preferential_saveProductnd_POST: json(
    '/preferential/saveProduct.nd',
    'id plList trans billToId address1 contacts contactMobile purchaseCode maxEndDate endDate orgMatkl loginType countyId address address3 address2 district town fxShipToAddress fxShipToId address4 address7 city salesShopInfoId serviceTypeCodes officeId arrivalTimeStr rebateAccount rebateValue orderRebate potentialLabel potentialSourceId gender haveDeliveryFee validTown isCountrySubsidy',
  ).gives<OrderSubmitted>(''),
  preferential_savePreferentialnd_GET: act('/preferential/savePreferential.nd'),

  placeOrder_orderDetailnd_POST: form(
    '/placeOrder/orderDetail.nd',
    'mainId flag ids',
  ).gives<ZoneDetail>(''),
  placeOrder_findBatchListnd_GET: get('/placeOrder/findBatchList.nd'),

  orderServiceFee_sapPaynd_POST: json(
    '/orderServiceFee/sapPay.nd',
    'feeCodeList invoiceType isNewRequest',
  ),
  orderServiceFee_queryFeeItemnd_POST: json(
    '/orderServiceFee/queryFeeItem.nd',
    'feeCode isNewRequest',
  ).gives<{ main: FeeDocumentRecord; data?: ChargedLine[] }>(''),
  orderServiceFee_queryYuend_POST: json(
    '/orderServiceFee/queryYue.nd',
    'isNewRequest feeCodeList',
  ).gives<{ code?: Id; msg?: { canUseMoney?: number } }>(''),
  orderServiceFee_findMoneyBuyBeginnd_POST: json(
    '/orderServiceFee/findMoneyBuyBegin.nd',
    'townCode countyCode cityCode provinceCode warehouseInfoId shopId documentSource orderServiceFeeItemDtoList isNewRequest shopCode trans',
  ).gives<DeliveryFee>(),
  orderServiceFee_selectByCodend_GET: get(
    '/orderServiceFee/selectByCode.nd',
    'code batch isNewRequest',
  ),
  orderServiceFee_orderServiceFeeSignQtynd_GET: get(
    '/orderServiceFee/orderServiceFeeSignQty.nd',
    'itemIds',
  ).gives<FeeCount[] | undefined>('list'),
  orderServiceFee_payInfond_POST: json(
    '/orderServiceFee/payInfo.nd',
    'feeCodeList invoiceType openId isNewRequest',
  ).gives<{ code?: Id; msg?: string; data?: { qrCodeUrl?: string; errMsg?: string } }>(''),
  orderServiceFee_selectServiceFeend_POST: json(
    '/orderServiceFee/selectServiceFee.nd',
    'orderType orderItemIds isNewRequest',
  ).gives<{ code?: Id; msg?: string; data?: LineFees }>(''),
  orderServiceFee_queryUserByPhoneAndShopCodend_POST: json(
    '/orderServiceFee/queryUserByPhoneAndShopCode.nd',
    'shopCode phone isNewRequest',
  ).gives<{ code?: Id; data?: Id }>(''),

  fast_orderServiceFee_orderServiceFee_pagend_POST: form(
    '/fast/orderServiceFee/orderServiceFee/page.nd',
    'status documentType relationOrderCode feeCode createdDate isNewRequest pageNo',
  ).gives<FeeDocumentRow[]>(),

  kdv_b2brest_fxZsyhGetDeliveryMethod_POST: json(
    '/kdv/b2b-rest/fxZsyhGetDeliveryMethod',
    'orderType fxCustKdvCode dlCustKdvCode items isNewRequest',
  ).gives<{ code?: Id; msg?: string; data?: { items?: OfferedWay[] } }>(''),
  kdv_basisrest_specialUploadFilend_POST: json(
    '/kdv/basis-rest/specialUploadFile.nd',
    'fileName file fileType isNewRequest',
  ).gives<StoredFile | undefined>(''),

  cart_addToCartAddBuynd_GET: act(
    '/cart/addToCartAddBuy.nd',
    'productId* qty* orgId* policyId purchaseType',
  ).gives<{
    msg?: string;
    cartOrder?: { cartMap: Record<string, CartLine[]>; orgAndGroup: string };
  }>(''),
  cart_updateQtynd_POST: form('/cart/updateQty.nd', 'cartId* quantity* backQty*'),
  cart_showAnotherOrderListnd_GET: get(
    '/cart/showAnotherOrderList.nd',
    'id* loginType',
  ).gives<OrderSettlement>(''),
  cart_saveOrdernd_POST: form(
    '/cart/saveOrder.nd',
    'orderCartIds versions trans contact mobile orderCode endDate billTo address1 address3 orderRebate maxEndDate address4 orgAndGroup address countyId town district purchaseType weekName address7 loginType officeId isAllowAdvancdeliver salesShopInfoId serviceTypeCodes arrivalTimeStr labelList sourceId gender orderCartList haveDeliveryFee validTown payType isNewRequest isCountrySubsidy',
  ).gives<OrderSubmitted>(''),
  cart_settlementnd_GET: get(
    '/cart/settlement.nd',
    'carts versions orgAndGroup loginType purchaseType',
  ).gives<OrderSettlement>(''),
  cart_queryChangGuiQtynd_GET: get('/cart/queryChangGuiQty.nd', 'pids* qtys* orgId*'),
  cart_orderWeeknd_POST: form(
    '/cart/orderWeek.nd',
    'orgId matklId purchaseType loginType modelId productId',
  ),
  cart_updateQuantitynd_POST: form(
    '/cart/updateQuantity.nd',
    'cartId* quantity* loginType',
  ).gives<string>(''),
  cart_deleteProductnd_POST: form(
    '/cart/deleteProduct.nd',
    'cartId loginType cartIds',
  ).gives<string>(''),
  cart_addToCartnd_POST: form('/cart/addToCart.nd', '', 'orgId* productId* num* loginType*'),
  cart_addToCartNewnd_GET: act(
    '/cart/addToCartNew.nd',
    'orgId* productId* num* loginType* isNewRequest',
  ),
  cart_getCartNumnd_GET: get('/cart/getCartNum.nd', 'loginType*'),
  cart_moneyByWeeknd_POST: form('/cart/moneyByWeek.nd', 'orgId matkl weekName').gives<Balance>(
    'balance',
  ),
  cart_cartParamnd_GET: get('/cart/cartParam.nd', 'loginType type queryType').gives<
    CartGroup[] | undefined
  >('list'),
  cart_checkChangGuiQtyAppnd_GET: get('/cart/checkChangGuiQtyApp.nd', 'pids* qtys* orgId*').gives<{
    success?: Id;
    msg?: string;
  }>(''),
  cart_showCartListnd_GET: get(
    '/cart/showCartList.nd',
    'orgAndGroup loginType type',
  ).gives<CartContent>(''),
  cart_changePolicynd_POST: form(
    '/cart/changePolicy.nd',
    'versionId productId orgCode orgId loginType',
  ).gives<{ fixedDiscount?: number }>(''),
  cart_canDirectBuynd_POST: form('/cart/canDirectBuy.nd', 'orgId loginType'),
  cart_directBuyInitnd_POST: form(
    '/cart/directBuyInit.nd',
    'products productNumbers versions orgId matklCode matklId fxKdvCode kdvAddressId contact mobile modelId purchaseType',
  ).gives<OrderSettlement>(''),
  cart_saveAnotherOrdernd_POST: form(
    '/cart/saveAnotherOrder.nd',
    'orderType orderId orderCode orgAndGroup purchaseType products productNumbers versions modelId remark orderRebate payType openId terminalId isNewRequest loginType endDate maxEndDate weekName arrivalTimeStr isAllowAdvancdeliver billTo fxId trans haveDeliveryFee officeId salesShopInfoId serviceTypeCodes prototypeShopId warehouseCode address1 address3 address4 address7 address district countyId town validTown contact mobile labelList sourceId gender isCountrySubsidy',
  ).gives<OrderSubmitted>(''),

  wechatEntrance_entrancedo_POST: json(
    '/wechatEntrance/entrance.do',
    'kdvCode userAccount productCode warehouseId type loginType filterStr _loading officeId page',
    'account method',
  ),
});
