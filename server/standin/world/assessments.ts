/*
 * Keeps the penalty notices that dealers get for missed targets, and moves them from one state to
 * the next. A notice starts as ISSUED, and the dealer either confirms it at once or sends pleas,
 * which puts it INAPPEAL. From APPEALED it can still be accepted, but not appealed again. Both
 * steps change the notice in place and close its to-do, which the seed at the end opens under the
 * same name and id.
 */
import { daysAgo, stamp, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { addTodo, markDone } from './messages';
import { salesOf } from './orders';
import { toCents } from './prices';

/** The maker's monthly targets for dealers, and the penalty for each missing unit. */
export const targets = {
  ZDGF: ['终端规范', 20],
  SCPD: ['市场跑动', 50],
  FXWLTZ: ['分销网络拓展', 100],
  CXHD: ['促销活动执行', 200],
  PXSS: ['培训实施', 80],
} as const;

type Kind = keyof typeof targets;

/** A target that a dealer has missed. */
interface Gap {
  id: number;
  kind: Kind;
  expected: number;
  reached: number;
  /** The units that the maker has waived before an appeal, and after it. */
  waived: number;
  /**
   * Not part of missingUnits, so the missing units and their default cost stay the same after an
   * appeal is decided.
   */
  granted?: number;
}

interface Appeal {
  id: number;
  count: number;
  reason: string;
  files: string[];
}

/** A notice about the penalty for missed targets. The dealer accepts it, or appeals once. */
export interface Assessment {
  id: number;
  code: string;
  customerId: number;
  gaps: Gap[];
  date: string;
  status: 'ISSUED' | 'INAPPEAL' | 'APPEALED' | 'CONFIRMED' | 'APPEALCONFIRMED';
  appeal?: { at: string; pleas: Appeal[] };
  affirmed?: { by: string; at: string };
}

declare module './' {
  interface World {
    assessments: Assessment[];
  }
}

/** This kind has its own page in the app; all others share one. */
export const isSingle = ({ gaps }: Assessment) => gaps[0]?.kind === 'ZDGF';

/**
 * With 19 expected, 11 reached and 1 waived, 7 units are missing.
 */
export const missingUnits = ({ expected, reached, waived }: Gap) => expected - reached - waived;
/**
 * Without a count, this prices the whole gap: 7 missing units of FXWLTZ at 100 each pass 700 to
 * toCents. Pass a count to price just a part of it.
 */
export const costOf = (gap: Gap, count = missingUnits(gap)) =>
  toCents(count * targets[gap.kind][1]);

export const assessmentOf = (world: World, customerId: number, id: unknown) =>
  world.assessments.find(
    assessment => assessment.customerId === customerId && `${assessment.id}` === `${id}`,
  ) ?? refuse('考核通知单不存在');

/**
 * INAPPEAL is refused here, as are both confirmed states. The old status picks the new one, so a
 * later reader can still tell whether an appeal came first.
 */
export function acceptAssessment(world: World, assessment: Assessment, by: string) {
  const { id, status } = assessment;
  if (status !== 'ISSUED' && status !== 'APPEALED') refuse('该通知单已处理');
  assessment.status = status === 'ISSUED' ? 'CONFIRMED' : 'APPEALCONFIRMED';
  assessment.affirmed = { by, at: timeIn(world) };
  markDone(world, 'assessmentNotice', id);
}

export function appealAssessment(world: World, assessment: Assessment, lines: Fields[]) {
  if (assessment.status !== 'ISSUED') refuse('该通知单不可申诉');
  if (!lines.length) refuse('请添加申诉');
  // The pleas are built and checked before the notice changes, so one bad line leaves its status
  // and to-do as they were.
  const pleas = lines.map(
    ({ id, appealDecreaseCount, appealReason: reason, appealFile }): Appeal => {
      const gap = assessment.gaps.find(gap => `${gap.id}` === `${id}`);
      const count = Number(appealDecreaseCount);
      // The negated comparison also catches a count that is not a number, because NaN <= 7 is
      // false.
      if (!gap || !reason || !(count <= missingUnits(gap))) return refuse('申诉信息有误');
      return { id: gap.id, count, reason, files: `${appealFile}`.split(',').filter(Boolean) };
    },
  );
  assessment.status = 'INAPPEAL';
  assessment.appeal = { at: timeIn(world), pleas };
  markDone(world, 'assessmentNotice', assessment.id);
}

/** One notice in each state, both for a single target and for several. */
function seedAssessments(world: World, customerId: number) {
  const states = ['ISSUED', 'INAPPEAL', 'APPEALED', 'CONFIRMED', 'APPEALCONFIRMED'] as const;
  const combinedKinds = ['SCPD', 'FXWLTZ', 'CXHD', 'PXSS'] as const;
  const kinds: Kind[][] = [['ZDGF'], [...combinedKinds]];
  // Five states times two sets of kinds make ten notices per dealer, dated 1, 31, 61, 91 and 121
  // days back.
  return states.flatMap((status, age) =>
    kinds.map((kindsOfOne): Assessment => {
      const id = world.nextId();
      const date = stamp(daysAgo(age * 30 + 1)).slice(0, 10);
      const gaps = kindsOfOne.map(
        (kind, index): Gap => ({
          id: world.nextId(),
          kind,
          expected: 20 - index,
          reached: 10 + index,
          waived: index % 2,
          ...(['APPEALED', 'APPEALCONFIRMED'].includes(status) && { granted: 2 }),
        }),
      );
      const pleas = gaps.map(gap => ({ id: gap.id, count: 3, reason: '门店已停业', files: [] }));
      // The optional parts must fit the status: an appeal for the three states that follow one,
      // and a confirmation for the two that end in CONFIRMED.
      return {
        id,
        code: `KH${date.replaceAll('-', '')}${id}`,
        customerId,
        gaps,
        date,
        status,
        ...(!['ISSUED', 'CONFIRMED'].includes(status) && {
          appeal: { at: `${date} 15:00:00`, pleas },
        }),
        ...(status.endsWith('CONFIRMED') && { affirmed: { by: 'demo', at: `${date} 17:30:00` } }),
      };
    }),
  );
}

addToWorld('assessments', world =>
  world.customers.flatMap(({ id: customerId }) => {
    // A dealer that has never sold anything gets no notices.
    const assessments = salesOf(world, customerId).length ? seedAssessments(world, customerId) : [];
    for (const assessment of assessments.filter(({ status }) => status === 'ISSUED'))
      addTodo(world, customerId, {
        group: '102003',
        targetUrl: 'assessmentNotice',
        title: '考核通知单待处理',
        content: `您有一张考核通知单${assessment.code}待确认。`,
        sourceId: `${assessment.id}`,
        sourceUrl: isSingle(assessment) ? 'SINGLE' : 'SUM',
      });
    return assessments;
  }),
);
