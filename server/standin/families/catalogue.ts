/*
 * Finds products and describes them to a customer, with prices, stocks and favourites.
 * `productCard` turns a product into the fields of the app, and the search, the detail page, the
 * favourites and the cart build on it. Several answers depend on `channelOf`, which tells whether
 * the customer gets a product through an agent ('Y') or directly ('N'). The handlers filter
 * `world.products` into new arrays, and the shared state they change themselves is
 * `world.favourites`.
 */
import { timeIn } from '../dates';
import { type Context, type Fields, main, mainOpen } from '../kit';
import type { World } from '../world';
import { type Customer, customerOf } from '../world/accounts';
import { totalsOf, tradedLines } from '../world/figures';
import { agentPrice, fixedDiscount, makerPrice, retailRule } from '../world/prices';
import { channelOf, labelsOf, type Product, productOf } from '../world/products';
import { film } from './pictures';

/**
 * Drops empty entries, so a missing value gives an empty list and a trailing comma does no harm:
 * "1,2," gives two entries.
 */
const splitList = (value: unknown) => `${value ?? ''}`.split(',').filter(Boolean);

/** The products with these ids, which are joined by commas. */
const productsOf = (world: World, ids: unknown) =>
  splitList(ids).flatMap(id => world.products.filter(product => `${product.id}` === id));

function supplierFields(world: World, customer: Customer, product: Product) {
  const isFenXiao = channelOf(customer, product);
  // The agent is the customer whose `kdvCode` is this customer's `parentKdvCode`. If none is
  // found, the agent's fields stay empty and `agentShareFlag` is 'N', while `isFenXiao` is still
  // 'Y'.
  const agent =
    isFenXiao === 'Y'
      ? world.customers.find(({ kdvCode }) => kdvCode === customer.parentKdvCode)
      : undefined;
  return {
    isFenXiao,
    orgId: product.org.id,
    orgCode: product.org.code,
    orgName: product.org.name,
    agentName: agent?.customerName ?? '',
    agentCode: agent?.customerCode ?? '',
    agentMdmCode: agent?.customerCode ?? '',
    agentKdvCode: agent?.kdvCode ?? '',
    agentShareFlag: agent ? 'Y' : 'N',
  };
}

/**
 * With a retail price of 3000 and 100 off, the page price is 3100 and the lowest price 2900. The
 * model is encoded because it may hold characters that have a meaning in an address.
 */
const onlinePrice = ({ retailPrice, model }: Product, site: string, off: number) => ({
  pagePrice: retailPrice + 200 - off,
  lowHandPrice: retailPrice - off,
  goodsLink: `https://${site}.example.com/item/${encodeURIComponent(model)}`,
});

/** A product with the field names that the app expects. */
export function productCard(world: World, customer: Customer, product: Product) {
  // Two fields are derived from `sold`: 1600 units give a `tradeCompanySalesQty` of 40 and set the
  // name in `mainModelMap`, which needs more than 1500.
  return {
    id: product.id,
    productCode: `${product.id}`,
    ...supplierFields(world, customer, product),
    modelSap: product.model,
    productModel: product.model,
    productName: product.model,
    b2bName: product.model,
    fullName: product.name,
    brandName: '澜岳',
    color: product.colour,
    importInfo: product.text,
    productLabel: labelsOf(product),
    productLabelList: product.isNew ? [{ name: '新品' }] : [],
    zzcpjdMap: { name: product.premium ? '高端' : '' },
    zzcpdcMap: { name: product.type },
    productSerial: { name: '' },
    mainModelMap: { name: product.sold > 1500 ? '1' : '' },
    purchaseType: product.purchaseType,
    retailPriceL: product.retailPrice,
    jdProductPrice: onlinePrice(product, 'jd', 100),
    tmProductPrice: onlinePrice(product, 'tmall', 50),
    tradeCompanySalesQty: Math.round(product.sold / 40),
    officeSalesQty: product.sold,
  };
}

/**
 * A name without an entry, such as 'all', sets no condition, because `search` then falls back to
 * true.
 */
const tabs: Record<string, (product: Product) => boolean> = {
  localHotSale: ({ sold }) => sold > 1200,
  new: ({ isNew }) => isNew,
  // Picks ids by their remainder, so 1, 7 and 13 belong and 6 does not.
  oftenPurchase: ({ id }) => id % 6 === 1,
};

/**
 * Each function gives the number to sort by. A field without an entry leaves the order of
 * `world.products`.
 */
const sorts: Record<string, (product: Product) => number> = {
  scoreOverall: ({ sold, stock }) => sold + stock,
  sale: ({ sold }) => sold,
  price: ({ price }) => price,
};

