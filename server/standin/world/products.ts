import { refuse } from '../kit';
import type { Customer } from './accounts';
import { materialGroups, organisations } from './organisations';

/** A special price for a limited quantity of a product. */
interface PolicyVersion {
  id: number;
  productCode: string;
  policyName: string;
  versionCode: string;
  /** The discount in percent, and in yuan. */
  discount: number;
  reduce: number;
  /** The price per piece on the invoice. */
  price: number;
  total: number;
  canQuantity: number;
  remain: number;
  fixedDiscount: number;
  pricingGroupCode: string;
}

interface Kind {
  groupId: number;
  picture: 'fridge' | 'freezer' | 'washer' | 'conditioner' | 'tv';
  model: (size: number, series: number) => string;
  sizes: number[];
  types: string[];
  text: (size: number) => string;
  price: (size: number) => number;
  volume: number;
  /** 1 urgent, 2 routine, 3 both. */
  purchaseType: 1 | 2 | 3;
}

const kinds: Kind[] = [
  {
    groupId: 201,
    picture: 'fridge',
    model: (size, series) => `BCD-${size}WLY${series}`,
    sizes: [258, 330, 415, 520, 601],
    types: ['三门冰箱', '法式多门冰箱', '十字对开门冰箱', '对开门冰箱'],
    text: size => `${size}升 风冷无霜 一级能效`,
    price: size => 800 + size * 6,
    volume: 1.12,
    purchaseType: 3,
  },
  {
    groupId: 203,
    picture: 'washer',
    model: (size, series) => `XQG${size * 10}-LY${series}`,
    sizes: [8, 10, 12],
    types: ['滚筒洗衣机', '洗烘一体机'],
    text: size => `${size}公斤 直驱变频 除菌`,
    price: size => 400 + size * 210,
    volume: 0.42,
    purchaseType: 3,
  },
  {
    groupId: 204,
    picture: 'conditioner',
    model: (size, series) => `KFR-${size}GW/LY${series}`,
    sizes: [26, 35, 50, 72],
    types: ['壁挂式空调', '柜式空调'],
    text: size => `${size === 26 ? 1 : size === 35 ? 1.5 : size === 50 ? 2 : 3}匹 新一级能效 变频`,
    price: size => 900 + size * 45,
    volume: 0.31,
    purchaseType: 1,
  },
  {
    groupId: 205,
    picture: 'tv',
    model: (size, series) => `${size}LY${series}`,
    sizes: [43, 55, 65, 75, 85],
    types: ['4K超高清电视', '量子点电视'],
    text: size => `${size}英寸 120Hz高刷 远场语音`,
    price: size => 300 + size * 52,
    volume: 0.28,
    purchaseType: 3,
  },
  {
    groupId: 202,
    picture: 'freezer',
    model: (size, series) => `BD-${size}LY${series}`,
    sizes: [145, 203, 305, 425],
    types: ['卧式冷柜', '立式冷柜'],
    text: size => `${size}升 减霜 一级能效`,
    price: size => 500 + size * 4,
    volume: 0.66,
    purchaseType: 2,
  },
];

/** The partners' products, at the end of the catalogue. */
const partners: Kind = {
  groupId: 206,
  picture: 'conditioner',
  model: size => `KJ${size}F-ST`,
  sizes: [400, 600],
  types: ['空气净化器'],
  text: size => `${size}立方米/时 除甲醛`,
  price: size => 300 + size,
  volume: 0.08,
  purchaseType: 1,
};

const colours = [
  { name: '星空灰', code: '#6f7782' },
  { name: '玉瓷白', code: '#f1f1ec' },
  { name: '晶钻黑', code: '#2b2d33' },
  { name: '流沙金', code: '#cdb48b' },
];

const yuan = (amount: number) => Math.round(amount / 10) * 10 - 1;

function policiesOf(productId: number, price: number, series: number): PolicyVersion[] {
  const version = (
    index: number,
    name: string,
    discount: number,
    reduce: number,
    total: number,
  ) => ({
    id: productId * 10 + index,
    productCode: `${productId}`,
    policyName: name,
    versionCode: `ZC${productId}${index}`,
    discount,
    reduce,
    price: Math.round(price * (100 - discount)) / 100 - reduce,
    total,
    canQuantity: total,
    remain: 0,
    fixedDiscount: index === 1 ? 2 : 0,
    pricingGroupCode: `PG${series}`,
  });
  return [version(1, '开门红提货政策', 5, 0, 20), version(2, '老品清库直扣', 0, 100, 5)];
}

