import { MainApiClient as api, ask, raw } from '../../../api';
import type { ZoneContent, ZoneGoods } from '../../../api/records/orderForms';
import { toUser } from '../../../business/order/checks';
import {
  loadSalesStores,
  makerFields,
  readPlacedOrder,
  type SupplierGroup,
} from '../../../business/order/maker';
import { type CreditedStore, regionCodes } from '../../../business/order/order';
import type { PlacedOrder } from '../../../business/order/spec';
import type { Fact } from '../../../ComponentLibrary';
import { spanOf } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { distributorFields } from '../distributor';
import { serviceCodes } from '../services';
import { loadSiteStores } from '../zone';
import type { Params, SpecialOrder } from './order';

type ZoneOrder = Pick<SpecialOrder, 'id' | 'goods' | 'isGone' | 'endDate'> &
  Partial<Pick<SpecialOrder, 'about' | 'contact' | 'phone' | 'project' | 'balance'>>;

interface Zone {
  title: string;
  load: (
    selectedGoods: ZoneGoods[],
    wholeOffer?: unknown,
  ) => Promise<{ content: ZoneContent; zoneOrder: ZoneOrder }>;
  stores: (group: SupplierGroup) => Promise<CreditedStore[]>;
  send: (order: SpecialOrder) => Promise<PlacedOrder>;
}

/** The fields that all zones need, named as in an order from the cart. */
function commonFields(order: SpecialOrder) {
  const { day, endDate } = order;
  return {
    ...makerFields(order),
    // Zones get the town of the form, even if the goods go to a warehouse.
    town: regionCodes(order).town,
    maxEndDate: endDate,
    endDate,
    arrivalTimeStr: day && `${day} 00:00:00`,
    serviceTypeCodes: serviceCodes(order),
    ...distributorFields(order),
  };
}

const specialOffers: Zone = {
  title: '特惠单确认',
  stores: loadSalesStores,
  async load(selectedGoods, byOffer) {
    const query = byOffer
      ? { mainId: selectedGoods.map(({ id, preferentialId }) => preferentialId ?? id).join(',') }
      : {
          ids: selectedGoods.map(({ id }) => id).join(','),
          counts: selectedGoods.map(({ counts = 0 }) => counts).join(','),
        };
    const answer = await ask(api.preferential_preferOrderDetailnd_GET, query);
    const { detail, ...content } = answer;
    const [orgId = '', matklId = ''] = detail.orgMatkl.split('-');
    const offerLines: ZoneGoods[] = detail.plList ?? [];
    return {
      content: { ...content, orgId, matklId },
      zoneOrder: {
        id: detail.id,
        goods: selectedGoods.map(product => {
          const { productId, billPrice = product.billPrice } =
            byKey(offerLines, product.id, 'id') ?? {};
          return { ...product, productId, billPrice };
        }),
        isGone: offerLines.some(({ productId }) => !productId),
        balance: detail.balanceDTO ?? {},
        endDate: detail.endDate,
        contact: detail.contacts ?? '',
        phone: detail.contactMobile ?? '',
        about: [
          ['项目编码', detail.reportCode],
          ['供应商', detail.fwOrgName],
          ['订单状态', detail.status],
          ['有效期', spanOf(detail.startDate, detail.endDate, '至')],
          ['发布时间', detail.createDate],
        ],
      },
    };
  },
  async send(order) {
    // This zone has other names for the end user's fields, and no rebates.
    const { billTo, contact, mobile, orderCode, labelList, sourceId, ...others } =
      commonFields(order);
    const { orderRebate, address3, district, ...fields } = others;
    const request = {
      ...fields,
      ...(toUser(order) && { address3, district }),
      id: order.id,
      plList: order.lines
        .filter(({ quantity }) => quantity > 0)
        .map(({ id, quantity }) => ({ id, count: quantity })),
      billToId: billTo,
      contacts: contact,
      contactMobile: mobile,
      purchaseCode: orderCode,
      orgMatkl: `${order.orgId}-${order.matklId}`,
    };
    return readPlacedOrder(await ask(api.preferential_saveProductnd_POST, request, raw));
  },
};

