import type {
  OpportunityLine,
  Opportunity as Shown,
} from '../../../app/api/records/potentialUsers';
import { isWithin } from '../dates';
import { type Context, type Fields, main, mainOpen, page, refuse } from '../kit';
import { picture, svg, text } from '../picture';
import { homeBy, saveHome } from '../world/homes';
import {
  addOpportunity,
  type Contact,
  changeOpportunity,
  stateOf as contactState,
  type Opportunity,
  opportunitiesOf,
  planContact,
  recordContact,
} from '../world/opportunities';
import { type KnownUser, ordersOfUser } from '../world/potentialUsers';
import { productOf } from '../world/products';
import { regionOf } from '../world/regions';
import { stateOf as repairState } from '../world/repairs';
import { named, ownUsers, userBy } from './potentialUsers';

const states: Record<string, string> = { 3: '跟进中', 1: '已成交', 2: '已流失' };

/** The lowest amount of each budget, in yuan. */
const least: Record<string, number> = {
  '5千以下': 3_000,
  '5千至1万': 5_000,
  '1万至3万': 10_000,
  '3万以上': 30_000,
};

/** The whole address, as most records show it. */
const whole = (townCode: string | undefined, address = '') => {
  const { provinceName = '', cityName = '', districtName = '', townName = '' } = regionOf(townCode);
  return [provinceName, cityName, districtName, townName, address].join('');
};

const next = (contacts: Contact[], about: number) =>
  contacts
    .filter(contact => contact.about === `${about}` && contactState(contact) === '未完成')
    .map(({ plan: planned }) => planned?.day ?? '')
    .sort()[0];

function opportunityOf({ world }: Context, user: KnownUser, opportunity: Opportunity): Shown {
  const { id, status, townCode, address, detailList, creator, created } = opportunity;
  const set = detailList.length > 1;
  const [planBuyTimeStr] = detailList.flatMap(line => line.planBuyTimeStr || []).sort();
  return {
    id,
    userId: user.id,
    userName: user.userName,
    phone: user.phone,
    status,
    statusStr: states[status],
    type: set ? '套购' : '单品',
    budget: detailList.reduce((sum, { budget = '' }) => sum + (least[budget] ?? 0), 0) || '',
    planBuyTimeStr,
    product: detailList.map(({ spartName }) => spartName).join('；'),
    followPeopleName: world.accounts.find(({ account }) => account === user.followPeople)?.userName,
    creator,
    createdDateStr: created,
    ...regionOf(townCode),
    address,
    addressFull: whole(townCode, address),
    detailList: detailList.map(line => ({
      ...line,
      type: set ? '套购' : '',
      planBuyTime: Date.parse(`${line.planBuyTimeStr}`) || undefined,
    })),
  };
}

const opportunityBy = (ask: Context, id: unknown) =>
  ask.world.opportunities.find(opportunity => `${opportunity.id}` === `${id}`) ??
  refuse('销售机会不存在');

const orders: Record<string, (one: Opportunity, shown: Shown, contacts: Contact[]) => string> = {
  'planBuyTime asc': (_, { planBuyTimeStr }) => planBuyTimeStr || '9',
  'budgetLower desc': (_, { budget }) => `${1e9 - Number(budget)}`,
  'plannedFollowUpTime asc': ({ id }, _, contacts) => next(contacts, id) || '9',
  'modifiedDate desc': ({ modified }) => `${1e15 - Date.parse(modified)}`,
};