/** Creates the catalogue. Each colour of a model is a separate product, directly after the previous one. */
export function seedProducts(count = 200) {
  const products: ReturnType<typeof product>[] = [];
  const ownCount = count - partners.sizes.length;
  for (let model = 0; products.length < ownCount; model += 1) {
    const shades = 1 + (model % 3);
    for (let shade = 0; shade < shades && products.length < ownCount; shade += 1)
      products.push(product(model, shade, products.length));
  }
  const partnerProducts = partners.sizes.map((_, index) =>
    product(index * kinds.length, 0, ownCount + index, partners),
  );
  return [...products, ...partnerProducts];
}

function product(
  model: number,
  shade: number,
  index: number,
  kind = kinds[model % kinds.length] as Kind,
) {
  const round = Math.floor(model / kinds.length);
  const size = kind.sizes[round % kind.sizes.length] as number;
  const series = 1 + Math.floor(round / kind.sizes.length);
  const group = materialGroups.find(({ id }) => id === kind.groupId) as (typeof materialGroups)[0];
  const org = organisations.find(({ id }) => id === group.orgId) as (typeof organisations)[0];
  const colour = colours[(model + shade) % colours.length] as (typeof colours)[0];
  const id = 30001 + index;
  const price = yuan(kind.price(size) * (1 + series / 20));
  const type = kind.types[series % kind.types.length] as string;
  return {
    id,
    model: kind.model(size, series),
    /** All colours of a model have the same id. */
    modelId: 1000 + model,
    name: `澜岳${size}${type}`,
    text: kind.text(size),
    type,
    picture: kind.picture,
    colour: colour.name,
    paint: colour.code,
    group,
    org,
    /** The dealer's price, and the suggested retail price. */
    price,
    retailPrice: yuan(price * 1.25),
    pricingGroupCode: `PG${series}`,
    loadVolume: kind.volume,
    purchaseType: kind.purchaseType,
    stock: (index * 37) % 180,
    sold: (index * 97) % 2400,
    /** New this season. One product has no price yet. */
    isNew: series > 1 && shade === 0,
    unpriced: index === 24,
    freeShipping: index % 6 === 0,
    premium: index % 11 === 5,
    policies: (model + round) % 2 || round % 3 === 2 ? [] : policiesOf(id, price, series),
  };
}

export type Product = ReturnType<typeof product>;

export const productOf = (world: { products: Product[] }, id: unknown): Product =>
  world.products.find(product => `${product.id}` === `${id}`) ?? refuse('商品不存在或已下架');

/** The codes of a product's badges: free delivery, premium series. */
export const labelsOf = ({ freeShipping, premium }: Product) =>
  [freeShipping && '15691143850', premium && '15691143849'].filter(Boolean).join(',');

/** A product with the field names of the gateway's documents. */
export const gatewayProduct = (product: Product) => ({
  productCode: `${product.id}`,
  productName: product.name,
  model: product.model,
  zzprdmodel: product.model,
  modelSap: product.model,
  materialCode: `M${product.id}`,
  productLabel: labelsOf(product),
  brand: '澜岳',
  brandName: '澜岳',
  colour: product.colour,
  volume: product.loadVolume,
  uom: '台',
  orgId: product.org.id,
  orgCode: product.org.code,
  orgName: product.org.name,
  materialGroupCode: product.group.code,
  materialGroupName: product.group.name,
  priceGroupNumber: product.pricingGroupCode,
  priceGroupName: `${product.group.name}价格组`,
});

/** The product family that dealers buy from their agent if they buy from the maker, too: televisions. */
const agentGroup = 205;

/** "Y": the dealer buys this product from its agent; "N": from the maker. */
export function channelOf(customer: Customer, { group }: Product): 'Y' | 'N' {
  if (!customer.buysFrom.includes('agent')) return 'N';
  return customer.buysFrom.includes('maker') && group.id !== agentGroup ? 'N' : 'Y';
}
