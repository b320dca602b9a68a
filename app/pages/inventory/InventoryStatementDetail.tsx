import type { StockStatement } from '../../api/records/statements';
import {
  Card,
  DetailScreen,
  NavigationService,
  StatementHead,
  Table,
  useParams,
} from '../../ComponentLibrary';
import { whileBusy } from '../../core/kit/whileBusy';
import { loadBalances, loadSealingUrl } from './statement';

/** A column of the statement. Its cells are empty instead of 0. */
const column = <Field extends string>(title: string, field: Field, width = 64) => ({
  title,
  width,
  value: (row: Partial<Record<Field, unknown>>) =>
    Number(row[field] ?? 0) === 0 ? ' ' : `${row[field]}`,
});

const productLineColumn = column('产品线', 'prfcName');
const balanceColumns = [
  column('期初库存', 'qcStock'),
  column('统仓入库', 'tcInStock'),
  column('统仓发货', 'tcOutStock'),
  column('期末结余', 'qmStock'),
  column('确认后期末结余', 'adjustQmStock', 100),
];
const modelColumns = [
  column('物料组', 'mastnName'),
  column('型号', 'modelName', 110),
  column('颜色', 'colorname'),
  column('批次', 'wmrBatch'),
];

export interface Params {
  item: Partial<StockStatement>;
}

/** A monthly statement of the goods in a shared warehouse. The dealer confirms it with a seal. */
export default function InventoryStatementDetail() {
  const { item: sheet = {} } = useParams<Params>();
  return (
    <DetailScreen
      title="签章详情"
      load={() => loadBalances(sheet)}
      actions={[
        {
          label: '签章',
          when: () => Number(sheet.statusFlag) === 2,
          // Replaces this page: going back would show the sealed statement as unsealed.
          run: async () =>
            NavigationService.replace('InventoryStatementWebView', {
              title: '',
              url: await whileBusy(loadSealingUrl(sheet)),
            }),
          main: true,
        },
      ]}
    >
      {({ families, models }) => (
        <>
          <StatementHead
            title={`${sheet.rsUnitName ?? ''}与${sheet.customerName ?? ''}\n库存对账单`}
            number={sheet.sheetNo}
            facts={[
              ['客户编码：', sheet.customerCode],
              ['产品类型：', sheet.prfcName],
              ['客户名称：', sheet.customerName],
              ['对账单号：', sheet.sheetNo],
              ['营销中心：', sheet.fscName],
              ['公司：', sheet.rsUnitName],
              ['仓储中心：', sheet.whName],
              ['对账期间：', sheet.periodEndDate],
            ]}
          />
          {families.length > 0 && (
            <Card title="品类汇总">
              <Table sideways columns={[productLineColumn, ...balanceColumns]} rows={families} />
            </Card>
          )}
          {models.length > 0 && (
            <Card title="签章明细">
              <Table
                sideways
                columns={[productLineColumn, ...modelColumns, ...balanceColumns]}
                rows={models}
              />
            </Card>
          )}
        </>
      )}
    </DetailScreen>
  );
}
