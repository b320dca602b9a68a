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
import { checkSheet, statementMonth } from './statements/policy';
import { SigningPage } from './statements/SigningPage';

async function letter(id: Id) {
  const sheet = await checkSheet(id);
  return { sheet, signed: sheet.statusFlag === 'A', caFid: sheet.caFid };
}

const said = [s.fSize(14), s.lh(24), s.color(palette.ink)];

/** Seals the letter in which the dealer agrees to what it gets back. */
export default function Policy() {
  return (
    <SigningPage kind={statementKinds.check} load={letter}>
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
            <Text style={said}>
              经确认,本次贵公司政策金额为：
              <Text style={[s.fWeight('600'), s.color(palette.alert)]}>{sheet.rbAmt}(元)</Text>
            </Text>
            <Text style={said}>大写：{changeDX(Math.abs(Number(sheet.rbAmt) || 0))}</Text>
            <Text style={[said, s.mt(8), s.pt(8), s.bt(0.5), s.bdColor('#EEE')]}>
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