function opportunityPage(ask: Context) {
  const { world, fields } = ask;
  const [from, to] = `${fields.planBuyTime || '_'}`.split('_');
  const [talkedFrom, talkedTo] = `${fields.lastFollowUpTime || '_'}`.split('_');
  const order = orders[fields.orderBy] ?? (() => '');
  const rows = ownUsers(ask)
    .flatMap(user =>
      opportunitiesOf(world, user).map(opportunity => ({
        one: opportunity,
        user,
        shown: opportunityOf(ask, user, opportunity),
      })),
    )
    .filter(({ one, user, shown }) => {
      const talks = world.contacts.filter(({ about, done }) => done && about === `${one.id}`);
      return (
        (!fields.id || `${one.id}` === `${fields.id}`) &&
        (!fields.status || one.status === fields.status) &&
        (!fields.spartId || one.detailList.some(({ spartId }) => spartId === fields.spartId)) &&
        (!fields.shopId || `${user.shopInfoId}` === fields.shopId) &&
        (!fields.followPeopleAccount || user.followPeople === fields.followPeopleAccount) &&
        (!fields.budgetLower ||
          one.detailList.some(({ budget }) => budget === named(14927471376, fields.budgetLower))) &&
        (!fields.planBuyTime || isWithin(shown.planBuyTimeStr ?? '', from, to)) &&
        (!fields.lastFollowUpTime ||
          talks.some(({ created }) => isWithin(created, talkedFrom, talkedTo)))
      );
    })
    .map(row => ({ ...row, rank: order(row.one, row.shown, world.contacts) }))
    .sort((a, b) => a.rank.localeCompare(b.rank));
  const { list, totalPage } = page(rows, fields);
  return { list: list.map(({ shown }) => shown), totalPages: totalPage };
}

function contactOf(contact: Contact) {
  const { id, plan: planned, done, created, creator } = contact;
  return {
    id,
    finish: contactState(contact),
    createDateStr: created,
    creator,
    visitWayName: planned?.way,
    visitDateStr: planned?.day,
    visitResult: planned?.subject ?? (done ? null : '新增销售机会'),
    ...done,
  };
}

/** A record of a talk also changes the opportunity's status. */
function write({ world, account, fields }: Context, user: KnownUser) {
  const { id, shopPotential, userLables, visitType } = fields;
  const { finishVisitWayName, finishVisitResult, pictureId } = fields;
  const about = { userId: user.id, about: `${id}`, creator: account.userName };
  const done: Fields = { finishVisitWayName, finishVisitResult, pictureId };
  if (visitType === '2') {
    const known = world.opportunities.find(opportunity => `${opportunity.id}` === `${id}`);
    if (!known) refuse('销售机会不存在');
    else {
      const before = states[known.status];
      changeOpportunity(world, known, shopPotential);
      if (before !== states[known.status]) done.statusMemo = `${before}→${states[known.status]}`;
    }
    user.labelList = userLables.map(({ labelId }: Fields) => labelId);
  }
  recordContact(world, { ...about, done });
  const { visitDateNew, visitWayNameNew, visitResultNew } = fields;
  if (visitDateNew)
    planContact(world, {
      ...about,
      plan: { day: visitDateNew, way: visitWayNameNew ?? '', subject: visitResultNew ?? '' },
    });
}

const opportunitySent = ({ fields }: Context) => ({
  userId: Number(fields.userId),
  townCode: fields.townCode,
  address: fields.address,
  detailList: fields.detailList as OpportunityLine[],
});

const stems: Record<string, string> = {
  ds: '电视',
  bx: '冰箱',
  lg: '冷柜',
  kt: '空调',
  xyj: '洗衣机',
  cw: '厨卫',
};