/** Property filters are sent as "type:对开门冰箱,colour:星空灰,". */
function matches(product: Product, filter: string) {
  // Values of one property are alternatives, while different properties must all fit:
  // "type:A,type:B,colour:C" accepts type A or B, but just in colour C.
  const choices = new Map<string, string[]>();
  for (const choice of splitList(filter)) {
    const [key = '', value = ''] = choice.split(':');
    choices.set(key, [...(choices.get(key) ?? []), value]);
  }
  // An empty filter leaves no choices, and `every` on an empty list is true, so each product fits.
  return [...choices].every(([key, values]) =>
    values.includes(`${product[key as 'type' | 'colour'] ?? ''}`),
  );
}

function search({ world, account, fields }: Context) {
  const customer = customerOf(world, account);
  const { keyword, matklCodes, catalogId, purchaseType, orgId, filter, havePrice, type } = fields;
  // An empty keyword fits each product, since every text includes the empty one.
  const word = `${keyword ?? ''}`.toUpperCase();
  const orgs = splitList(orgId);
  // Builds a new array, so the sorting below leaves `world.products` alone. A condition that was
  // not sent lets a product pass. `purchaseType` is a set of bits: a product with 3 is found for 1
  // and for 2, but a product with 2 is not found for 1.
  const products = world.products.filter(
    product =>
      `${product.model}${product.name}${product.id}`.toUpperCase().includes(word) &&
      (!matklCodes || splitList(matklCodes).includes(product.group.code)) &&
      (!catalogId || `${product.group.id}` === `${catalogId}`) &&
      (!Number(purchaseType) || product.purchaseType & Number(purchaseType)) &&
      (!orgs.length || orgs.includes(`${product.org.id}`)) &&
      (!havePrice || !product.unpriced) &&
      (!type || channelOf(customer, product) === (`${type}` === '1' ? 'Y' : 'N')) &&
      (tabs[fields.tabRangeType]?.(product) ?? true) &&
      matches(product, filter),
  );
  const rank = sorts[fields.sortField];
  // Anything other than 'asc', even a missing value, sorts from high to low.
  const direction = fields.sortType === 'asc' ? 1 : -1;
  if (rank) products.sort((a, b) => direction * (rank(a) - rank(b)));
  const size = 10;
  // Page 3 starts at (3 - 1) * 10 = 20. A missing, non-numeric, zero or negative page counts as
  // page 1.
  const first = (Math.max(1, Number(fields.pageNum) || 1) - 1) * size;
  // The totals and `orgIds` describe all hits, not just this page: 35 hits give 4 pages.
  return {
    list: products.slice(first, first + size).map(product => productCard(world, customer, product)),
    totalPages: Math.ceil(products.length / size),
    totalRows: products.length,
    orgIds: [...new Set(products.map(product => product.org.id))],
  };
}

/** Explanations of a product, which only some products have. */
const explanations = (context: Context, { id, name }: Product) =>
  id % 5 === 1
    ? {
        videoList: ['功能讲解', '安装要点'].map(part => ({
          videoUrl: film(context),
          videoName: `${name}${part}`,
        })),
        onePage: `${context.origin}/kdvapi/product/viewImg.api?productId=${id}`,
        productExplanationDescription: '门店讲解用',
      }
    : {};

/**
 * Joins the dealer's retail and distribution lines up to the world's time. Lines of other products
 * are removed before `totalsOf` adds up, as they would otherwise count in the quantity.
 */
const soldBy = (world: World, dealer: number, { id }: Product) =>
  totalsOf(
    (['retail', 'distribution'] as const)
      .flatMap(trade => tradedLines(world, dealer, trade, { from: '', to: timeIn(world) }))
      .filter(({ product }) => product.id === id),
  ).quantity;

function productDetail(context: Context) {
  const { world, account, fields } = context;
  const customer = customerOf(world, account);
  const product = productOf(world, fields.productId);
  // The products of the same model, this one included, so that the page can list each colour.
  const variants = world.products.filter(({ modelId }) => modelId === product.modelId);
  const specification = [
    `体积     :     ${product.loadVolume}立方米`,
    `颜色     :     ${product.colour}`,
  ];
  return {
    product: {
      ...productCard(world, customer, product),
      upCatalogName: product.group.name,
      onSaleDate: '2024-03-01 00:00:00',
      qty: soldBy(world, customer.id, product),
      channelQty: product.sold,
      productContent: `<p>${product.name}，${product.text}。</p><p>整机一年、主要部件三年质保。</p>`,
      productVideos: explanations(context, product),
    },
    infoList: variants.map(({ id, colour }) => ({ id, color: colour, picture: `${id}` })),
    pictures: [],
    versionList: channelOf(customer, product) === 'N' ? product.policies : [],
    filedMap: { 基本参数: specification, 性能: [`能效     :     ${product.text}`] },
    quantity: 1,
  };
}

const valuesOf = (products: Product[], key: 'type' | 'colour') =>
  [...new Set(products.map(product => product[key]))].map(value => ({ value }));

/**
 * Returns a test to pass to `filter`. Ids are compared as text, and without a `catalogId` each
 * product passes.
 */
