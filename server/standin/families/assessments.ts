/*
 * Lets a dealer list assessment notices, open one, accept it or appeal against it. An assessment
 * holds gaps between expected and reached numbers; `noticeOf` adds them up for the list, and
 * `detailOf` extends that result with one entry for each gap and each plea. Accepting and
 * appealing first find the assessment by the account's dealer and the id in the request, then
 * leave the change to `../world/assessments`.
 */
import { type Context, main, page } from '../kit';
import { image, text } from '../picture';
import type { World } from '../world';
import {
  type Assessment,
  acceptAssessment,
  appealAssessment,
  assessmentOf,
  costOf,
  isSingle,
  missingUnits,
  targets,
} from '../world/assessments';
import { roundedSum, toCents } from '../world/prices';

/** The fields of a notice in the list and on the detail page. */
function noticeOf(world: World, assessment: Assessment) {
  // The optional groups of fields at the end follow the stage of the notice: an appeal, a decision
  // on it and an acceptance each add their own.
  const { id, code, gaps, date, status, affirmed, appeal, customerId } = assessment;
  const isSingleKind = isSingle(assessment);
  // A gap without a decision counts as 0 here, so this sum alone can't tell "nothing granted" from
  // "not decided"; `decided` does that.
  const granted = roundedSum(gaps.map(gap => gap.granted ?? 0));
  const waivedUnits = roundedSum(gaps.map(gap => gap.waived));
  // These units no longer include the waived ones, which is why `differenceCount` adds them back.
  // With 8 missing and 2 waived units the difference is 10, and a grant of 3 leaves a `finalCount`
  // of 5.
  const count = roundedSum(gaps.map(gap => missingUnits(gap)));
  const money = roundedSum(gaps.map(gap => costOf(gap)));
  // Computed gap by gap, because the price depends on the kind of gap and can't be applied to the
  // summed units.
  const finalMoney = roundedSum(
    gaps.map(gap => costOf(gap, missingUnits(gap) - (gap.granted ?? 0))),
  );
  // Compares with undefined on purpose: a grant of 0 is a decision too, and leads to '申诉失败'. One
  // decided gap is enough.
  const decided = gaps.some(gap => gap.granted !== undefined);
  // `Number` drops the leading zero, so '2024-03-31' gives '2024年3月'.
  const month = `${date.slice(0, 4)}年${Number(date.slice(5, 7))}月`;
  return {
    id,
    noticeCode: code,
    noticeStatus: status,
    noticeTime: date,
    month,
    endDate: date,
    noticeType: isSingleKind ? 'ZDGF' : 'ZHKH',
    noticeTypeName: isSingleKind ? targets.ZDGF[0] : '综合考核',
    agentCustomerName: world.customers.find(customer => customer.id === customerId)?.customerName,
    salesCenterCode: 'QD01',
    salesCenterName: '青岛营销中心',
    differenceCount: count + waivedUnits,
    assessDecreaseCount: waivedUnits,
    actualAssessCount: count,
    actualAssessMoney: money,
    assessMoney: money,
    ...(appeal && {
      appealTimeStr: appeal.at,
      checkIndex: decided ? 5 : 2,
      appealDecreaseCount: roundedSum(appeal.pleas.map(plea => plea.count)),
      appealReason: appeal.pleas[0]?.reason,
      reasonExplain: appeal.pleas[0]?.reason,
    }),
    ...(decided && {
      agreeDecreaseCount: granted,
      appealResult: granted ? '申诉成功' : '申诉失败',
      finalCount: count - granted,
      finalMoney,
      appealCheckContent: '部分属实，予以减免',
    }),
    ...(affirmed && { affirmuCust: affirmed.by, affirmTimeStr: affirmed.at }),
  };
}

/** Each product family's share of the total. */
function sharesOf(world: World, total: number) {
  // Four product families at most take part. The first one is set apart because it takes whatever
  // the others leave.
  const [first, ...others] = world.materialGroups.slice(0, 4);
  // Each of the others gets 20 percent. With four families and a total of 1000, three get 200 and
  // the first gets 400, or 40 percent. Subtracting the rounded shares from the total puts any
  // rounding difference on the first family, so the parts still add up.
  const share = toCents(total * 0.2);
  return [
    ...others.map(({ name }) => ({ shopTypeName: name, proportion: 20, deductionAmount: share })),
    {
      shopTypeName: first?.name,
      proportion: 100 - 20 * others.length,
      deductionAmount: toCents(total - share * others.length),
    },
  ];
}

