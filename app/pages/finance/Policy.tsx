import type { Id } from '../../api/records/common';
import {
  Card,
  Facts,
  palette,
  StatementHead,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { changeDX } from '../../core/CommonUtils';
import { statementKinds } from './statements/kinds';
import { Notes } from './statements/Notes';
import { loadCheckSheet, statementMonth } from './statements/policy';
import { SigningPage } from './statements/SigningPage';

async function loadLetter(id: Id) {
  const sheet = await loadCheckSheet(id);
  return { sheet, isSigned: sheet.statusFlag === 'A', caFid: sheet.caFid };
}

const textStyle = [s.fSize(14), s.lh(24), s.color(palette.ink)];

/** The dealer confirms and seals the amount that it gets back for a policy. */
export default function Policy() {
  return (
    <SigningPage kind={statementKinds.check} load={loadLetter}>
      {sheet => (
        <>
          <StatementHead number={sheet.docNo} />
          <Card>
            <Facts
              rows={[
                ['产品品类', sheet.prfcName],
                ['政策名称', sheet.policyName],
                ['期间', statementMonth(sheet)],
                ['币种/单位', sheet.currencyName],
              ]}
            />
          </Card>
          <Card>
            <Text style={textStyle}>
              经确认,本次贵公司政策金额为：
              <Text style={[s.fWeight('600'), s.color(palette.alert)]}>{sheet.rbAmt}(元)</Text>
            </Text>
            <Text style={textStyle}>大写：{changeDX(Math.abs(Number(sheet.rbAmt) || 0))}</Text>
            <Text style={[textStyle, s.mt(8), s.pt(8), s.bt(0.5), s.bdColor('#EEE')]}>
              政策说明：{sheet.remark}
            </Text>
          </Card>
          <Card>
            <Facts
              rows={[
                ['澜岳对账人', sheet.rsUserName],
                ['澜岳公司名称', sheet.rsUnitName],
                ['客户对账人', sheet.portalUserName],
                ['客户名称', sheet.customerName],
              ]}
            />
          </Card>
          <Notes of="signing" />
        </>
      )}
    </SigningPage>
  );
}
