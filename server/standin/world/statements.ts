import { day, daysAgo, hoursSince } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { seedCustomers } from './accounts';

/** The kinds of monthly statements: money, rebates, the calculation of rebates, and stock. */
const statementKinds = ['fund', 'policy', 'check', 'stock'] as const;

export interface Statement {
  rowId: number;
  sheetNo: string;
  kind: (typeof statementKinds)[number];
  customerId: number;
  /** "2": the dealer has to confirm it; "A": both have confirmed it. */
  statusFlag: '2' | 'A';
  periodEndDate: string;
  publicDate: string;
}

/** Days after which unconfirmed stock statements block sales and transfers. */
const graceDays = 15;

/** The latest months of all dealers that buy from the maker; one dealer has an overdue stock statement. */
export const seedStatements = (): Statement[] =>
  seedCustomers()
    .filter(({ buysFrom }) => buysFrom.includes('maker'))
    .flatMap(({ id: customerId, shares }) =>
      statementKinds.flatMap((kind, index) =>
        [3, 2, 1].map((monthsAgo): Statement => {
          const publishedAt = daysAgo(shares && kind === 'stock' ? 20 : 5);
          const end = publishedAt.subtract(monthsAgo, 'month').endOf('month');
          return {
            rowId: customerId * 100 + index * 10 + monthsAgo,
            sheetNo: `${kind.slice(0, 2).toUpperCase()}${end.format('YYYYMM')}${customerId}`,
            kind,
            customerId,
            statusFlag: monthsAgo === 1 ? '2' : 'A',
            periodEndDate: day(end),
            publicDate: day(publishedAt.subtract(monthsAgo - 1, 'month')),
          };
        }),
      ),
    );

export const overdueStatements = (world: World, customerId: number) =>
  world.statements
    .map(sheet => ({ ...sheet, days: Math.floor(hoursSince(world, sheet.publicDate) / 24) }))
    .filter(
      sheet =>
        sheet.customerId === customerId &&
        sheet.kind === 'stock' &&
        sheet.statusFlag === '2' &&
        sheet.days > graceDays,
    );

/** Refuses sales and transfers of dealers with overdue stock statements. */
export function checkStatements(world: World, customerId: number) {
  const rsKcSheet = overdueStatements(world, customerId).map(({ sheetNo, days }) => ({
    sheetNo,
    days,
  }));
  if (rsKcSheet.length)
    refuse('您有逾期未确认的库存对账单，请先对账', 1, { data: { isExpeir: true, rsKcSheet } });
}

/** Signs a statement with the dealer's seal, once. */
export function signStatement(world: World, sheetNo: string) {
  const sheet = world.statements.find(statement => statement.sheetNo === sheetNo);
  if (sheet?.statusFlag !== '2') return refuse('对账单不存在或已签章');
  sheet.statusFlag = 'A';
}
