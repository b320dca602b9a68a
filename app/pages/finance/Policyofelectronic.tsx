import { EStatementClient as api, finance } from '../../api';
import type { Id } from '../../api/records/common';
import type { PolicySheet } from '../../api/records/statements';
import { Card, type Fact, Facts, palette } from '../../ComponentLibrary';
import { statementKinds } from './statements/kinds';
import { Notes } from './statements/Notes';
import { loadPolicySheet } from './statements/policy';
import { SheetHead } from './statements/SheetHead';
import { SigningPage } from './statements/SigningPage';

/** Loads the maker's side and the dealer's side of a statement. */
async function loadBothSides(rowId: Id) {
  const { sheet } = await loadPolicySheet(rowId);
  const { rsOcRbSheet, attr3 } = await finance(api.rsRbAppSheet_queryAppRsOcRbSheetByRowId_POST, {
    rowId,
    _loading: false,
  });
  const dealerSheet = rsOcRbSheet ?? {};
  return {
    sheet: { sheet, dealerSheet, reconciler: attr3 },
    isSigned: dealerSheet.statusFlag === 'A',
    caFid: sheet.caFid,
  };
}

const figuresOf = (sheet: PolicySheet): Fact[] => [
  ['已确认未兑现政策余额', sheet.rbBalance],
  ['未达及差异', sheet.diffAmt],
  ['调整后余额', sheet.adjustBalance, { colour: palette.alert }],
];

/** Seals a monthly statement of the dealer's rebates. */
export default function Policyofelectronic() {
  return (
    <SigningPage kind={statementKinds.policy} load={loadBothSides}>
      {({ sheet, dealerSheet, reconciler }) => (
        <>
          <SheetHead
            sheet={sheet}
            documentName="电子账单"
            facts={[
              ['产品品类：', sheet.prfcName],
              ['对账截止日期：', sheet.periodEndDate],
            ]}
          />
          <Card title={sheet.rsUnitName}>
            <Facts
              rows={[
                ...figuresOf(sheet),
                ['澜岳对账人：', sheet.rsUserName],
                ['澜岳公司名称:', sheet.rsUnitName],
              ]}
            />
          </Card>
          <Card title={sheet.customerName}>
            <Facts
              rows={[
                ...figuresOf(dealerSheet),
                ['客户对账人：', reconciler],
                ['客户名称:', dealerSheet.customerName, { fallback: '' }],
              ]}
            />
          </Card>
          <Notes of="signing" />
        </>
      )}
    </SigningPage>
  );
}
