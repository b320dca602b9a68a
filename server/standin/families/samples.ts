import dayjs from 'dayjs';
import { day } from '../dates';
import { type Context, dms, type Fields, main, page, refuse } from '../kit';
import { customerOf, dealerByCode } from '../world/accounts';
import { balanceOf } from '../world/money';
import { totalOf } from '../world/placeOrder';
import { channelOf, labelsOf, productOf } from '../world/products';
import { isShown, placeSamples, samplePrice } from '../world/samples';
import { checkDelivery, termsOf } from './terms';

/** The store that gets the samples, which belongs to the dealer or to one of its distributors. */
const storeOf = ({ world }: Context, key: unknown) =>
  world.stores.find(({ kdvCode, id }) => [kdvCode, `${id}`].includes(`${key}`)) ??
  refuse('样机门店不存在');

export function orderSamples(context: Context) {
  const { world, account, fields } = context;
  const store = storeOf(context, fields.prototypeShopId);
  const distributorOrder = world.orders.find(
    ({ sellerId, code }) =>
      sellerId === account.customerId && `${fields.orderCode}`.split('_')[1] === code,
  );
  const terms = {
    ...termsOf(context, { ...fields, orderCode: fields.remark || fields.orderCode }),
    orgAndGroup: fields.orgAndGroup,
    storeId: store.id,
  };
  const products = `${fields.products}`.split(',');
  const order = placeSamples(world, customerOf(world, account), products, terms, distributorOrder);
  return { b2bOrderCode: order.code };
}

/** The models that a store can still put on display. */
function samplesFor(context: Context) {
  const { world, account, fields } = context;
  const customer = customerOf(world, account);
  const store = storeOf(context, fields.shopInfoId);
  return world.products
    .filter(
      ({ id, group, org, model }) =>
        !isShown(world, store.id, id) &&
        (!fields.materialGroupId || `${group.id}` === `${fields.materialGroupId}`) &&
        (!fields.orgId || `${org.id}` === `${fields.orgId}`) &&
        model.includes(fields.productModel ?? ''),
    )
    .map(product => {
      const byAgent = channelOf(customer, product) === 'Y';
      const agent = dealerByCode(world, customer.parentKdvCode);
      return {
        productInfoId: product.id,
        productModel: product.model,
        sellingPoint: product.text,
        agentAndSupplier: [byAgent && agent?.customerName, product.org.name]
          .filter(Boolean)
          .join('-'),
        productLabel: labelsOf(product),
        priceFlag: product.unpriced ? '1' : '0',
        price: samplePrice(customer, product),
        strikethroughPrice: product.price,
        productVolume: `${product.loadVolume}`,
        priceExpiredTime: day(dayjs().add(30, 'day')),
        materialGroupId: product.group.id,
        materialGroupCode: product.group.code,
        orgId: product.org.id,
        operateFlag: byAgent ? '2' : '1',
      };
    });
}

export const sampleFamily = [
  ...main({
    'GET /prototype/findPrototypeShopList.nd': ({ world, account }) => ({
      data: world.stores
        .filter(({ customerId }) => customerId === account.customerId)
        .map(({ id, name, kdvCode }) => ({ code: id, name, desc: kdvCode })),
    }),
    'GET /prototype/findMaterialGroupList.nd': ({ world }) => ({
      data: world.materialGroups.map(({ id, name }) => ({ id, name })),
    }),
    'POST /prototype/findPurchaseProductPage.nd': context => {
      const { list: content, totalPage } = page(samplesFor(context), context.fields);
      return { data: { content, totalPage } };
    },
    'GET /prototype/findOrderConfirmInit.nd': context => {
      const { world, account, fields } = context;
      const store = storeOf(context, fields.shopCode);
      const group = world.materialGroups.find(({ code }) => code === fields.materialGroupCode);
      const addressOf = (customerId: number) =>
        world.addresses.find(
          address => address.customerId === customerId && address.matklId === group?.id,
        );
      const shipTo = addressOf(store.customerId);
      return {
        data: {
          shopInfoId: store.id,
          contactPerson: shipTo?.contactPerson,
          contactPhone: shipTo?.contactPersonTel,
          supplierKdvCode: customerOf(world, account).parentKdvCode,
          shippingAddressId: shipTo?.id,
          shippingAddress: shipTo?.address,
          billToId: account.customerId * 10 + 1,
          agentAddressId: addressOf(account.customerId)?.id,
          expireTime: day(dayjs().add(30, 'day')),
        },
      };
    },
    'POST /prototype/findProductInfoInit.nd': ({ world, account, fields }) => {
      const customer = customerOf(world, account);
      const items: Fields[] = fields.productInfoQueryList;
      const lines = items.map(({ productInfoId, quantity }) => {
        const product = productOf(world, productInfoId);
        return {
          productId: product.id,
          productModel: product.model,
          quantity,
          price: samplePrice(customer, product),
          pricePolicyId: `P${product.id}-${product.price}`,
          orgId: product.org.id,
          materialGroupId: product.group.id,
          productLabel: labelsOf(product),
          color: product.colour,
          priceGroup: `${product.group.name}价格组`,
          volume: product.loadVolume,
          strikethroughPrice: product.price,
        };
      });
      const purse = `${lines[0]?.orgId}-${lines[0]?.materialGroupId}`;
      return {
        data: {
          productDTOList: lines,
          totalPrice: totalOf(lines),
          totalQuantity: lines.length,
          availableBalance: balanceOf(world, customer.id, purse).free,
          rebate: 0,
        },
      };
    },
  }),
  ...dms({
    submitPurchaseOrder: context => {
      const { world, account, fields } = context;
      const { purchaseOrder: purchase } = fields;
      const { contact, contactInfo: phone, address } = purchase;
      checkDelivery(purchase.deliveryMode, { contact, phone });
      const items: Fields[] = purchase.purchaseOrderItem;
      const customer = customerOf(world, account);
      const seller = dealerByCode(world, purchase.supplierCode) ?? refuse('请选择供应商');
      if (
        items.some(({ productCode }) => channelOf(customer, productOf(world, productCode)) === 'N')
      )
        refuse('该样机由澜岳直供');
      const order = placeSamples(
        world,
        customer,
        items.map(({ productCode }) => productCode),
        {
          customerId: customer.id,
          sellerId: seller.id,
          orgAndGroup: `${purchase.orgCode}`,
          deliveryCode: purchase.deliveryMode,
          contact,
          phone,
          address,
          remark: purchase.message,
          storeId: storeOf(context, purchase.yjStoreCode).id,
        },
      );
      return { msg: order.code };
    },
  }),
];
