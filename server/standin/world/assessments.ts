import { daysAgo, stamp, time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import { assign, settle } from './messages';
import { salesOf } from './orders';
import { toCents } from './trade';

/** The maker's monthly targets for dealers, and the price of each missing unit. */
export const assessed = {
  ZDGF: ['终端规范', 20],
  SCPD: ['市场跑动', 50],
  FXWLTZ: ['分销网络拓展', 100],
  CXHD: ['促销活动执行', 200],
  PXSS: ['培训实施', 80],
} as const;

type Kind = keyof typeof assessed;

/** How far a dealer missed one target. */
interface Gap {
  id: number;
  kind: Kind;
  expected: number;
  reached: number;
  /** Units that the maker waived before and after an appeal. */
  forgiven: number;
  granted?: number;
}

interface Plea {
  id: number;
  count: number;
  reason: string;
  files: string[];
}

/** A notice of what a dealer pays for missed targets; it agrees, or appeals once. */
export interface Assessment {
  id: number;
  code: string;
  customerId: number;
  gaps: Gap[];
  date: string;
  status: 'ISSUED' | 'INAPPEAL' | 'APPEALED' | 'CONFIRMED' | 'APPEALCONFIRMED';
  appeal?: { at: string; pleas: Plea[] };
  affirmed?: { by: string; at: string };
}

declare module './' {
  interface World {
    assessments: Assessment[];
  }
}

/** This kind has a page of its own, the others share one. */
export const isSingle = ({ gaps }: Assessment) => gaps[0]?.kind === 'ZDGF';

export const missing = ({ expected, reached, forgiven }: Gap) => expected - reached - forgiven;
export const costOf = (gap: Gap, count = missing(gap)) => toCents(count * assessed[gap.kind][1]);

export const assessmentOf = (world: World, customerId: number, id: unknown) =>
  world.assessments.find(one => one.customerId === customerId && `${one.id}` === `${id}`) ??
  refuse('考核通知单不存在');

export function affirm(world: World, assessment: Assessment, by: string) {
  const { id, status } = assessment;
  if (status !== 'ISSUED' && status !== 'APPEALED') refuse('该通知单已处理');
  assessment.status = status === 'ISSUED' ? 'CONFIRMED' : 'APPEALCONFIRMED';
  assessment.affirmed = { by, at: time(world) };
  settle(world, 'assessmentNotice', id);
}

export function appeal(world: World, assessment: Assessment, lines: Fields[]) {
  if (assessment.status !== 'ISSUED') refuse('该通知单不可申诉');
  if (!lines.length) refuse('请添加申诉');
  const pleas = lines.map(({ id, appealDecreaseCount, appealReason: reason, appealFile }): Plea => {
    const gap = assessment.gaps.find(one => `${one.id}` === `${id}`);
    const count = Number(appealDecreaseCount);
    if (!gap || !reason || !(count <= missing(gap))) return refuse('申诉信息有误');
    return { id: gap.id, count, reason, files: `${appealFile}`.split(',').filter(Boolean) };
  });
  assessment.status = 'INAPPEAL';
  assessment.appeal = { at: time(world), pleas };
  settle(world, 'assessmentNotice', assessment.id);
}

/** One open notice, and one in every other state, single and combined. */
function issue(world: World, customerId: number) {
  const states = ['ISSUED', 'INAPPEAL', 'APPEALED', 'CONFIRMED', 'APPEALCONFIRMED'] as const;
  const together = ['SCPD', 'FXWLTZ', 'CXHD', 'PXSS'] as const;
  const kinds: Kind[][] = [['ZDGF'], [...together]];
  return states.flatMap((status, ago) =>
    kinds.map((some): Assessment => {
      const id = world.nextId();
      const date = stamp(daysAgo(ago * 30 + 1)).slice(0, 10);
      const gaps = some.map(
        (kind, nth): Gap => ({
          id: world.nextId(),
          kind,
          expected: 20 - nth,
          reached: 10 + nth,
          forgiven: nth % 2,
          ...(['APPEALED', 'APPEALCONFIRMED'].includes(status) && { granted: 2 }),
        }),
      );
      const pleas = gaps.map(gap => ({ id: gap.id, count: 3, reason: '门店已停业', files: [] }));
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

remember('assessments', world =>
  world.customers.flatMap(({ id: customerId }) => {
    // A dealer that has never sold anything gets no notices.
    const assessments = salesOf(world, customerId).length ? issue(world, customerId) : [];
    for (const one of assessments.filter(({ status }) => status === 'ISSUED'))
      assign(world, customerId, {
        group: '102003',
        targetUrl: 'assessmentNotice',
        title: '考核通知单待处理',
        content: `您有一张考核通知单${one.code}待确认。`,
        sourceId: `${one.id}`,
        sourceUrl: isSingle(one) ? 'SINGLE' : 'SUM',
      });
    return assessments;
  }),
);
