import { EStatementClient as api, finance } from '../../api';
import type { Id } from '../../api/records/common';
import type { RebateLine } from '../../api/records/statements';
import {
  Card,
  DetailScreen,
  type Fact,
  Facts,
  money,
  palette,
  phrase,
  useParams,
} from '../../ComponentLibrary';
import { openSigning, statementKinds } from './statements/kinds';
import { LinesByTab } from './statements/LinesByTab';
import { loadPolicySheet } from './statements/policy';
import { SheetHead } from './statements/SheetHead';

const confirmedTab = '03';
const invoicedTab = '01';

const loadLines =
  (rowId: Id) =>
  async (tab: string): Promise<RebateLine[]> => {
    const { rows } =
      tab === confirmedTab
        ? await finance(api.rsRbAppSheet_queryAppCurConfirmedByRowId_POST, {
            rowId,
            cashedClassify: '',
          })
        : await finance(api.rsRbAppSheet_queryAppRsRbCashedByRowId_POST, {
            rowId,
            cashedClassify: tab,
          });
    return rows ?? [];
  };

const half = { half: true };

function factsOf(line: RebateLine, tab: string): Fact[] {
  const policyFacts: Fact[] = [
    ['政策核对单编号：', line.rbNo],
    ['政策名称：', line.policyName],
  ];
  if (tab === confirmedTab) return [...policyFacts, ['金额：', phrase`￥${line.rbAmt}`]];
  return [
    ['兑现记账日期 ', line.cashDate, half],
    ['兑现金额 ￥', money(line.cashAmt), { ...half, colour: palette.alert }],
    ['订单号 ', line.orderNo, { when: tab === invoicedTab }],
    ['金税发票号 ', line.taxInvoiceNo, { when: tab === invoicedTab }],
    ...policyFacts,
    ['摘要：', line.cashedDesc],
  ];
}

/** A monthly statement of the dealer's rebates: the balance, and the lines behind it. */
export default function Billdital() {
  const { id = '' } = useParams<'Billdital'>();
  return (
    <DetailScreen
      title={statementKinds.policy.title}
      load={() => loadPolicySheet(id)}
      actions={[
        {
          label: '查看',
          run: ({ sheet }) => openSigning(statementKinds.policy.signing, id, sheet.ssqBind),
          main: true,
        },
      ]}
    >
      {({ sheet, totals }) => (
        <>
          <SheetHead
            sheet={sheet}
            documentName="电子对账单明细"
            facts={[
              ['销售组织：', sheet.rsUnitName],
              ['对账截止日期：', sheet.periodEndDate],
            ]}
          />
          <Card>
            <Facts
              foldAfter={1}
              rows={[
                ['期末余额', sheet.rbBalance, { colour: palette.alert }],
                ['期初余额：', sheet.rbInit],
                ['(加)本期新确认政策', sheet.rbDebit],
                ['(减)本期兑现政策', sheet.rbCredit],
              ]}
            />
          </Card>
          <LinesByTab
            tabs={[
              {
                key: confirmedTab,
                name: '本期新确认的政策明细',
                note: `￥${money(totals.curConfirmedSum)}`,
              },
              {
                key: invoicedTab,
                name: '本期已开票兑现明细',
                note: `￥${money(totals.cashedSum)}`,
              },
              {
                key: '02',
                name: '其他已兑现政策明细',
                note: `￥${money(totals.otherCashedSum)}`,
              },
            ]}
            load={loadLines(id)}
            row={(line, tab) => <Facts small rows={factsOf(line, tab)} />}
          />
        </>
      )}
    </DetailScreen>
  );
}
