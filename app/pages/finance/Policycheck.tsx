import {
  Card,
  DetailScreen,
  Facts,
  palette,
  StatementHead,
  useParams,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { statementKinds } from './statements/kinds';
import { Notes } from './statements/Notes';
import { loadCheckSheet, statementMonth } from './statements/policy';

/** What the maker pays back for a policy in one month. */
export default function Policycheck() {
  const { id = '' } = useParams<'Policycheck'>();
  return (
    <DetailScreen
      title={statementKinds.check.title}
      load={() => loadCheckSheet(id)}
      actions={[
        {
          label: '查看',
          run: () => NavigationService.navigate(statementKinds.check.signing, { id }),
          main: true,
        },
      ]}
    >
      {sheet => (
        <>
          <StatementHead number={sheet.docNo} />
          <Card>
            <Facts
              rows={[
                ['发布时间', sheet.createdDate],
                ['所属期间', statementMonth(sheet)],
                ['产品品类', sheet.prfcName],
                ['币种/单位', sheet.currencyName],
                ['销售组织', sheet.rsUnitName],
                ['公司代码', sheet.fiBookCode],
                ['客户名称', sheet.customerName],
                ['客户代码', sheet.customerCode],
                ['政策名称', sheet.policyName],
                ['政策金额', sheet.rbAmt],
                ['差异金额', sheet.diffAmt],
                ['调整后金额', sheet.adjustAmt, { colour: palette.alert }],
              ]}
            />
          </Card>
          <Notes of="check" />
        </>
      )}
    </DetailScreen>
  );
}
