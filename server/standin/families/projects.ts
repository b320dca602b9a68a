import { phaseOf } from '../dates';
import { type Context, dms, type Fields, main, page, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { deliveryMethodsOf } from '../world/prices';
import { gatewayProduct, labelsOf, type Product, productOf } from '../world/products';
import { orderedOf, type Project, placeProjectOrder, projectOf } from '../world/projects';
import type { Store } from '../world/stores';
import { confirmation } from './cart';
import { termsOf } from './terms';

const own = ({ world, account }: Context) =>
  world.projects.filter(({ customerId }) => customerId === account.customerId);

/** A product with the field names of the maker's back end, for any kind of offer. */
export const baseProduct = (product: Product) => ({
  id: product.id,
  zzprdmodel: product.model,
  b2bName: product.model,
  modelSap: product.model,
  matklCode: product.group.code,
  productLabel: labelsOf(product),
  z_brand: '澜岳',
  z_color: product.colour,
  loadVolume: product.loadVolume,
});

/** A project's lines as the maker's back end has them. */
const makerLines = (world: World, project: Project) =>
  project.lines.map(line => {
    const product = productOf(world, line.productId);
    return {
      id: line.id,
      baseProductInfo: baseProduct(product),
      billPrice: line.price,
      rebate: 2,
      loadVolume: product.loadVolume,
      amount: line.agreed,
      buyCount: orderedOf(world, project, line),
      freeDelivery: product.freeShipping ? 1 : 0,
      batchId_name: 'A',
      pricingGroup: `${product.group.name}价格组`,
      diffentPrice: 0,
      errorMessage: line.barred ?? '',
    };
  });

/** The same as the pages of the purchase tab read them. */
const siteLines = (world: World, project: Project) =>
  makerLines(world, project).map(({ baseProductInfo, billPrice, ...line }) => ({
    ...line,
    product_id: baseProductInfo.id,
    zzprdmodel: baseProductInfo.zzprdmodel,
    productName: baseProductInfo.b2bName,
    productLabel: baseProductInfo.productLabel,
    brandName: baseProductInfo.z_brand,
    color: baseProductInfo.z_color,
    singlePrice: billPrice,
    finishOrder: line.buyCount,
  }));

const statuses = { coming: '0', running: '1', over: '2' };

/** A project as the lists of the dealer's projects show it. */
function entry(world: World, project: Project) {
  const { id, code, name, builder, site, from: beginDate, until: endDate, orgAndGroup } = project;
  const [orgId] = orgAndGroup.split('-');
  const lines = siteLines(world, project);
  const total = (key: 'amount' | 'finishOrder') => lines.reduce((sum, line) => sum + line[key], 0);
  return {
    id,
    projectCode: code,
    projectName: name,
    status: statuses[phaseOf(project)],
    orgId,
    orgId_name: world.organisations.find(org => `${org.id}` === orgId)?.name,
    customerName: name,
    customerAddr: site,
    contractOrg_name: builder,
    bidOrg: builder,
    customerContact: '郝建军',
    customerTel: '13900002201',
    agent: '周海',
    beginDate,
    endDate,
    isOneDistribution: lines.length === 1 ? 1 : 0,
    totalNum: total('amount'),
    finishOrder: total('finishOrder'),
    epInfoDetail: lines,
  };
}

/** The region in which most of a dealer's customers live. */
const homeOf = (store: Store) => ({
  defaultProvice: store.provinceCode,
  defaultCity: store.cityCode,
  defaultDistrict: store.countyCode,
  defaultTown: store.townCode,
  provices: [store],
  citys: [store],
  districts: [{ districtCode: store.countyCode, districtName: store.countyName }],
  towns: [store],
});

/** From five pieces on, the goods can be delivered to the building site itself. */
const ways = (pieces: number) => (pieces >= 5 ? ['02', '07', '04', '08'] : ['02', '01', '04']);

/** The engineering order has other names for fields that the cart's orders have, too. */
const asCart = (fields: Fields): Fields => ({
  ...fields,
  trans: fields.deliveryTypeId,
  mobile: fields.contactPhone,
  address1: fields.shipToId,
  address3: fields.address,
  billTo: fields.billToId,
  orderCode: fields.purchaseCode,
});

/** What every order outside the cart needs: balance, address and office. */
export function zoneContent({ world, account }: Context, orgAndGroup: string) {
  const customer = customerOf(world, account);
  const { cartOrder, ...content } = confirmation(world, customer, orgAndGroup, []);
  const home = world.stores.find(({ customerId }) => customerId === customer.id);
  return { ...content, ...cartOrder, ...(home && homeOf(home)) };
}

export function projectContent(ask: Context) {
  const { world, account, fields } = ask;
  const project = projectOf(world, account.customerId, fields.mainId);
  return {
    ...zoneContent(ask, project.orgAndGroup),
    tradeType: '01',
    detail: { id: project.id, endDate: project.until, distributionFlag: '0' },
    detailList: makerLines(world, project),
  };
}

export const projectFamily = [
  ...main({
    'GET /engineering/getEngineerOrder.nd': ask => {
      const { status = '', projectApplyCode = '', projectName = '', searchStr = '' } = ask.fields;
      const found = own(ask)
        .filter(({ sellerId }) => !sellerId)
        .map(project => entry(ask.world, project))
        .filter(
          one =>
            (status === '' || one.status === `${status}`) &&
            one.projectCode.includes(projectApplyCode) &&
            one.projectName.includes(projectName) &&
            `${one.projectCode}${one.customerName}`.includes(searchStr),
        );
      const { list: engineeringOrders, ...counted } = page(found, ask.fields);
      return { engineeringOrders, ...counted };
    },
    'GET /engineering/checkIsOneProject/{id}/{orgId}.nd': ({ world, fields }) => {
      const asked = world.customers.find(({ id }) => `${id}` === fields.id);
      return { data: !!asked?.paysBySite && `${asked.paysBySite}` === fields.orgId };
    },
    'GET /engineering/engineerOrderDetail.nd': ask => {
      const { world, account, fields } = ask;
      const project = projectOf(world, account.customerId, fields.id);
      const { id, code, name, builder, site, until: endDate } = project;
      return {
        ...zoneContent(ask, project.orgAndGroup),
        canBuy: true,
        epProjectInfo: {
          id,
          projectCode: code,
          projectName: name,
          customerName: builder,
          customerAddr: site,
          endDate,
        },
        epInfoDetail: siteLines(world, project),
        deliveryList: deliveryMethodsOf('02', '01', '04').map(way => ({
          id: way.id,
          propertyName: way.name,
        })),
      };
    },
    'GET /engineering/findDeliverList.nd': ({ fields }) => ({
      data: deliveryMethodsOf(...ways(Number(fields.productNum))).map(({ id, code, name }) => ({
        id: `${id}`,
        propertyName: name,
        propertyValue: code,
      })),
    }),
    'POST /engineering/saveEngineerOrder.nd': ask => {
      const { world, account, fields } = ask;
      const project = projectOf(world, account.customerId, fields.id);
      const wanted: Fields[] = JSON.parse(fields.count || '[]');
      const order = placeProjectOrder(world, project, {
        ...termsOf(ask, asCart(fields)),
        orgAndGroup: project.orgAndGroup,
        lines: wanted
          .filter(({ count }) => Number(count))
          .map(({ id, count, retailPrice }) => {
            const line = project.lines.find(line => line.id === id) ?? refuse('商品不存在');
            return {
              productId: line.productId,
              quantity: Number(count),
              price: line.price,
              retailPrice: Number(retailPrice) || undefined,
            };
          }),
      });
      return { b2bOrderCode: order.code, serviceFeeCode: order.feeCode, orderId: order.id };
    },

    'GET /fxEngineering/selectKtMatkl.nd': ask => ({
      data: ask.world.materialGroups
        .filter(({ id }) =>
          own(ask).some(({ sellerId, orgAndGroup }) => sellerId && orgAndGroup.endsWith(`-${id}`)),
        )
        .map(({ id, code, name }) => ({ id, matklCode: code, matklName: name })),
    }),
    'GET /fxEngineering/findDlCust.nd': ask => ({
      data: ask.world.customers
        .filter(({ id }) => own(ask).some(({ sellerId }) => sellerId === id))
        .map(({ id, customerName, kdvCode, customerCode }) => ({
          custId: id,
          custName: customerName,
          kdvCode,
          mdmCode: customerCode,
        })),
    }),
    'POST /fxEngineering/queryEngineer.nd': ask =>
      page(
        own(ask)
          .filter(({ sellerId }) => `${sellerId}` === `${ask.fields.custId}`)
          .filter(({ orgAndGroup }) => orgAndGroup.endsWith(`-${ask.fields.matklId}`))
          .map(({ code, name, site, orgAndGroup }) => ({
            PROJECT_CODE: code,
            CUSTOMER_NAME: name,
            CUSTOMER_ADDR: site,
            ORG_ID: Number(orgAndGroup.split('-')[0]),
          })),
        ask.fields,
      ),
  }),
  ...dms({
    findProductListByEngineeringCode: ({ world, account, fields }) => {
      const project = projectOf(world, account.customerId, fields.engineeringCode);
      return {
        data: project.lines.map(line => {
          const { model, brand, colour, volume, productLabel } = gatewayProduct(
            productOf(world, line.productId),
          );
          return {
            id: line.productId,
            model,
            brand,
            color: colour,
            volume,
            label: productLabel,
            price: line.price,
            num: line.agreed - orderedOf(world, project, line),
          };
        }),
      };
    },
  }),
];