export const opportunityFamily = [
  ...main({
    'GET /fast/userReport/potentialSpart.nd': ({ world }) => ({
      list: world.materialGroups.map(({ id, name }) => ({ spartCode: `${id}`, spartName: name })),
    }),
    'GET /comm/getDefevtiveProByMatkl.nd': ({ world, fields }) => ({
      list: [...new Set(world.products.map(({ model }) => model))]
        .filter(model => model.toLowerCase().includes(`${fields.term}`.toLowerCase()))
        .slice(0, 20),
    }),

    'GET /fast/potential/shopPotentialProductList/page.nd': opportunityPage,
    'GET /fast/potential/shopPotentialProduct/page.nd': ask => {
      const user = userBy(ask, ask.fields.userId);
      return {
        list: opportunitiesOf(ask.world, user)
          .filter(({ id }) => !ask.fields.id || `${id}` === `${ask.fields.id}`)
          .map(opportunity => opportunityOf(ask, user, opportunity)),
      };
    },
    'POST /shopPotentialProduct/save.nd': ask => {
      addOpportunity(ask.world, ask.account, opportunitySent(ask));
    },
    'POST /shopPotentialProduct/update.nd': ask => {
      changeOpportunity(ask.world, opportunityBy(ask, ask.fields.id), opportunitySent(ask));
    },
    'POST /shopPotentialProduct/delete.nd': ask => {
      const gone = opportunityBy(ask, ask.fields.id);
      ask.world.opportunities = ask.world.opportunities.filter(opportunity => opportunity !== gone);
    },

    'POST /fast/potential/shopPotentialVisit/page.nd': ({ world, fields }) => ({
      list: world.contacts
        .filter(({ about }) => about === (fields.shopPotentialId || fields.shopPotentialBuyId))
        .map(contactOf),
    }),
    'POST /shopPotentialVisit/saveToPhone.nd': ({ world, account, fields }) => {
      for (const one of fields.list)
        planContact(world, {
          userId: Number(one.shopPotentialUserId),
          creator: account.userName,
          about: `${one.shopPotentialId || one.shopPotentialBuyId}`,
          plan: { day: one.visitDate, way: one.visitWayName, subject: one.visitResult },
        });
    },
    'POST /shopPotentialVisit/update.nd': ask =>
      write(ask, userBy(ask, ask.fields.shopPotentialUserId)),

    'GET /fast/potential/shopPotentialHourse/page.nd': ({ world, fields }) => ({
      list: world.homes
        .filter(({ userId }) => `${userId}` === `${fields.userId}`)
        .filter(({ id }) => !fields.id || `${id}` === `${fields.id}`)
        .map(({ townCode, ...home }) => ({
          ...home,
          ...regionOf(townCode),
          addressFull: whole(townCode, home.address),
        })),
    }),
    'POST /shopPotentialUserDetail/save.nd': ({ world, account, fields }) =>
      saveHome(world, account, fields),
    'POST /shopPotentialUserDetail/update.nd': ({ world, account, fields }) =>
      saveHome(world, account, fields, homeBy(world, fields.id)),
    'POST /shopPotentialUserDetail/delete.nd': ({ world, fields }) => {
      const gone = homeBy(world, fields.id);
      world.homes = world.homes.filter(home => home !== gone);
    },

    'GET /fast/potential/shopPotentialBuyRecord/page.nd': ask => {
      const user = userBy(ask, ask.fields.userId);
      return {
        list: ordersOfUser(ask.world, user).flatMap(
          ({ lines, created, contact, town, address, dataSource }) =>
            lines.map(({ id, productId, quantity, price, retailPrice }) => {
              const { group, model, colour } = productOf(ask.world, productId);
              return {
                id,
                userId: user.id,
                spartName: group.name,
                product: model,
                colour,
                selfOrder: dataSource === 'O2O' ? 'N' : 'Y',
                price: retailPrice ?? price,
                productNum: quantity,
                buyTimeStr: created,
                receiver: contact,
                addressFull: whole(town, address),
                installFlag: group.code === 'LG' ? 'N' : 'Y',
                repairFlag: 'Y',
              };
            }),
        ),
      };
    },
    'GET /fast/potential/shopPotentialAfterSales/page.nd': ask => {
      const user = userBy(ask, ask.fields.userId);
      return {
        list: ask.world.repairs
          .filter(({ userPhone, draft }) => userPhone === user.phone && !draft)
          .map(repair => ({
            spartName: repair.spart,
            product: repair.product,
            serviceTimeStr: repair.day,
            serviceTypeName: repair.type === 1 ? '安装' : '维修',
            statusName: repairState(ask.world, repair),
          })),
      };
    },
  }),
  ...mainOpen({
    // The first picture is for sold goods, the second for goods that aren't sold yet.
    'GET /assets/images/potential/{name}': ({ fields }) => {
      const [, stem = '', lit] = /^([a-z]*)([12])\.png$/.exec(fields.name) ?? [];
      const colour = lit === '1' ? '#00AAA6' : '#7C93B2';
      return picture(
        svg(
          48,
          48,
          lit === '1' ? '#E6F6F6' : '#EEF2F7',
          text(stems[stem]?.[0] ?? '家', 24, colour),
        ),
      );
    },
  }),
];
