import { type Context, type Fields, main, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import { type Offer, orderedUnder, placeOfferOrder } from '../world/offers';
import { deliveryMethodsOf, toCents } from '../world/prices';
import { gatewayProduct, labelsOf, productOf } from '../world/products';
import { distributors } from './again';
import { baseProduct, projectContent, zoneContent } from './projects';
import { termsOf } from './terms';

const offerOf = ({ world }: Context, key: unknown): Offer =>
  world.offers.find(({ id, code }) => [`${id}`, code].includes(`${key}`)) ?? refuse('活动不存在');

/** The offer of single products; an order holds those of one alone. */
function offerWith(ask: Context, ids: unknown): Offer {
  const [first] = `${ids}`.split(',');
  return (
    ask.world.offers.find(({ lines }) => lines.some(({ id }) => `${id}` === first)) ??
    refuse('活动商品不存在')
  );
}

/** An offer's lines as order confirmations read them. */
const detailLines = ({ world }: Context, { lines }: Offer) =>
  lines.map(line => {
    const product = productOf(world, line.productId);
    return {
      id: line.id,
      baseProductInfo: baseProduct(product),
      productLabel: labelsOf(product),
      pricingGroupCode: product.pricingGroupCode,
      loadVolume: product.loadVolume,
      batchId_name: line.batch,
      billPrice: line.price,
      standardPrice: product.price,
      straightBuckle: product.price - line.price,
    };
  });

/** Further fields that the confirmation of the purchase tab's zones needs. */
function tabContent(ask: Context, { orgAndGroup }: Offer) {
  const { custMarketModelDtos, marketAddress } = distributors(
    ask.world,
    customerOf(ask.world, ask.account),
    orgAndGroup,
  );
  return {
    ...zoneContent(ask, orgAndGroup),
    custMarketModels: custMarketModelDtos,
    marketAddress,
    deliveryList: deliveryMethodsOf('02', '01', '04', '05').map(({ id, name }) => ({
      id,
      propertyName: name,
    })),
  };
}

interface Wanted {
  id: unknown;
  quantity: number;
  retailPrice?: unknown;
}

/** For both kinds of offer: places an order of the wanted lines. */
function order(ask: Context, offer: Offer, wanted: Wanted[], fields: Fields) {
  const placed = placeOfferOrder(ask.world, offer, {
    ...termsOf(ask, fields),
    orgAndGroup: offer.orgAndGroup,
    lines: wanted.map(({ id, quantity, retailPrice }) => {
      const line = offer.lines.find(line => `${line.id}` === `${id}`) ?? refuse('活动商品不存在');
      const { productId, price } = line;
      return { productId, price, quantity, retailPrice: Number(retailPrice) || undefined };
    }),
  });
  return { code: placed.code, serviceFeeCode: placed.feeCode };
}

export const offerFamily = main({
  'POST /placeOrder/orderDetail.nd': ask => {
    const { flag, ids, mainId } = ask.fields;
    if (`${flag}` === '2') return projectContent(ask);
    const offer = `${flag}` === '3' ? offerOf(ask, mainId) : offerWith(ask, ids);
    const asked = `${ids}`.split(',');
    return {
      ...zoneContent(ask, offer.orgAndGroup),
      detail: { id: offer.id, fwOrgCode: offer.orgAndGroup.split('-')[0], fwOrgName: '' },
      detailList: detailLines(ask, offer).filter(({ id }) => !ids || asked.includes(`${id}`)),
      maxDate: offer.until,
    };
  },

  'GET /packageActivity/packageDetail.nd': ask => {
    const offer = offerOf(ask, ask.fields.id);
    return {
      ...tabContent(ask, offer),
      salesPackage: { id: offer.id, endDate: offer.until },
      canBuy: true,
      packageProducts: offer.lines.map(({ id, productId, price, agreed }) => {
        const product = productOf(ask.world, productId);
        return {
          id,
          productId,
          qty: agreed,
          productName: product.model,
          productLabel: labelsOf(product),
          billPriceShow: price,
          price: product.price,
          deductShow: toCents(product.price - price),
        };
      }),
    };
  },
  'POST /packageActivity/saveOrder.nd': ask => {
    const { fields } = ask;
    const offer = offerOf(ask, fields.id);
    const told: Fields[] = JSON.parse(fields.packageProductList || '[]');
    const wanted = offer.lines.map(({ id, agreed }) => ({
      id,
      quantity: agreed * Number(fields.num),
      retailPrice: told.find(one => `${one.packageProductId}` === `${id}`)?.retailPrice,
    }));
    const { code, serviceFeeCode } = order(ask, offer, wanted, fields);
    return { b2bOrderCode: code, serviceFeeCode };
  },

  'GET /preferential/preferOrderDetail.nd': ask => {
    const { world, account, fields } = ask;
    const offer = fields.mainId ? offerOf(ask, fields.mainId) : offerWith(ask, fields.ids);
    const asked = fields.ids ? `${fields.ids}`.split(',') : [];
    const content = tabContent(ask, offer);
    const [home] = content.customerAddressDTOs;
    return {
      ...content,
      detail: {
        id: offer.id,
        reportCode: offer.code,
        status: '进行中',
        orgMatkl: offer.orgAndGroup,
        fwOrgId: Number(offer.orgAndGroup.split('-')[0]),
        fwOrgName: world.organisations.find(({ id }) => offer.orgAndGroup.startsWith(`${id}`))
          ?.name,
        startDate: offer.from,
        endDate: offer.until,
        createDate: offer.from,
        contacts: home?.contactPerson,
        contactMobile: home?.contactPersonTel,
        balanceDTO: content.balanceDTO,
        plList: offer.lines
          .filter(({ id }) => !asked.length || asked.includes(`${id}`))
          .map(line => {
            const product = productOf(world, line.productId);
            return {
              id: line.id,
              productId: line.productId,
              productModel: product.model,
              matklName: product.group.name,
              productLabel: labelsOf(product),
              count: line.agreed,
              buyCount: orderedUnder(world, offer, line, account.customerId),
              billPrice: line.price,
              singlePrice: line.price,
              standardPrice: product.price,
              batch: line.batch,
              loadVolume: gatewayProduct(product).volume,
            };
          }),
      },
    };
  },
  'POST /preferential/saveProduct.nd': ask => {
    const { fields } = ask;
    const sent: Fields[] = fields.plList ?? [];
    const wanted = sent.map(({ id, count, retailPrice }) => ({
      id,
      quantity: Number(count),
      retailPrice,
    }));
    const asCart = {
      ...fields,
      billTo: fields.billToId,
      contact: fields.contacts,
      mobile: fields.contactMobile,
      orderCode: fields.purchaseCode,
    };
    const offer = offerWith(ask, sent[0]?.id);
    const { code, serviceFeeCode } = order(ask, offer, wanted, asCart);
    return { orderCode: code, serviceFeeCode };
  },
});
