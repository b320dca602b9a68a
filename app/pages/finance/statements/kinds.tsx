import { EStatementClient as api, finance, financePage, pages } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { MonthlyStatement } from '../../../api/records/statements';
import {
  type Emptiness,
  type Fact,
  notice,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { PageOf } from '../../../core/frames/usePages';
import { NavigationService, type RouteName } from '../../../core/NavigationService';

/** One of the three kinds of monthly statements between maker and dealer. */
export interface StatementKind {
  title: string;
  empty: Emptiness;
  number: 'sheetNo' | 'docNo';
  facts: (row: MonthlyStatement) => Fact[];
  list: (pageNo: number) => Promise<PageOf<MonthlyStatement>>;
  detail: RouteName;
  signing: RouteName;
  /** How the statement is sealed, and its name in the sealing service. */
  seal: {
    create: typeof api.rsRbAppSheet_doAppRsRbCreateAndSign_POST;
    method: string;
    docType: string;
    viewType: string;
    ssqReturnUrl: string;
    signature: 'zijin' | 'zcdz' | 'zc';
    showsLoading?: boolean;
  };
}

/**
 * The back end requires all filters, even if they are empty. Lists about policies only contain
 * statements that wait for the dealer.
 */
const noFilters = {
  sheetNo: '',
  statusFlag: '',
  periodStartDate: '',
  periodEndDate: '',
  queryType: '',
  fiBookCode: '',
  prfcCode: '',
};
const onlyWaiting = { ...noFilters, statusFlag: '2' };

const loadPage =
  (endpoint: typeof api.rsRbAppSheet_queryAppRsRbSheetList_POST, fields: object) =>
  (pageNo: number) =>
    pages(
      finance(
        endpoint,
        { _loading: true, page: financePage(pageNo), ...fields },
        // An answer without rows is only accepted if it says that there are none.
        { ok: ({ rows, total }) => rows || Number(total) === 0 },
      ),
      {
        total: 'total',
      },
    );

const fact = (label: string, value: unknown, colour?: string): Fact => [
  label,
  `${value ?? ''}`,
  { fallback: '', colour },
];

const partyFacts = (row: MonthlyStatement, colon: string) => [
  fact(`销售组织${colon}`, row.rsUnitName),
  fact(`客户名称${colon}`, row.customerName),
  fact(`产品品类${colon}`, row.prfcName),
];

/** The page to which the sealing service returns. */
const returnUrl = '/pages/finance/policy-electronic/list/index';

export const statementKinds: Record<'fund' | 'policy' | 'check', StatementKind> = {
  fund: {
    title: '资金电子账单',
    empty: '空白页资金账单',
    number: 'sheetNo',
    list: loadPage(api.rsFtAppSheet_doListJson_POST, { rows: noFilters, tabType: 1 }),
    facts: row => [
      ...partyFacts(row, ': '),
      fact('年度/月度: ', `${row.rsYear ?? ''}/${row.periodIdx ?? ''}`),
      fact('期末余额: ', row.arBalance),
    ],
    detail: 'Capitalsubsidiary',
    signing: 'Signaturebill',
    seal: {
      create: api.rsFtAppSheet_doAppRsFtCreateAndSign_POST,
      method: 'doAppRsFtCreateAndSign',
      docType: 'RsFt',
      viewType: 'RsFt',
      ssqReturnUrl: returnUrl,
      signature: 'zijin',
      showsLoading: true,
    },
  },
  policy: {
    title: '政策电子账单',
    empty: '空白页政策电子账单',
    number: 'sheetNo',
    list: loadPage(api.rsRbAppSheet_queryAppRsRbSheetList_POST, { rows: onlyWaiting }),
    facts: row => [
      ...partyFacts(row, ':'),
      fact('年度/月度:', row.periodEndDate),
      fact('期末余额:', row.rbBalance),
    ],
    detail: 'Billdital',
    signing: 'Policyofelectronic',
    seal: {
      create: api.rsRbAppSheet_doAppRsRbCreateAndSign_POST,
      method: 'doAppRsRbCreateAndSign',
      docType: 'RsRb',
      viewType: 'RsR',
      ssqReturnUrl: returnUrl,
      signature: 'zcdz',
      showsLoading: true,
    },
  },
  check: {
    title: '政策核对单',
    empty: '空白页政策核对单',
    number: 'docNo',
    list: loadPage(api.rsRbAppSheet_queryAppCfRbSheetList_POST, { rows: onlyWaiting }),
    facts: row => [
      fact('政策名称:', row.policyName),
      fact('产品品类:', row.prfcName),
      fact('下发时间：', row.sendTime),
      fact('调整后余额：￥', row.adjustAmt),
    ],
    detail: 'Policycheck',
    signing: 'Policy',
    seal: {
      create: api.rsRbAppSheet_doAppCfRbCreateAndSign_POST,
      method: 'doAppCfRbCreateAndSign',
      docType: 'RsRb',
      viewType: 'CfRb',
      ssqReturnUrl: '/pages/finance/policy-check/list/index',
      signature: 'zc',
    },
  },
};

const states: Record<string, string> = {
  1: '新增',
  2: '待确认',
  3: '已确认',
  4: '人工确认中',
  5: '已作废',
  A: '对账完成',
  C: '关闭',
};
export const statementState = ({ statusFlag }: MonthlyStatement) => states[statusFlag];

/**
 * Opens the page on which a statement is sealed. Some need a hardware key, which only works on
 * computers.
 */
export const openSigning = (route: RouteName, id?: Id, ssqBind?: string | number) =>
  ssqBind !== undefined && Number(ssqBind) === 0
    ? notice({
        ok: '我知道了',
        content: (
          <>
            APP端支持查看详情及操作上上签电子签章{'\n'}
            <Text style={[s.fWeight('600'), s.color('#F26522')]}>U盾签章请在PC端操作</Text>
          </>
        ),
      })
    : NavigationService.navigate(route, { id });
