/*
 * Serves the pages on potential customers: sales opportunities, contacts with customers, homes,
 * past purchases and repairs, and the small pictures for them. Stored opportunities pass through
 * opportunityOf, which adds the user's data and derived values such as budget and type; list
 * filters and sorting use both the stored and the derived form. Contacts point to their subject by
 * a subjectId kept as text, so ids are converted before comparing. Handlers that change or delete
 * a record look it up first, so that an unknown id is refused before anything changes.
 */
import type {
  OpportunityLine,
  Opportunity as OpportunityRecord,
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
import { entryName, ownUsers, userBy } from './potentialUsers';

/**
 * Labels for the status of an opportunity, used in its record and in the note about a change of
 * status.
 */
const states: Record<string, string> = { 3: '跟进中', 1: '已成交', 2: '已流失' };

/** The lowest amount of each budget, in yuan. */
const lowestAmounts: Record<string, number> = {
  '5千以下': 3_000,
  '5千至1万': 5_000,
  '1万至3万': 10_000,
  '3万以上': 30_000,
};

/** The full address, with the names of the regions. */
const fullAddress = (townCode: string | undefined, address = '') => {
  // The defaults make a missing region vanish from the address instead of appearing as
  // "undefined". The parts run from the largest to the smallest without separators.
  const { provinceName = '', cityName = '', districtName = '', townName = '' } = regionOf(townCode);
  return [provinceName, cityName, districtName, townName, address].join('');
};

/**
 * Finds the earliest planned day among the unfinished contacts of an opportunity. Days are sorted
 * as text, which works because they begin with the year. The result is undefined if nothing is
 * planned.
 */
const nextContactDay = (contacts: Contact[], opportunityId: number) =>
  contacts
    .filter(
      contact => contact.subjectId === `${opportunityId}` && contactState(contact) === '未完成',
    )
    .map(({ plan: planned }) => planned?.day ?? '')
    .sort()[0];

/**
 * Builds the record for the pages without changing the stored opportunity. The customer's name and
 * phone come from the user, so they follow later changes there.
 */
function opportunityOf(
  { world }: Context,
  user: KnownUser,
  opportunity: Opportunity,
): OpportunityRecord {
  const { id, status, townCode, address, detailList, creator, created } = opportunity;
  // More than one line makes the opportunity a set, which also marks its individual lines below.
  const set = detailList.length > 1;
  // The earliest day of purchase among the lines. "|| []" makes flatMap drop lines without a day;
  // if none has one, the result is undefined.
  const [planBuyTimeStr] = detailList.flatMap(line => line.planBuyTimeStr || []).sort();
  // The budget adds the lowest amounts of the lines: 5千至1万 and 3万以上 give 5000 + 30000 = 35000. An
  // unknown budget counts as 0, and a total of 0 goes out as an empty text. For a line without a
  // readable day, Date.parse gives NaN, which becomes undefined.
  return {
    id,
    userId: user.id,
    userName: user.userName,
    phone: user.phone,
    status,
    statusStr: states[status],
    type: set ? '套购' : '单品',
    budget:
      detailList.reduce((sum, { budget = '' }) => sum + (lowestAmounts[budget] ?? 0), 0) || '',
    planBuyTimeStr,
    product: detailList.map(({ spartName }) => spartName).join('；'),
    followPeopleName: world.accounts.find(({ account }) => account === user.followPeople)?.userName,
    creator,
    createdDateStr: created,
    ...regionOf(townCode),
    address,
    addressFull: fullAddress(townCode, address),
    detailList: detailList.map(line => ({
      ...line,
      type: set ? '套购' : '',
      planBuyTime: Date.parse(`${line.planBuyTimeStr}`) || undefined,
    })),
  };
}

const opportunityBy = (context: Context, id: unknown) =>
  context.world.opportunities.find(opportunity => `${opportunity.id}` === `${id}`) ??
  refuse('销售机会不存在');

/**
 * Each function returns a text that is compared in ascending order. For planned days, "9" puts
 * rows without a day last, since years begin with a lower digit. For the latest change first, the
 * time is subtracted from 1e15: 1,700,000,000,000 gives 998,300,000,000,000, and a later time
 * gives a smaller number with as many digits.
 */
const sortKeys: Record<
  string,
  (opportunity: Opportunity, record: OpportunityRecord, contacts: Contact[]) => string
> = {
  'planBuyTime asc': (_, { planBuyTimeStr }) => planBuyTimeStr || '9',
  'budgetLower desc': (_, { budget }) => `${1e9 - Number(budget)}`,
  'plannedFollowUpTime asc': ({ id }, _, contacts) => nextContactDay(contacts, id) || '9',
  'modifiedDate desc': ({ modified }) => `${1e15 - Date.parse(modified)}`,
};

function opportunityPage(context: Context) {
  const { world, fields } = context;
  // A range arrives as two days joined by an underscore. If none is given, "_" yields two empty
  // texts, and the filter below skips the range anyway.
  const [from, to] = `${fields.planBuyTime || '_'}`.split('_');
  const [talkedFrom, talkedTo] = `${fields.lastFollowUpTime || '_'}`.split('_');
  // An unknown or missing order gives all rows the same empty rank. The sort is stable, so they
  // then keep the order in which they were collected.
  const sortKey = sortKeys[fields.orderBy] ?? (() => '');
  // Rows start from ownUsers, so the filters below can only narrow what that returns.
  const rows = ownUsers(context)
    .flatMap(user =>
      opportunitiesOf(world, user).map(opportunity => ({
        opportunity,
        user,
        record: opportunityOf(context, user, opportunity),
      })),
    )
    .filter(({ opportunity, user, record }) => {
      // Only contacts that took place count as talks; those that are merely planned have no done.
      const talks = world.contacts.filter(
        ({ subjectId, done }) => done && subjectId === `${opportunity.id}`,
      );
      // Filters that aren't given are skipped, and the others must all hold. For the product group
      // and the budget one matching line is enough, and it needn't be the same line for both.
      // Lines store the budget as a label, so the requested value is first turned into its name.
      return (
        (!fields.id || `${opportunity.id}` === `${fields.id}`) &&
        (!fields.status || opportunity.status === fields.status) &&
        (!fields.spartId ||
          opportunity.detailList.some(({ spartId }) => spartId === fields.spartId)) &&
        (!fields.shopId || `${user.shopInfoId}` === fields.shopId) &&
        (!fields.followPeopleAccount || user.followPeople === fields.followPeopleAccount) &&
        (!fields.budgetLower ||
          opportunity.detailList.some(
            ({ budget }) => budget === entryName(14927471376, fields.budgetLower),
          )) &&
        (!fields.planBuyTime || isWithin(record.planBuyTimeStr ?? '', from, to)) &&
        (!fields.lastFollowUpTime ||
          talks.some(({ created }) => isWithin(created, talkedFrom, talkedTo)))
      );
    })
    .map(row => ({ ...row, rank: sortKey(row.opportunity, row.record, world.contacts) }))
    .sort((a, b) => a.rank.localeCompare(b.rank));
  // Paging comes after filtering and sorting; otherwise only the rows within a page would be in
  // order.
  const { list, totalPage } = page(rows, fields);
  // The stored opportunity, the user and the rank served only the filters and the sort, so just
  // the record goes out.
  return { list: list.map(({ record }) => record), totalPages: totalPage };
}

function contactOf(contact: Contact) {
  const { id, plan: planned, done, created, creator } = contact;
  // Contacts can have a plan, a result or neither. Without a plan, visitResult is null if the
  // contact took place, and otherwise the entry reads as a newly added opportunity. The fields of
  // done are spread last and so win over the ones above.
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

/** Saves a contact with a customer, and changes the status of the opportunity. */
function saveContact({ world, account, fields }: Context, user: KnownUser) {
  const { id, shopPotential, userLables, visitType } = fields;
  const { finishVisitWayName, finishVisitResult, pictureId } = fields;
  // Shared by the finished contact and the next planned one, so both belong to the same customer
  // and subject.
  const contact = { userId: user.id, subjectId: `${id}`, creator: account.userName };
  const done: Fields = { finishVisitWayName, finishVisitResult, pictureId };
  // Only this type of visit changes the opportunity and the customer's labels. Others just record
  // the contact.
  if (visitType === '2') {
    const opportunity = world.opportunities.find(opportunity => `${opportunity.id}` === `${id}`);
    if (!opportunity) refuse('销售机会不存在');
    else {
      // Must be read before changeOpportunity, because the code below reads the new status from
      // the same object.
      const previousState = states[opportunity.status];
      changeOpportunity(world, opportunity, shopPotential);
      // Notes the change only if the label differs, for example 跟进中→已成交.
      if (previousState !== states[opportunity.status])
        done.statusMemo = `${previousState}→${states[opportunity.status]}`;
    }
    // Replaces the customer's labels with the ids sent, so a label missing from the request is
    // removed.
    user.labelList = userLables.map(({ labelId }: Fields) => labelId);
  }
  // Comes after the change of the opportunity, so that done already contains the note about the
  // status.
  recordContact(world, { ...contact, done });
  const { visitDateNew, visitWayNameNew, visitResultNew } = fields;
  // A new day adds a separate planned contact. Without one, nothing further is planned, even if a
  // way or a result was sent.
  if (visitDateNew)
    planContact(world, {
      ...contact,
      plan: { day: visitDateNew, way: visitWayNameNew ?? '', subject: visitResultNew ?? '' },
    });
}

/**
 * Used for adding as well as changing, so both take the same fields from a request. The cast
 * doesn't check detailList; the lines are passed on as they arrive.
 */
const opportunityFields = ({ fields }: Context) => ({
  userId: Number(fields.userId),
  townCode: fields.townCode,
  address: fields.address,
  detailList: fields.detailList as OpportunityLine[],
});

/**
 * Keyed by the letters in a picture's name. Only the first character is drawn, so bx shows 冰.
 */
const familyNames: Record<string, string> = {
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
    'GET /fast/potential/shopPotentialProduct/page.nd': context => {
      // Looking up the user first settles whose opportunities are listed; the id then narrows them
      // to one if it is given.
      const user = userBy(context, context.fields.userId);
      return {
        list: opportunitiesOf(context.world, user)
          .filter(({ id }) => !context.fields.id || `${id}` === `${context.fields.id}`)
          .map(opportunity => opportunityOf(context, user, opportunity)),
      };
    },
    'POST /shopPotentialProduct/save.nd': context => {
      addOpportunity(context.world, context.account, opportunityFields(context));
    },
    'POST /shopPotentialProduct/update.nd': context => {
      // opportunityBy runs while the arguments are built, so an unknown id is refused before
      // changeOpportunity starts.
      changeOpportunity(
        context.world,
        opportunityBy(context, context.fields.id),
        opportunityFields(context),
      );
    },
    'POST /shopPotentialProduct/delete.nd': context => {
      // Without this lookup, an unknown id would be ignored silently. The filter builds a new
      // array, so a reference to the old one still contains the deleted opportunity.
      const target = opportunityBy(context, context.fields.id);
      context.world.opportunities = context.world.opportunities.filter(
        opportunity => opportunity !== target,
      );
    },

    'POST /fast/potential/shopPotentialVisit/page.nd': ({ world, fields }) => ({
      list: world.contacts
        .filter(
          ({ subjectId }) => subjectId === (fields.shopPotentialId || fields.shopPotentialBuyId),
        )
        .map(contactOf),
    }),
    'POST /shopPotentialVisit/saveToPhone.nd': ({ world, account, fields }) => {
      // One request can plan several contacts. The subject is the opportunity's id or, without
      // one, shopPotentialBuyId; the page of contacts above searches by the same two fields.
      for (const contact of fields.list)
        planContact(world, {
          userId: Number(contact.shopPotentialUserId),
          creator: account.userName,
          subjectId: `${contact.shopPotentialId || contact.shopPotentialBuyId}`,
          plan: { day: contact.visitDate, way: contact.visitWayName, subject: contact.visitResult },
        });
    },
    'POST /shopPotentialVisit/update.nd': context =>
      saveContact(context, userBy(context, context.fields.shopPotentialUserId)),

    'GET /fast/potential/shopPotentialHourse/page.nd': ({ world, fields }) => ({
      list: world.homes
        .filter(({ userId }) => `${userId}` === `${fields.userId}`)
        .filter(({ id }) => !fields.id || `${id}` === `${fields.id}`)
        .map(({ townCode, ...home }) => ({
          ...home,
          ...regionOf(townCode),
          addressFull: fullAddress(townCode, home.address),
        })),
    }),
    'POST /shopPotentialUserDetail/save.nd': ({ world, account, fields }) =>
      saveHome(world, account, fields),
    'POST /shopPotentialUserDetail/update.nd': ({ world, account, fields }) =>
      saveHome(world, account, fields, homeBy(world, fields.id)),
    'POST /shopPotentialUserDetail/delete.nd': ({ world, fields }) => {
      // As with opportunities, an unknown home must fail in the lookup, since the filter alone
      // would simply keep every home.
      const target = homeBy(world, fields.id);
      world.homes = world.homes.filter(home => home !== target);
    },

    'GET /fast/potential/shopPotentialBuyRecord/page.nd': context => {
      const user = userBy(context, context.fields.userId);
      return {
        list: ordersOfUser(context.world, user).flatMap(
          ({ lines, created, contact, town, address, dataSource }) =>
            lines.map(({ id, productId, quantity, price, retailPrice }) => {
              // Each order line becomes a row of its own, so the order's date, receiver and
              // address are repeated for orders with several lines.
              const { group, model, colour } = productOf(context.world, productId);
              // The price is what the customer paid, if a retail price is known, and otherwise the
              // line's price. "??" keeps a retail price of 0.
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
                addressFull: fullAddress(town, address),
                installFlag: group.code === 'LG' ? 'N' : 'Y',
                repairFlag: 'Y',
              };
            }),
        ),
      };
    },
    'GET /fast/potential/shopPotentialAfterSales/page.nd': context => {
      const user = userBy(context, context.fields.userId);
      // Repairs are matched by the customer's phone number, not by a user id, so the two must be
      // written alike. Drafts are left out.
      return {
        list: context.world.repairs
          .filter(({ userPhone, draft }) => userPhone === user.phone && !draft)
          .map(repair => ({
            spartName: repair.spart,
            product: repair.product,
            serviceTimeStr: repair.day,
            serviceTypeName: repair.type === 1 ? '安装' : '维修',
            statusName: repairState(context.world, repair),
          })),
      };
    },
  }),
  ...mainOpen({
    // The picture whose name ends in 1 is for sold goods, the other for goods that aren't sold yet.
    'GET /assets/images/potential/{name}': ({ fields }) => {
      // The name bx1.png gives the stem bx and the variant 1. A name that doesn't fit isn't
      // refused: the stem is then empty, and the picture shows 家 in the colours for unsold goods.
      const [, stem = '', variant] = /^([a-z]*)([12])\.png$/.exec(fields.name) ?? [];
      const colour = variant === '1' ? '#00AAA6' : '#7C93B2';
      return picture(
        svg(
          48,
          48,
          variant === '1' ? '#E6F6F6' : '#EEF2F7',
          text(familyNames[stem]?.[0] ?? '家', 24, colour),
        ),
      );
    },
  }),
];
