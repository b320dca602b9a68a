import { mainPolicy } from '../../core/request/policies';
import { endpoints, form, get, json } from '../endpoints';
import type { Id } from '../records/common';
import type { EvaluationRecord, EvaluationSummary } from '../records/evaluations';
import type { LabelledProduct, PriceTag, WaitingTag } from '../records/priceTags';
import type {
  AgentPrice,
  DisplayRule,
  GoodsInfo,
  MakerPrice,
  MakerStock,
  Product,
  ProductProperties,
} from '../records/products';
import type { AdviceTip, DeliveryOpinions } from '../records/shipping';
import type { CustomisedModel, CustomisedVariants } from '../records/zones';

/** The odd spellings are the back end's own. */
export const productsEndpoints = endpoints('kdvhost', mainPolicy, {
  product_productnd_GET: get(
    '/product/product.nd',
    'catalogId loginType productId',
  ).gives<ProductProperties>(''),
  product_queryModelListnd_GET: get('/product/queryModelList.nd', 'loginType').gives<
    CustomisedModel[]
  >(),
  product_getStocksnd_POST: form('/product/getStocks.nd', 'code orgId kdvCode queryType').gives<
    MakerStock[] | undefined
  >(),
  product_getPricesnd_POST: form(
    '/product/getPrices.nd',
    '',
    'code* orgCode* orgId* loginType* type',
  ).gives<MakerPrice[]>(),
  product_productOrgnd_GET: get('/product/productOrg.nd', 'filter1* filter2').gives<
    { code: string; name: string }[] | undefined
  >('list'),
  product_fxPricend_GET: get(
    '/product/fxPrice.nd',
    'orgId* productId* loginType* kdvCode refreshPrice type',
  ).gives<AgentPrice[] | undefined>('list'),
  product_searchnd_POST: form(
    '/product/search.nd',
    'type _loading pageNum keyword productId filter sortField catalogId orgId matklCodes havePrice purchaseType loginType sortType tabRangeType',
  ).gives<Product[]>('list'),
  product_showProductInfo_productId_orgIdnd_GET: get(
    '/product/showProductInfo/{productId}/{orgId}.nd',
    'loginType*',
  ).gives<GoodsInfo>(''),
  product_showModelProductInfond_GET: get(
    '/product/showModelProductInfo.nd',
    'modelId loginType',
  ).gives<CustomisedVariants>(''),
  product_queryShowNumnd_POST: form(
    '/product/queryShowNum.nd',
    '',
    'code* orgId* orgCode* type* loginType*',
  ),
  product_retailPricend_POST: form('/product/retailPrice.nd', 'productId*'),
  product_getDefevtivePrond_GET: get('/product/getDefevtivePro.nd', 'term* loginType*'),
  product_findVideosapi_GET: get('/product/findVideos.api', 'productId isNewRequest').gives<
    string[] | undefined
  >('data'),
  product_findProductTabnd_GET: get('/product/findProductTab.nd', 'isNewRequest').gives<
    { propertyValue: string; propertyName: string }[]
  >(),

  orderAppraise_savend_POST: json(
    '/orderAppraise/save.nd',
    'starName starNumber appraiseType remark phone tagIds tagNames orderCode outType isNewRequest',
  ).gives<AdviceTip>(''),
  orderAppraise_queryAppraisend_POST: json(
    '/orderAppraise/queryAppraise.nd',
    'orderCode isNewRequest',
  ).gives<DeliveryOpinions>(''),
  orderAppraise_queryTagnd_POST: json(
    '/orderAppraise/queryTag.nd',
    'starNumber* appraiseType* isNewRequest',
  ).gives<{ id: Id; tag: string }[] | undefined>('date'),

  oftenProduct_deleteOftenProductnd_POST: form(
    '/oftenProduct/deleteOftenProduct.nd',
    'orgId* id* loginType*',
  ).gives<{ status?: unknown }>(''),
  oftenProduct_findOftenProductnd_POST: form(
    '/oftenProduct/findOftenProduct.nd',
    '',
    'orgId* code* loginType*',
  ).gives<string>(''),
  oftenProduct_addOftenProductnd_POST: form(
    '/oftenProduct/addOftenProduct.nd',
    'orgId* id* loginType*',
  ).gives<string>(''),
  oftenProduct_showOftenProductListnd_POST: form(
    '/oftenProduct/showOftenProductList.nd',
    'catalogId* groupId* type* loginType*',
    '_loading*',
  ).gives<Product[] | undefined>('oftenProductList'),

  wuliu_signnd_GET: get('/wuliu/sign.nd', 'content isNewRequest systemSource').gives<string>(''),

  dealerProductRegion_isSxProductnd_POST: json(
    '/dealerProductRegion/isSxProduct.nd',
    'provinceId isNewRequest cityId productIdList',
  ).gives<DisplayRule | undefined>(),

  productPriceTag_queryProductTagListnd_GET: get(
    '/productPriceTag/queryProductTagList.nd',
    'matklCode catalogId searchModel pageNo pageSize sortField sortType isNewRequest',
  ).gives<LabelledProduct[]>(),
  productPriceTag_countAddTagnd_GET: get(
    '/productPriceTag/countAddTag.nd',
    'isNewRequest',
  ).gives<Id>(),
  productPriceTag_savend_POST: json(
    '/productPriceTag/save.nd',
    'isNewRequest custProductPriceTagVos',
  ).gives<unknown>(''),
  productPriceTag_listOptionalnd_GET: get(
    '/productPriceTag/listOptional.nd',
    'matklCode catalogId searchModel pageNo pageSize custShopId isNewRequest',
  ).gives<Omit<WaitingTag, 'custShopId'>[]>(),
  productPriceTag_previewnd_POST: json(
    '/productPriceTag/preview.nd',
    'isNewRequest id productId templateFormat showPrice custShopId template',
  ).gives<{ url?: string }>(),
  productPriceTag_batchSavend_POST: json(
    '/productPriceTag/batchSave.nd',
    'isNewRequest priceTagVos',
  ).gives<unknown>(''),
  productPriceTag_getOrganizationListnd_POST: form(
    '/productPriceTag/getOrganizationList.nd',
    'isNewRequest',
  ),

  priceTag_countnd_GET: get('/priceTag/count.nd', 'isNewRequest').gives<Id>(),
  priceTag_pageListnd_GET: get('/priceTag/pageList.nd', 'pageNo pageSize isNewRequest modle').gives<
    PriceTag[]
  >(),

  evaluate_listByorderNond_GET: get('/evaluate/listByorderNo.nd', 'orderNo isNewRequest').gives<
    EvaluationRecord[]
  >(),
  evaluate_batchAddnd_POST: json(
    '/evaluate/batchAdd.nd',
    'custProductEvaluateDtoList isNewRequest',
  ),
  evaluate_detecting_sensitiveWordsnd_GET: get(
    '/evaluate/detecting/sensitiveWords.nd',
    'text isNewRequest',
  ).gives<Id>('code'),
  evaluate_appendEvaluatend_POST: json(
    '/evaluate/appendEvaluate.nd',
    'custAppendEvaluateDtoList isNewRequest',
  ),
  evaluate_detailnd_GET: get(
    '/evaluate/detail.nd',
    'evaluateId isNewRequest orderNo productId',
  ).gives<EvaluationRecord>(),
  evaluate_countDetailnd_GET: get(
    '/evaluate/countDetail.nd',
    'productId isNewRequest',
  ).gives<EvaluationSummary>(),
  evaluate_pageListnd_GET: get(
    '/evaluate/pageList.nd',
    'pageNo pageSize productId evaluateTypeList isFavorableComment isNewRequest',
  ).gives<EvaluationRecord[]>('data.content'),
});
