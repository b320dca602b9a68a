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
import { isEmptyAnswer } from '../../core/request';

type LookUp = typeof api.exceedStockList_getStockByOrgIdnd_POST;

/** Loads codes and names of an organisation. If it has none, the answer is `{}`, which `options` would refuse. */
const inOrganisation =
  (lookUp: LookUp) =>
  ({ orgId = '' }: Terms) =>
    options(
      lookUp({ orgId: `${orgId}`, loginType: 'CS' }).then(answer =>
        isEmptyAnswer(answer) ? [] : answer,
      ),
    );

/** The back end returns two lists of organisations. One may be empty, or both may have the same entries. */
async function loadOrganisations(): Promise<Option[]> {
  const answer = await ask(api.comm_queryOrgnd_GET, { type: '' });
  const organisations = ['list', 'orgList'].flatMap(from => optionsOf(answer, { from }));
  return organisations.filter(option => byKey(organisations, option.key) === option);
}

export const ageRangeFilter = choice(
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

/** Filters for old stock. With `selectsFirst`, the first organisation is selected at first. */
export const ageBar = (selectsFirst: boolean, warehouses: LookUp): ChoiceCriterion[] => [
  choice('组织', 'orgId', loadOrganisations, { firstByDefault: selectsFirst }),
  choice('仓库', 'stockId', inOrganisation(warehouses), { dependsOn: 'orgId' }),
  choice('物料组', 'matkl', inOrganisation(api.exceedStockList_getMatklByOrgIdnd_POST), {
    dependsOn: 'orgId',
  }),
  ageRangeFilter,
];

/** The age in days. It replaces the selected age range, and the other way round. */
export const ageInDaysFilter = numberRange('库龄天数', 'days', undefined, { dependsOn: 'invage' });
export const ageTerms = ({ days, invage, ...terms }: Terms) => ({
  ...terms,
  invage: `${days || invage || ''}`,
});

export const gradeFilter = choice('质量等级', 'qualityGrade', async () => {
  const grades = await options(api.exceedStockList_getBatchnd_GET);
  return grades.map(({ key, name }) => ({ key, name: `${name}-${key}` }));
});
export const statusFilter = choice('库存状态', 'invstatus', { 110: '在库' });

export const subtract = (total: Id = 0, deducted: Id = 0) => Number(total) - Number(deducted) || 0;

interface Props {
  of: AgedStock;
  /** Shown after the total and the reserved quantity. */
  counts: [label: string, count?: Id][];
  notes: [label: string, value?: Id][];
  /** Shown on the right, beside the name. */
  right: ReactNode;
}

/** A product in one warehouse: its quantities, and since when it has been there. */
export const AgedFacts = ({ of, counts, notes, right }: Props) => (
  <StockFacts
    stock={{ model: of.modelnum }}
    grade={joined('/', of.qualitylv, of.invstatusName)}
    counts={[
      ['库存', Number(of.baseqty) || '无'],
      ['预留', subtract(of.baseqty, of.avbbaseqty)],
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
