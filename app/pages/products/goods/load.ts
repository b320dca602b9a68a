import { MainApiClient as api, ask, raw } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { EvaluationRecord, EvaluationSummary } from '../../../api/records/evaluations';
import type { GoodsProduct } from '../../../api/records/products';
import {
  fromCatalogue,
  isFromAgent,
  loadAgentPrices,
  loadDealerStocks,
  loadMakerPrices,
  loadMakerStocks,
  loadRebate,
  ownStock,
} from '../../../business/goods/pricesAndStock';
import { isSameKey } from '../../../core/CommonUtils';
import { HostConfig } from '../../../core/HostConfig';
import { inBackground, prefetch } from '../../../core/request/requestQueue';
import type { GoodsParams, GoodsRecord } from './records';

interface ProductRequest extends Partial<GoodsParams> {
  productId: Id;
  orgId: Id;
  /** The selected colour. Each one has its own price, stock and favourite mark. */
  variantId: Id;
  /** Data that a list, or the page of another colour, has already loaded. */
  preview?: Pick<GoodsRecord, 'product' | 'infoList' | 'evaluations' | 'video'>;
}

async function loadProduct({ variantId, orgId }: ProductRequest) {
  const record = await ask(api.product_showProductInfo_productId_orgIdnd_GET, {
    productId: variantId,
    orgId,
  });
  const { product, infoList, pictures, versionList, filedMap, quantity } = record;
  return {
    complete: true,
    product: product as GoodsProduct,
    infoList: infoList?.length ? infoList : [product],
    pictures: pictures?.length
      ? pictures
      : [HostConfig.splicingImageUrl({ productId: product.id })],
    versionList: versionList ?? [],
    filedMap,
    quantity,
  };
}

async function loadEvaluations({ productId }: ProductRequest) {
  const summaryRequest = ask(
    api.evaluate_countDetailnd_GET,
    { productId },
    { ...raw, pick: ({ code, data }) => !Number(code) && data },
  ) as Promise<EvaluationSummary | undefined>;
  const latestRequest = ask(
    api.evaluate_pageListnd_GET,
    { pageNo: 1, pageSize: 1, productId, evaluateTypeList: '', isFavorableComment: '' },
    raw,
  ) as Promise<EvaluationRecord[] | undefined>;
  const [summary, list] = await Promise.all([summaryRequest, latestRequest]);
  const { total = 0, totalScore = 0, applauseRate = '0%' } = summary || {};
  return { evaluations: { total, score: totalScore, applauseRate, first: list?.[0] } };
}

export async function loadFavourite({
  variantId,
  orgId,
}: Pick<ProductRequest, 'variantId' | 'orgId'>) {
  const answer = await ask(
    api.oftenProduct_findOftenProductnd_POST,
    { code: variantId, orgId },
    raw,
  );
  return { favourite: answer === 'Y' };
}

async function loadVideo({ productId }: ProductRequest) {
  const videos = await ask(api.product_findVideosapi_GET, { productId });
  return { video: videos?.[0] };
}

async function loadActivity({ activityProductId: id }: ProductRequest) {
  return id ? { activity: await ask(api.marketActivity_queryDetailnd_GET, { id }) } : {};
}

async function loadActivityMessages({ activityProductId: id }: ProductRequest) {
  const messages = id ? await ask(api.marketActivity_queryMsgnd_GET, { id }) : [];
  return { messages: messages?.flatMap(({ msgDesc }) => msgDesc ?? []) };
}

async function loadAgentStock({ agentKdvCode, variantId }: ProductRequest) {
  if (!agentKdvCode) return { agentStock: {} };
  const { data } = await loadDealerStocks(agentKdvCode, [variantId]);
  return { agentStock: data?.[0] ?? {} };
}

/**
 * Loads everything about a product, and shows each answer as it arrives. Some requests need the
 * supplier. If a list has already loaded it, they start at once. After a change of the colour, they wait
 * for the product, because each colour may have another agent.
 */
export async function loadGoods(request: ProductRequest, show: (record: GoodsRecord) => void) {
  const { variantId, orgId, preview, activityProductId } = request;
  let record: GoodsRecord = {
    product: {},
    infoList: [],
    ...preview,
    pictures: [],
    versionList: [],
  };
  const add = (part: Partial<GoodsRecord>) => {
    record = { ...record, ...part };
    if (record.product.productName) show(record);
  };
  add({});

  const loadedProduct = loadProduct(request);
  const basicData =
    preview && isSameKey(preview.product.id, variantId)
      ? Promise.resolve(preview.product)
      : loadedProduct.then(({ product }) => product);
  const pricedProduct = basicData.then(product => ({
    ...fromCatalogue(product as GoodsProduct),
    productId: variantId,
    orgId,
    orgCode: request.orgCode ?? product.orgCode,
  }));

  /** All colours have the same `orgCode`, but not the same agent. */
  async function loadMakerPrice() {
    const orgCode =
      request.orgCode ?? preview?.product.orgCode ?? (await loadedProduct).product.orgCode;
    return loadMakerPrices([{ productId: variantId, orgId, orgCode }], 'orderQty');
  }

  async function loadPrice() {
    const [[maker], [agent]] = await Promise.all([
      loadMakerPrice(),
      pricedProduct.then(product => (isFromAgent(product) ? loadAgentPrices([product]) : [])),
    ]);
    const price = maker || agent ? { ...maker, ...agent } : null;
    add({ price });
    const terms = { pricingGroup: price?.pricingGroupCode, isActivityArea: !!activityProductId };
    const rebateProduct = { ...(await pricedProduct), orgCode: (await basicData).orgCode };
    inBackground(async () => {
      const rebate = await loadRebate(rebateProduct, terms);
      add({ returnAmount: rebate && Number(rebate.returnAmount ?? 0) });
    });
  }

  async function loadStock(product: Awaited<typeof pricedProduct>) {
    const [[maker], dealerStocks] = await Promise.all([
      loadMakerStocks([product], 'purchase'),
      isFromAgent(product) ? undefined : loadDealerStocks('', [variantId]),
    ]);
    const [dealerStock, ...others] = dealerStocks?.data ?? [];
    add({
      stock: { ...maker, ...(dealerStock && !others.length && { myNum: ownStock(dealerStock) }) },
    });
  }

  // The page also works without these data. Only the requests awaited at the end are required.
  pricedProduct.then(
    product => prefetch(() => loadStock(product)),
    () => {},
  );
  inBackground(
    () => loadAgentStock(request).then(add),
    () => loadActivityMessages(request).then(add),
    () => loadFavourite(request).then(add),
    // Evaluations and video are the same for all colours.
    async () => preview?.evaluations || add(await loadEvaluations(request)),
    async () => preview?.video || add(await loadVideo(request)),
  );
  await Promise.all([loadedProduct.then(add), loadPrice(), loadActivity(request).then(add)]);
  return record;
}
