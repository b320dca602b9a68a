import type { ReactNode } from 'react';
import { MainApiClient as api, ask, type Option, options, optionsOf } from '../../api';
import type { AgedStock } from '../../api/records/agedStock';
import type { Id } from '../../api/records/common';
import {
  type ChoiceCriterion,
  choice,
  dayOf,
  joined,
  numberRange,
  phrase,
  StockFacts,
  type Terms,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';

const within = ({ orgId = '' }: Terms) => ({ orgId: `${orgId}` });

/** The back end tells them in two lists, of which one may be empty. */
async function organisations(): Promise<Option[]> {
  const answer = await ask(api.comm_queryOrgnd_GET, { type: '' });
  const found = ['list', 'orgList'].flatMap(from => optionsOf(answer, { from }));
  return found.filter(option => byKey(found, option.key) === option);
}

export const band = choice(
  '库龄',
  'invage',
  [
    { key: '0_30', name: '<30' },
    { key: '30_60', name: '30~60' },
    { key: '60_90', name: '60~90' },
    { key: '90_', name: '>90' },
  ],
  { dependsOn: 'days' },
);

/** Whose goods, where they lie, and for how long. `first`: it begins with one organisation. */
export const ageBar = (
  first: boolean,
  warehouses: typeof api.exceedStockList_getStockByOrgIdnd_POST,
): ChoiceCriterion[] => [
  choice('组织', 'orgId', organisations, { firstByDefault: first }),
  choice('仓库', 'stockId', terms => options(warehouses, within(terms)), { dependsOn: 'orgId' }),
  choice(
    '物料组',
    'matkl',
    terms => options(api.exceedStockList_getMatklByOrgIdnd_POST, within(terms)),
    { dependsOn: 'orgId' },
  ),
  band,
];

/** Another way to give the age: an answer here replaces the one to `invage`. */
export const ageCriterion = numberRange('库龄天数', 'days', undefined, { dependsOn: 'invage' });
export const ageIn = ({ days, invage, ...terms }: Terms) => ({
  ...terms,
  invage: `${days || invage || ''}`,
});

export const grade = choice('质量等级', 'qualityGrade', async () => {
  const grades = await options(api.exceedStockList_getBatchnd_GET);
  return grades.map(({ key, name }) => ({ key, name: `${name}-${key}` }));
});
export const state = choice('库存状态', 'invstatus', { 110: '在库' });

export const less = (all: Id = 0, taken: Id = 0) => Number(all) - Number(taken) || 0;

interface Props {
  of: AgedStock;
  /** Beside what there is of it, and what is promised. */
  counts: [label: string, count?: Id][];
  notes: [label: string, value?: Id][];
  /** At the right end of its name. */
  right: ReactNode;
}

/** How much of a product lies somewhere, and for how long. */
export const AgedFacts = ({ of, counts, notes, right }: Props) => (
  <StockFacts
    stock={{ model: of.modelnum }}
    grade={joined('/', of.qualitylv, of.invstatusName)}
    counts={[
      ['库存', Number(of.baseqty) || '无'],
      ['预留', less(of.baseqty, of.avbbaseqty)],
      ...counts,
    ]}
    notes={[
      ['入库时间：', of.ininvdate ? dayOf(of.ininvdate) : '无'],
      ['库龄', phrase`(${of.invage})`],
      ...notes,
      ['仓库: ', of.warehouseName],
      ['物料组：', of.materialgroup],
    ]}
    right={right}
  />
);
