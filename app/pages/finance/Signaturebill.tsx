import { EStatementClient as api, finance } from '../../api';
import type { Id } from '../../api/records/common';
import type { FundSheet } from '../../api/records/statements';
import { Card, Facts, palette } from '../../ComponentLibrary';
import { fundFigures, loadFundSheet } from './statements/fund';
import { statementKinds } from './statements/kinds';
import { Notes } from './statements/Notes';
import { SheetHead } from './statements/SheetHead';
import { SigningPage } from './statements/SigningPage';

/** Loads the maker's side and the dealer's side of a statement. */
async function loadBothSides(id: Id) {
  const sheet = await loadFundSheet(id);
  const { rows } = await finance(api.rsFtAppSheet_queryAppRsOcFtSheetByRowId_POST, {
    sheetId: id,
    _loading: true,
  });
  const dealerSheet: Partial<FundSheet> = rows ?? {};
  return {
    sheet: { sheet, dealerSheet },
    isSigned: [sheet, dealerSheet].some(({ statusFlag }) => statusFlag === 'A'),
    // The platform may omit the status.
    isSealed: !!sheet.caFid,
    caFid: sheet.caFid ?? '',
  };
}

const Side = ({ name, of }: { name?: string; of: Partial<FundSheet> }) => {
  const figures = fundFigures(of);
  return (
    <Card title={name}>
      <Facts
        rows={[
          ['期末余额', figures.arBalance],
          ['(加)已发货未开票', figures.sniAmt],
          ['(减)已退货未退税', figures.rnrAmt],
          ['调整后余额', figures.amount, { colour: palette.alert }],
          ['开票差异', figures.invoice],
          ['回款差异', figures.notInvoice],
          ['发货差异', figures.delivery],
          ['退货差异', figures.returnvariance],
          ['未达及差异', figures.diffAmt],
        ]}
      />
    </Card>
  );
};

/** Seals a monthly statement of what the dealer owes. */
export default function Signaturebill() {
  return (
    <SigningPage kind={statementKinds.fund} load={loadBothSides}>
      {({ sheet, dealerSheet }) => (
        <>
          <SheetHead
            sheet={sheet}
            documentName="电子账单"
            facts={[
              ['产品品类：', sheet.prfcName],
              ['对账截止日期：', sheet.periodEndDate],
            ]}
          />
          <Side name={sheet.rsUnitName} of={sheet} />
          <Side name={sheet.customerName} of={dealerSheet} />
          <Notes of="signing" />
        </>
      )}
    </SigningPage>
  );
}
