import { hoursAfter, hoursSince, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';

/** A company in the official register. */
interface Company {
  creditCode: string;
  fullName: string;
  regNumber: string;
  companyOrgType: string;
  address: string;
  legalPerson: string;
  /** The company is closed: headquarters rejects it. */
  closed?: boolean;
}

const limited = '有限责任公司(自然人投资或控股)';

export const companies: Company[] = [
  {
    creditCode: '91370212MA3CLAN01X',
    fullName: '青岛蓝湾电子商务有限公司',
    regNumber: '370212200123456',
    companyOrgType: limited,
    legalPerson: '何蓝',
    address: '山东省青岛市崂山区海尔路18号',
  },
  {
    creditCode: '91370203MA3CYUN02Y',
    fullName: '青岛云帆家电销售有限公司',
    regNumber: '370203200234567',
    companyOrgType: limited,
    legalPerson: '于帆',
    address: '山东省青岛市市南区香港中路66号',
  },
  {
    creditCode: '92370281MA3CJIA03G',
    fullName: '胶州佳和电器店',
    regNumber: '370281600345678',
    companyOrgType: '个体工商户',
    legalPerson: '马佳和',
    address: '山东省青岛市胶州市福州南路9号',
  },
  {
    creditCode: '91370102MA3CSHU04K',
    fullName: '济南曙光网络科技有限公司',
    closed: true,
    regNumber: '370102200456789',
    companyOrgType: limited,
    legalPerson: '林曙光',
    address: '山东省济南市历下区解放路112号',
  },
];

/** The platforms on which merchants sell, and their kinds of shop. */
export const platforms = [
  { code: '31', name: '云淘集市', kinds: ['旗舰店', '专卖店', '专营店'] },
  { code: '32', name: '东仓商城', kinds: ['自营店', '旗舰店'] },
  { code: '33', name: '邻里直播', kinds: ['直播间', '店播'] },
].map(({ kinds, ...platform }) => ({
  ...platform,
  kinds: kinds.map((name, index) => ({ code: `${platform.code}${index + 1}`, name })),
}));

/** The application of a merchant without an account who wants to sell online. */
interface OnlineApplication {
  id: number;
  /** The data from the form. */
  sent: Fields;
  created: string;
  /** The latest application for a shop, once the merchant is authorised. */
  shop?: { sent: Fields; created: string };
}

/** The application of a merchant who wants to sell in a shop. */
interface OfflineApplication {
  id: number;
  sent: Fields;
  created: string;
}

declare module './' {
  interface World {
    applications: { online: OnlineApplication[]; offline: OfflineApplication[] };
  }
}

export const applicationOf = (world: World, id: unknown) =>
  world.applications.online.find(onlineApplication => `${onlineApplication.id}` === `${id}`) ??
  refuse('未查询到入驻申请');

export const companyOf = ({ sent }: OnlineApplication) =>
  companies.find(({ creditCode }) => creditCode === sent.unifiedSocialCreditCode);

/** The time that each step of the approval takes. */
const decisionHours = 24;

/** The times at which an application was decided, authorised and so on; undefined for steps in the future. */
export function progressOf(world: World, application: OnlineApplication) {
  const { created, shop } = application;
  const reachedAt = (moment: string | undefined, days: number) =>
    moment && hoursSince(world, moment) >= days * decisionHours
      ? hoursAfter(moment, days * decisionHours)
      : undefined;
  const isRefused = companyOf(application)?.closed;
  return {
    checked: reachedAt(created, 1),
    refused: isRefused,
    authorised: isRefused ? undefined : reachedAt(created, 2),
    applied: shop?.created,
    finished: reachedAt(shop?.created, 1),
    /** Shop numbers that begin with 0 are rejected. */
    turnedDown: `${shop?.sent.channelShopId}`.startsWith('0'),
  };
}

export function applyOnline(world: World, form: Fields) {
  const application: OnlineApplication = { id: world.nextId(), sent: form, created: timeIn(world) };
  world.applications.online.unshift(application);
  return application;
}

/** Applies for a shop. This is possible once the merchant is authorised, and again after a rejection. */
export function applyForShop(world: World, { intentionCustApplyId, ...sent }: Fields) {
  const application = applicationOf(world, intentionCustApplyId);
  const { authorised, applied, finished, turnedDown } = progressOf(world, application);
  if (!authorised) refuse('授权书尚未生成，暂不能申请建店');
  if (applied && !(finished && turnedDown)) refuse('建店申请已提交，请勿重复提交');
  application.shop = { sent, created: timeIn(world) };
}

/** Returns -1 if the company already exists, 1 if the phone number does, otherwise 0. */
export function findDuplicate(world: World, { companyFullName, contactPhone }: Fields) {
  const { customers, accounts, applications } = world;
  const sentForms = applications.offline.map(({ sent }) => sent);
  const names = [
    ...customers.map(({ customerName }) => customerName),
    ...sentForms.map(({ r_companyFullName }) => r_companyFullName),
  ];
  const phones = [
    ...accounts.map(({ mobile }) => mobile),
    ...sentForms.map(({ r_contactPhone }) => r_contactPhone),
  ];
  if (names.includes(companyFullName)) return -1;
  return phones.includes(contactPhone) ? 1 : 0;
}

export function applyOffline(world: World, form: Fields) {
  const application = { id: world.nextId(), sent: form, created: timeIn(world) };
  world.applications.offline.unshift(application);
  return application;
}

/** One application for each possible result. */
addToWorld('applications', world => {
  world.applications = { online: [], offline: [] };
  const certificate = { id: `${world.nextId()}` };
  world.files.set(certificate.id, 'text');
  const apply = (days: number, phone: string, company?: Company) => {
    world.ahead = -24 * days;
    return applyOnline(world, {
      contactName: company?.legalPerson,
      contactPhone: phone,
      telephone: '0532-88880001',
      customerFullName: company?.fullName,
      unifiedSocialCreditCode: company?.creditCode,
      legalPerson: company?.legalPerson,
      spartCode: 'BX',
      threeInOneAttachment: certificate,
      shopFullName: '',
      secondLabelId: '31',
      thirdLabelId: '312',
      townId: '370212001000',
      detailedAddress: '海岸路18号',
      bankName: '青岛银行崂山支行',
      bankAccount: '6200370212000018',
      applyReason: '希望在平台开设澜岳专卖店',
    });
  };
  const [, sailing, harmony, dawn] = companies;
  const application = apply(12, '13700000001', harmony);
  application.shop = {
    sent: { channelShopId: '880021', applyReason: '主营冰箱与洗衣机' },
    created: timeIn(world, 24 * 4),
  };
  apply(5, '13700000002', sailing);
  apply(3, '13700000003', dawn);
  world.ahead = 0;
  return world.applications;
});