const constructionProjects: Zone = {
  title: '工程单确认',
  stores: loadSiteStores,
  async load(selectedGoods) {
    const query = { id: selectedGoods.map(({ id }) => id).join(',') };
    const answer = await ask(api.engineering_engineerOrderDetailnd_GET, query);
    const { epProjectInfo: project, epInfoDetail = [], canBuy, ...content } = answer;
    const { profit, sapRebateAccount } = answer;
    const siteFacts: Fact[] = [
      ['项目编码', project.projectCode],
      ['供应商', project.orgId_name],
      ['项目名称', project.projectName],
      ['项目类型', project.projectPurpose_name],
      ['使用单位', project.customerName],
      ['招标单位', project.contractOrg_name],
      ['工程地址', project.customerAddr],
      ['经办人', project.agent],
      ['联系电话', project.customerTel],
      ['有效期', spanOf(project.beginDate, project.endDate, '至')],
    ];
    return {
      content,
      zoneOrder: {
        id: project.id,
        endDate: project.endDate,
        about: siteFacts,
        isGone: !canBuy,
        goods: epInfoDetail.map(product => ({
          ...product,
          productId: product.product_id,
        })),
        project: { profit, sapRebateAccount, projectApplyCode: project.projectApplyCode },
      },
    };
  },
  async send(order) {
    const { store } = order.chosen;
    const { trans, billTo, address1, address3, address4, address7, ...others } =
      commonFields(order);
    // Orders for building sites have no subsidies and no delivery fees.
    const { mobile, orderCode, haveDeliveryFee, isCountrySubsidy, ...fields } = others;
    // Only goods for an end user are shipped to the owner of the store.
    const goesToUser = toUser(order);
    const request = {
      ...fields,
      id: order.id,
      ...order.project,
      count: JSON.stringify(order.lines.map(({ id, quantity }) => ({ id, count: quantity }))),
      transValue: trans,
      deliveryTypeId: trans,
      billToId: billTo,
      shipToId: address1,
      contactPhone: mobile,
      purchaseCode: orderCode,
      address: address3,
      ifDistributionSales: store?.ifDistributorShop ?? '',
      fxShipToAddress: address4,
      fxShipToId: goesToUser ? store?.customerInfoId : address7,
      ...(goesToUser && { projectSalesTypeId: order.salesType?.key }),
    };
    return readPlacedOrder(await ask(api.engineering_saveEngineerOrdernd_POST, request, raw));
  },
};

const packages: Zone = {
  title: '套购单确认',
  stores: loadSalesStores,
  async load(selectedGoods) {
    const query = { id: selectedGoods.map(({ id }) => id).join(',') };
    const answer = await ask(api.packageActivity_packageDetailnd_GET, query);
    const { salesPackage, packageProducts: goods = [], canBuy, ...content } = answer;
    const { id, endDate } = salesPackage;
    return { content, zoneOrder: { id, endDate, goods, isGone: !canBuy } };
  },
  async send(order) {
    const { balance } = order;
    const { labelList, sourceId, gender, district, ...fields } = commonFields(order);
    const request = {
      ...fields,
      id: order.id,
      num: order.sets,
      rebateAccount: balance.rebateAccount,
      rebateValue: balance.rebate,
    };
    const answer = await ask(api.packageActivity_saveOrdernd_POST, request, raw);
    const placedOrder = readPlacedOrder(answer);
    return { ...placedOrder, orderCode: answer.orderCode || placedOrder.orderCode };
  },
};

export const zones: Record<Params['type'], Zone> = {
  tehui: specialOffers,
  gongcheng: constructionProjects,
  taogou: packages,
};