function detailOf({ world }: Context, assessment: Assessment) {
  // Reused for the head of the page and, for a single notice, as the base of its entry.
  const notice = noticeOf(world, assessment);
  const { gaps, appeal, date } = assessment;
  // These fields are only filled for the whole notice.
  const singleNotice = { ...notice, affirmuCust: '', affirmTimeStr: '', details: [] };
  // Order matters in these entries: the notice is spread first, so the gap's own id, numbers and
  // money replace the totals.
  const entries = gaps.map(gap => ({
    ...(isSingle(assessment) && singleNotice),
    id: gap.id,
    noticeType: gap.kind,
    noticeTypeName: targets[gap.kind][0],
    startDate: `${date.slice(0, 7)}-01`,
    endDate: date,
    exceptCount: gap.expected,
    actualCount: gap.reached,
    actualAssessCount: missingUnits(gap),
    assessDecreaseCount: gap.waived,
    standardPrice: targets[gap.kind][1],
    actualAssessMoney: costOf(gap),
  }));
  return {
    ...notice,
    details: sharesOf(world, notice.actualAssessMoney),
    noticeList: entries,
    appealList: appeal?.pleas.map(({ id, count, reason, files }) => {
      // A plea carries the id of the gap it is about, which gives access to the kind and the
      // decision.
      const gap = gaps.find(gap => gap.id === id);
      // Stays undefined until a decision is made, and then the money is left out as well. A grant
      // of 0 still goes through `costOf`.
      const granted = gap?.granted;
      return {
        noticeTypeName: gap && targets[gap.kind][0],
        appealDecreaseCount: count,
        appealReason: reason,
        agreeDecreaseCount: granted,
        appealDecreaseMoney: gap && granted !== undefined ? costOf(gap, granted) : undefined,
        attaches: files.length
          ? files.map(file => ({ url: image(300, 300, '#8FB8DE', text(file, 28, '#fff')) }))
          : [{ url: image(300, 300, '#8FB8DE', text('停业证明', 40, '#fff')) }],
      };
    }),
  };
}

/**
 * Passing the account's dealer along ties the lookup to that dealer, for reading as well as for
 * accepting and appealing.
 */
const assessmentIn = (context: Context) =>
  assessmentOf(context.world, context.account.customerId, context.fields.id);

export const assessmentFamily = main({
  'POST /fast/cust/custAssessNotice/page.nd': ({ world, account, fields }) => {
    // The period is compared by month as text, both ends included. This works because 'YYYY-MM'
    // sorts by time: '2024-09' comes before '2024-10'.
    const { noticeType, noticeStatus, createdDateStart: from, createdDateEnd: to } = fields;
    const rows = world.assessments
      .filter(({ customerId }) => customerId === account.customerId)
      .map(assessment => noticeOf(world, assessment))
      .filter(
        notice =>
          (!noticeType || notice.noticeType === noticeType) &&
          (!noticeStatus || notice.noticeStatus === noticeStatus) &&
          (!from || notice.noticeTime.slice(0, 7) >= from) &&
          (!to || notice.noticeTime.slice(0, 7) <= to),
      );
    // The list expects `totalPages`, while `page` returns `totalPage`.
    const { list, totalPage: totalPages } = page(rows, fields);
    return { list, totalPages };
  },
  'GET /custAssessNotice/editSum/{id}.nd': context => ({
    data: detailOf(context, assessmentIn(context)),
  }),
  'GET /custAssessNotice/confirm/{id}.nd': context => {
    acceptAssessment(context.world, assessmentIn(context), context.account.account);
    return { type: 'success' };
  },
  'POST /custAssessNotice/appealSum.nd': context => {
    appealAssessment(context.world, assessmentIn(context), context.fields.appealList);
    return {};
  },
});
