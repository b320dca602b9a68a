import { phaseOf } from '../dates';
import { type Context, dms, type Fields, main, page, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { deliveryMethodsOf } from '../world/delivery';
import { gatewayProduct, labelsOf, type Product, productOf } from '../world/products';
import { orderedOf, type Project, placeProjectOrder, projectOf } from '../world/projects';
import type { Store } from '../world/stores';
import { confirmation } from './cart';
import { termsOf } from './terms';

const ownProjects = ({ world, account }: Context) =>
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

/** A project's lines with the field names of the maker's back end. */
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
      errorMessage: line.blockedReason ?? '',
    };
  });

/** A project's lines with the field names of the purchase tab. */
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

/** A project with the field names of lists. */
function projectRow(world: World, project: Project) {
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

/** The default region for deliveries: that of the dealer's store. */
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

/** The delivery methods for a number of pieces. Five or more can be delivered to the building site. */
const deliveryCodesFor = (pieces: number) =>
  pieces >= 5 ? ['02', '07', '04', '08'] : ['02', '01', '04'];

/** Renames the fields of an engineering order to those of an order from the cart. */
const withCartNames = (fields: Fields): Fields => ({
  ...fields,
  trans: fields.deliveryTypeId,
  mobile: fields.contactPhone,
  address1: fields.shipToId,
  address3: fields.address,
  billTo: fields.billToId,
  orderCode: fields.purchaseCode,
});

/** The data that each order outside the cart needs: balance, addresses and office. */
export function zoneContent({ world, account }: Context, orgAndGroup: string) {
  const customer = customerOf(world, account);
  const { cartOrder, ...content } = confirmation(world, customer, orgAndGroup, []);
  const store = world.stores.find(({ customerId }) => customerId === customer.id);
  return { ...content, ...cartOrder, ...(store && homeOf(store)) };
}

export function projectContent(context: Context) {
  const { world, account, fields } = context;
  const project = projectOf(world, account.customerId, fields.mainId);
  return {
    ...zoneContent(context, project.orgAndGroup),
    tradeType: '01',
    detail: { id: project.id, endDate: project.until, distributionFlag: '0' },
    detailList: makerLines(world, project),
  };
}

export const projectFamily = [
  ...main({
    'GET /engineering/getEngineerOrder.nd': context => {
      const {
        status = '',
        projectApplyCode = '',
        projectName = '',
        searchStr = '',
      } = context.fields;
      const projects = ownProjects(context)
        .filter(({ sellerId }) => !sellerId)
        .map(project => projectRow(context.world, project))
        .filter(
          row =>
            (status === '' || row.status === `${status}`) &&
            row.projectCode.includes(projectApplyCode) &&
            row.projectName.includes(projectName) &&
            `${row.projectCode}${row.customerName}`.includes(searchStr),
        );
      const { list: engineeringOrders, ...counts } = page(projects, context.fields);
      return { engineeringOrders, ...counts };
    },
    'GET /engineering/checkIsOneProject/{id}/{orgId}.nd': ({ world, fields }) => {
      const customer = world.customers.find(({ id }) => `${id}` === fields.id);
      return { data: !!customer?.paysBySite && `${customer.paysBySite}` === fields.orgId };
    },
    'GET /engineering/engineerOrderDetail.nd': context => {
      const { world, account, fields } = context;
      const project = projectOf(world, account.customerId, fields.id);
      const { id, code, name, builder, site, until: endDate } = project;
      return {
        ...zoneContent(context, project.orgAndGroup),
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
        deliveryList: deliveryMethodsOf('02', '01', '04').map(method => ({
          id: method.id,
          propertyName: method.name,
        })),
      };
    },
    'GET /engineering/findDeliverList.nd': ({ fields }) => ({
      data: deliveryMethodsOf(...deliveryCodesFor(Number(fields.productNum))).map(
        ({ id, code, name }) => ({
          id: `${id}`,
          propertyName: name,
          propertyValue: code,
        }),
      ),
    }),
    'POST /engineering/saveEngineerOrder.nd': context => {
      const { world, account, fields } = context;
      const project = projectOf(world, account.customerId, fields.id);
      const lines: Fields[] = JSON.parse(fields.count || '[]');
      const order = placeProjectOrder(world, project, {
        ...termsOf(context, withCartNames(fields)),
        orgAndGroup: project.orgAndGroup,
        lines: lines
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

    'GET /fxEngineering/selectKtMatkl.nd': context => ({
      data: context.world.materialGroups
        .filter(({ id }) =>
          ownProjects(context).some(
            ({ sellerId, orgAndGroup }) => sellerId && orgAndGroup.endsWith(`-${id}`),
          ),
        )
        .map(({ id, code, name }) => ({ id, matklCode: code, matklName: name })),
    }),
    'GET /fxEngineering/findDlCust.nd': context => ({
      data: context.world.customers
        .filter(({ id }) => ownProjects(context).some(({ sellerId }) => sellerId === id))
        .map(({ id, customerName, kdvCode, customerCode }) => ({
          custId: id,
          custName: customerName,
          kdvCode,
          mdmCode: customerCode,
        })),
    }),
    'POST /fxEngineering/queryEngineer.nd': context =>
      page(
        ownProjects(context)
          .filter(({ sellerId }) => `${sellerId}` === `${context.fields.custId}`)
          .filter(({ orgAndGroup }) => orgAndGroup.endsWith(`-${context.fields.matklId}`))
          .map(({ code, name, site, orgAndGroup }) => ({
            PROJECT_CODE: code,
            CUSTOMER_NAME: name,
            CUSTOMER_ADDR: site,
            ORG_ID: Number(orgAndGroup.split('-')[0]),
          })),
        context.fields,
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
