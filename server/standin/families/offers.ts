/*
 * Answers the requests for buying under an offer: order confirmation, the package and preferential
 * pages, and the two requests that save an order. A handler first settles on one offer, by its id
 * or code or through one of its lines, and refuses when there is none. The pages then join the
 * offer's lines with product data, while the saving handlers turn the request into lines and pass
 * them to placeUnderOffer. The price put on an order is read from the offer, so the request
 * decides only quantities, retail prices and terms.
 */
import { type Context, type Fields, main, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import { deliveryMethodsOf } from '../world/delivery';
import { type Offer, orderedUnder, placeOfferOrder } from '../world/offers';
import { toCents } from '../world/prices';
import { gatewayProduct, labelsOf, productOf } from '../world/products';
import { baseProduct, projectContent, zoneContent } from './projects';
import { distributors } from './repeatedOrders';
import { termsOf } from './terms';

/**
 * Both sides are compared as text, so an offer with the id 7 is found by 7, by "7" or by its code.
 * A missing key becomes the text "undefined" and normally ends in the refusal.
 */
const offerOf = ({ world }: Context, key: unknown): Offer =>
  world.offers.find(({ id, code }) => [`${id}`, code].includes(`${key}`)) ?? refuse('活动不存在');

/** Finds the offer to which these products belong. An order can only contain products of one offer. */
function offerWith(context: Context, ids: unknown): Offer {
  const [first] = `${ids}`.split(',');
  return (
    context.world.offers.find(({ lines }) => lines.some(({ id }) => `${id}` === first)) ??
    refuse('活动商品不存在')
  );
}

/** An offer's lines with the field names of order confirmations. */
const detailLines = ({ world }: Context, { lines }: Offer) =>
  lines.map(line => {
    const product = productOf(world, line.productId);
    // The offer's price and the product's own price go out side by side. A product at 3000 that is
    // offered at 2600 gives a billPrice of 2600, a standardPrice of 3000 and a straightBuckle of
    // 400.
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

/** Further fields for the order confirmations of the purchase tab. */
function tabContent(context: Context, { orgAndGroup }: Offer) {
  // The distributors depend on the customer as well as on the offer, so the account is first
  // resolved to its customer.
  const { custMarketModelDtos, marketAddress } = distributors(
    context.world,
    customerOf(context.world, context.account),
    orgAndGroup,
  );
  // The fields of zoneContent come first, so the ones written out below win if a name occurs
  // twice. The preferential page also reads customerAddressDTOs and balanceDTO from this result.
  return {
    ...zoneContent(context, orgAndGroup),
    custMarketModels: custMarketModelDtos,
    marketAddress,
    deliveryList: deliveryMethodsOf('02', '01', '04', '05').map(({ id, name }) => ({
      id,
      propertyName: name,
    })),
  };
}

/**
 * A line as both saving handlers pass it on, before it is matched with the offer.
 */
interface RequestedLine {
  /**
   * The id of the offer's line. It is compared as text, so a number and its digits are equal.
   */
  id: unknown;
  quantity: number;
  retailPrice?: unknown;
}

function placeUnderOffer(context: Context, offer: Offer, lines: RequestedLine[], fields: Fields) {
  // The offer's orgAndGroup is written after the terms, so it replaces one that termsOf may have
  // returned.
  const order = placeOfferOrder(context.world, offer, {
    ...termsOf(context, fields),
    orgAndGroup: offer.orgAndGroup,
    lines: lines.map(({ id, quantity, retailPrice }) => {
      // Looks only among the lines of this offer. An id from another offer refuses the whole
      // order, and it does so before placeOfferOrder is called, because the lines are built as its
      // argument.
      const line = offer.lines.find(line => `${line.id}` === `${id}`) ?? refuse('活动商品不存在');
      const { productId, price } = line;
      // Number gives NaN for a missing or unreadable retail price, and "||" turns that into
      // undefined. A retail price of 0 also counts as not given, while "2999" becomes 2999.
      return { productId, price, quantity, retailPrice: Number(retailPrice) || undefined };
    }),
  });
  return { code: order.code, serviceFeeCode: order.feeCode };
}

export const offerFamily = main({
  'POST /placeOrder/orderDetail.nd': context => {
    const { flag, ids, mainId } = context.fields;
    // This flag hands the whole answer to projectContent and must be tested first, since such a
    // request needn't name an offer.
    if (`${flag}` === '2') return projectContent(context);
    // With flag 3, mainId names the offer itself. Otherwise the offer is found through the first
    // of the ids.
    const offer = `${flag}` === '3' ? offerOf(context, mainId) : offerWith(context, ids);
    // Without ids this holds the text "undefined", which has no effect because the filter below
    // tests ids first and then keeps all lines.
    const lineIds = `${ids}`.split(',');
    return {
      ...zoneContent(context, offer.orgAndGroup),
      detail: { id: offer.id, fwOrgCode: offer.orgAndGroup.split('-')[0], fwOrgName: '' },
      detailList: detailLines(context, offer).filter(({ id }) => !ids || lineIds.includes(`${id}`)),
      maxDate: offer.until,
    };
  },

  'GET /packageActivity/packageDetail.nd': context => {
    const offer = offerOf(context, context.fields.id);
    return {
      ...tabContent(context, offer),
      salesPackage: { id: offer.id, endDate: offer.until },
      canBuy: true,
      packageProducts: offer.lines.map(({ id, productId, price, agreed }) => {
        // On the offer's line, price is what the offer charges. In the answer below, price is the
        // product's own price and the offer's goes out as billPriceShow.
        const product = productOf(context.world, productId);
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
  'POST /packageActivity/saveOrder.nd': context => {
    const { fields } = context;
    const offer = offerOf(context, fields.id);
    // The list arrives as JSON text, and an absent or empty one is read as an empty list. Only
    // retail prices are taken from it; the products and quantities come from the offer.
    const retailPrices: Fields[] = JSON.parse(fields.packageProductList || '[]');
    // A package is ordered whole, so each line of the offer is included, and num multiplies its
    // agreed quantity: 4 agreed pieces and a num of 3 give 12.
    const lines = offer.lines.map(({ id, agreed }) => ({
      id,
      quantity: agreed * Number(fields.num),
      retailPrice: retailPrices.find(entry => `${entry.packageProductId}` === `${id}`)?.retailPrice,
    }));
    const { code, serviceFeeCode } = placeUnderOffer(context, offer, lines, fields);
    return { b2bOrderCode: code, serviceFeeCode };
  },

  'GET /preferential/preferOrderDetail.nd': context => {
    const { world, account, fields } = context;
    // mainId takes precedence, and ids are used to find the offer only without it. They still
    // narrow plList below in both cases.
    const offer = fields.mainId ? offerOf(context, fields.mainId) : offerWith(context, fields.ids);
    // An empty list means no restriction, so plList then shows the whole offer.
    const lineIds = fields.ids ? `${fields.ids}`.split(',') : [];
    const content = tabContent(context, offer);
    // The first address supplies the contact. It is undefined for a customer without addresses, so
    // the contact fields below are read with "?.".
    const [address] = content.customerAddressDTOs;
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
        contacts: address?.contactPerson,
        contactMobile: address?.contactPersonTel,
        balanceDTO: content.balanceDTO,
        plList: offer.lines
          .filter(({ id }) => !lineIds.length || lineIds.includes(`${id}`))
          .map(line => {
            const product = productOf(world, line.productId);
            // billPrice and singlePrice both carry the offer's price, and standardPrice the
            // product's own. count is the agreed quantity, apart from buyCount, which is worked
            // out for the account's customer.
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
  'POST /preferential/saveProduct.nd': context => {
    const { fields } = context;
    // Here the list arrives as an array, not as JSON text. Without one, the search for the offer
    // below has no id and refuses.
    const products: Fields[] = fields.plList ?? [];
    const lines = products.map(({ id, count, retailPrice }) => ({
      id,
      quantity: Number(count),
      retailPrice,
    }));
    // This page uses other names for four of the fields. They are copied to the names used here,
    // the originals stay, and the result reaches termsOf through placeUnderOffer.
    const cartFields = {
      ...fields,
      billTo: fields.billToId,
      contact: fields.contacts,
      mobile: fields.contactMobile,
      orderCode: fields.purchaseCode,
    };
    // The first product decides the offer. The remaining ones are checked in placeUnderOffer,
    // which refuses an id that isn't in the same offer.
    const offer = offerWith(context, products[0]?.id);
    const { code, serviceFeeCode } = placeUnderOffer(context, offer, lines, cartFields);
    return { orderCode: code, serviceFeeCode };
  },
});