const inGroup = (fields: Fields) => (product: Product) =>
  !fields.catalogId || `${product.group.id}` === `${fields.catalogId}`;

/**
 * The key joins the customer's id and the product's, in the form in which the routes below add and
 * delete it. `id` is preferred, and `code` serves requests that send no `id`.
 */
const isFavourite = ({ world, account, fields }: Context) =>
  world.favourites.has(`${account.customerId}-${fields.id ?? fields.code}`);

export const catalogueFamily = [
  ...main({
    'POST /product/search.nd': search,
    'GET /product/showProductInfo/{productId}/{orgId}.nd': productDetail,
    'GET /product/findProductTab.nd': () => ({
      data: [
        { propertyValue: 'all', propertyName: '全部' },
        { propertyValue: 'localHotSale', propertyName: '本地热销' },
        { propertyValue: 'new', propertyName: '新品' },
        { propertyValue: 'oftenPurchase', propertyName: '常购' },
      ],
    }),
    'GET /product/product.nd': ({ world, fields }) => {
      const products = world.products.filter(inGroup(fields));
      // The labels lead to the property names `type` and `colour`, the ones that `matches` reads
      // from the filter of a search.
      return {
        nameMap: { 产品类型: 'type', 颜色: 'colour' },
        map: { 产品类型: valuesOf(products, 'type'), 颜色: valuesOf(products, 'colour') },
      };
    },
    'GET /product/productOrg.nd': ({ world, fields }) => {
      const products = world.products.filter(inGroup({ catalogId: fields.filter1 }));
      const orgIds = new Set(products.map(product => product.org.id));
      return {
        list: world.organisations
          .filter(({ id }) => orgIds.has(id))
          .map(({ id, name }) => ({ code: id, name })),
      };
    },
    'POST /rest/productKeywordsNew.nd': ({ world, fields }) => {
      const models = world.products.map(({ model }) => model);
      const word = `${fields.key}`.toUpperCase();
      // Repeated models are removed before the limit of 12 applies, so they take up no places.
      return [...new Set(models.filter(model => model.includes(word)))]
        .slice(0, 12)
        .map(zzprdmodel => ({ zzprdmodel }));
    },

    'POST /product/getPrices.nd': ({ world, fields }) =>
      productsOf(world, fields.code).map(product => ({
        productCode: `${product.id}`,
        orgId: product.org.id,
        standardPrice: product.unpriced ? -1 : product.price,
        retailPrice: makerPrice(product),
        fixedDiscount,
        pricingGroupCode: product.pricingGroupCode,
        pricingGroupName: `${product.group.name}价格组`,
        makeUpType: '',
      })),
    'GET /product/fxPrice.nd': ({ world, fields }) => ({
      list: productsOf(world, fields.productId).map(product => ({
        productId: product.id,
        orgId: product.org.id,
        standardPrice: agentPrice(product),
        retailPrice: product.retailPrice,
      })),
    }),
    'POST /product/retailPrice.nd': ({ world, fields }) => ({
      price: productOf(world, fields.productId).retailPrice,
    }),
    'POST /order/checkRetailL.nd': ({ world, fields }) => retailRule(productOf(world, fields.id)),
    'POST /product/getStocks.nd': ({ world, fields }) =>
      productsOf(world, fields.code).map(product => ({
        productCode: `${product.id}`,
        orgId: product.org.id,
        inventory: product.stock,
        invQty: product.stock,
        shareFlag: 'N',
        loadVolume: product.loadVolume,
      })),
    'POST /product/queryShowNum.nd': ({ world, fields }) => ({
      data: productOf(world, fields.code).stock,
    }),

    'POST /oftenProduct/findOftenProduct.nd': context => (isFavourite(context) ? 'Y' : 'N'),
    'POST /oftenProduct/addOftenProduct.nd': context => {
      const { world, account, fields } = context;
      if (isFavourite(context)) return 'N';
      // The key gets its id from the product that was looked up, not directly from the request.
      world.favourites.add(`${account.customerId}-${productOf(world, fields.id).id}`);
      return 'Y';
    },
    'POST /oftenProduct/deleteOftenProduct.nd': ({ world, account, fields }) => ({
      status: world.favourites.delete(`${account.customerId}-${fields.id}`),
    }),
    'POST /oftenProduct/showOftenProductList.nd': ({ world, account }) => {
      const customer = customerOf(world, account);
      // The list follows the order of `world.products`, not the order in which favourites were
      // added.
      const favourites = world.products.filter(({ id }) =>
        world.favourites.has(`${customer.id}-${id}`),
      );
      return {
        oftenProductList: favourites.map(product => productCard(world, customer, product)),
        totalRows: favourites.length,
      };
    },
  }),
  ...mainOpen({
    'GET /product/findVideos.api': context => ({
      data: Number(context.fields.productId) % 4 === 2 ? [film(context)] : [],
    }),
  }),
];
