import { MainApiClient as api, ask, raw } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { EvaluationRecord, EvaluationSummary } from '../../../api/records/evaluations';
import type { GoodsActivity, GoodsProduct } from '../../../api/records/products';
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
import type { FrontMessage } from '../../../core/store';
import type { GoodsParams, GoodsRecord } from './records';

interface AskedProduct extends Partial<GoodsParams> {
  productId: Id;
  orgId: Id;
  /** The colour shown: prices, stock and the star are its own. */
  variantId: Id;
  /** What a list, or the colour shown before, has already told. */
  seen?: Pick<GoodsRecord, 'product' | 'infoList' | 'evaluations' | 'video'>;
}

async function productOf({ variantId, orgId }: AskedProduct) {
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

async function evaluationsOf({ productId }: AskedProduct) {
  const counted = ask(
    api.evaluate_countDetailnd_GET,
    { productId },
    { ...raw, pick: ({ code, data }) => !Number(code) && data },
  ) as Promise<EvaluationSummary | undefined>;
  const latest = ask(
    api.evaluate_pageListnd_GET,
    { pageNo: 1, pageSize: 1, productId, evaluateTypeList: '', isFavorableComment: '' },
    raw,
  ) as Promise<EvaluationRecord[] | undefined>;
  const [summary, list] = await Promise.all([counted, latest]);
  const { total = 0, totalScore = 0, applauseRate = '0%' } = summary || {};
  return { evaluations: { total, score: totalScore, applauseRate, first: list?.[0] } };
}

export async function favouriteOf({ variantId, orgId }: Pick<AskedProduct, 'variantId' | 'orgId'>) {
  const answer = await ask(
    api.oftenProduct_findOftenProductnd_POST,
    { code: variantId, orgId },
    raw,
  );
  return { favourite: answer === 'Y' };
}

async function videoOf({ productId }: AskedProduct) {
  const videos = await ask(api.product_findVideosapi_GET, { productId });
  return { video: videos?.[0] };
}

async function activityOf({ activityProductId: id }: AskedProduct) {
  if (!id) return {};
  const [activity, messages]: [GoodsActivity, FrontMessage[] | undefined] = await Promise.all([
    ask(api.marketActivity_queryDetailnd_GET, { id }),
    ask(api.marketActivity_queryMsgnd_GET, { id }),
  ]);
  return { activity, messages: messages?.flatMap(({ msgDesc }) => msgDesc ?? []) };
}

async function agentStockOf({ agentKdvCode, variantId }: AskedProduct) {
  if (!agentKdvCode) return { agentStock: {} };
  const { data } = await loadDealerStocks(agentKdvCode, [variantId]);
  return { agentStock: data?.[0] ?? {} };
}

/**
 * Everything about one product. Each answer is shown as it comes. What a list knows of it spares the
 * questions that depend on the supplier the wait for the product itself; what is known of another
 * colour doesn't.
 */
export async function loadGoods(asked: AskedProduct, show: (record: GoodsRecord) => void) {
  const { variantId, orgId, seen, activityProductId } = asked;
  let record: GoodsRecord = { product: {}, infoList: [], ...seen, pictures: [], versionList: [] };
  const add = (part: Partial<GoodsRecord>) => {
    record = { ...record, ...part };
    if (record.product.productName) show(record);
  };
  add({});

  const whole = productOf(asked);
  const known =
    seen && isSameKey(seen.product.id, variantId)
      ? Promise.resolve(seen.product)
      : whole.then(({ product }) => product);
  const goods = known.then(product => ({
    ...fromCatalogue(product as GoodsProduct),
    productId: variantId,
    orgId,
    orgCode: asked.orgCode ?? product.orgCode,
  }));

  /** Any colour tells whose branch sells it, but not through whom. */
  async function fromMaker() {
    const orgCode = asked.orgCode ?? seen?.product.orgCode ?? (await whole).product.orgCode;
    return loadMakerPrices([{ productId: variantId, orgId, orgCode }], 'orderQty');
  }

  async function price() {
    const [[maker], [agent]] = await Promise.all([
      fromMaker(),
      goods.then(one => (isFromAgent(one) ? loadAgentPrices([one]) : [])),
    ]);
    const told = maker || agent ? { ...maker, ...agent } : null;
    add({ price: told });
    const terms = { pricingGroup: told?.pricingGroupCode, isActivityArea: !!activityProductId };
    const sold = { ...(await goods), orgCode: (await known).orgCode };
    inBackground(async () => {
      const rebate = await loadRebate(sold, terms);
      add({ returnAmount: rebate && Number(rebate.returnAmount ?? 0) });
    });
  }

  async function stock(one: Awaited<typeof goods>) {
    const [[maker], own] = await Promise.all([
      loadMakerStocks([one], 'purchase'),
      isFromAgent(one) ? undefined : loadDealerStocks('', [variantId]),
    ]);
    const [held, ...others] = own?.data ?? [];
    add({ stock: { ...maker, ...(held && !others.length && { myNum: ownStock(held) }) } });
  }

  // Without one of these the page has a gap; without the others it can't sell.
  goods.then(
    one => prefetch(() => stock(one)),
    () => {},
  );
  inBackground(
    () => agentStockOf(asked).then(add),
    () => favouriteOf(asked).then(add),
    // Of all colours the same.
    async () => seen?.evaluations || add(await evaluationsOf(asked)),
    async () => seen?.video || add(await videoOf(asked)),
  );
  await Promise.all([whole.then(add), price(), activityOf(asked).then(add)]);
  return record;
}
