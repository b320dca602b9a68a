import { EStatementClient as api, finance, financePage, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { VoucherLine } from '../../api/records/statements';
import {
  Card,
  type Fact,
  Facts,
  ListScreen,
  palette,
  useLeave,
  useParams,
} from '../../ComponentLibrary';

const half = { half: true };

const invoiceFacts = (line: VoucherLine): Fact[] => [
  ['销售订单号 ', line.orderNo],
  ['开票日期 ', line.invoiceDate, half],
  ['数量 x', line.qty, half],
  ['金税发票号：', line.taxInvoiceNo],
  ['型号：', line.materialModel],
  ['提货单价:', line.siglePrice, half],
  ['单台返利折扣 ', line.sigleRbAmt, half],
  ['发票单价:', line.invoicePrice, half],
  ['返利折扣合计 ', line.totalRbAmt, half],
  ['价税合计:', line.invoiceAmt, { colour: palette.alert }],
];

const voucherFacts = (line: VoucherLine): Fact[] => [
  ['凭证日期 ', line.voucherDate, half],
  ['期间 ', `${line.rsYear ?? ''}-${line.periodIdx ?? ''}`, half],
  ['凭证号：', line.voucherNo],
  ['摘要：', line.digest],
  ['回款金额 ', line.incomeAmt, { colour: palette.alert }],
];

interface Kind {
  title: string;
  list: typeof api.rsFtAppSheet_doAppRsFtInvoiceListJson_POST;
  facts: (line: VoucherLine) => Fact[];
}

const kinds: Record<string, Kind> = {
  fp: {
    title: '发票明细',
    list: api.rsFtAppSheet_doAppRsFtInvoiceListJson_POST,
    facts: invoiceFacts,
  },
  hk: {
    title: '回款明细',
    list: api.rsFtAppSheet_doAppRsFtIncomeListJson_POST,
    facts: voucherFacts,
  },
  hxfp: {
    title: '澜岳方已发货未开票',
    list: api.rsFtAppSheet_doAppRsFtShipNoInvoiceListJson_POST,
    facts: voucherFacts,
  },
  khts: {
    title: '客户方已退货未退税',
    list: api.rsFtAppSheet_doAppRsFtReturnNoRefundListJson_POST,
    facts: voucherFacts,
  },
};

export interface Params {
  type: string;
  sheetId: Id;
  sheetNo?: string;
  prfcName?: string;
  periodEndDate?: string;
  currencyName?: string;
  /** Only invoices can be filtered by their voucher. */
  voucherNo?: string;
  reload?: () => void;
}

/** The invoices or payments behind one amount of a statement. */
export default function Invoicedetails() {
  const { type = '', sheetId, reload, ...sheet } = useParams<Params>();
  const voucherNo = (type === 'fp' && sheet.voucherNo) || '';
  const leave = useLeave();
  const kind = kinds[type];
  return (
    <ListScreen
      title={kind?.title ?? ''}
      onBack={
        reload &&
        (() => {
          reload();
          leave();
        })
      }
      header={
        <Card title={sheet.sheetNo}>
          <Facts
            small
            rows={[
              ['产品品类:', sheet.prfcName],
              ['对账截止日期：', sheet.periodEndDate],
              ['币种：', `${sheet.currencyName ?? ''}(单位:元)`],
            ]}
          />
        </Card>
      }
      load={async (_, pageNo) =>
        kind
          ? pages(finance(kind.list, { sheetId, voucherNo, page: financePage(pageNo) }), {
              totalPage: 'totalPage',
            })
          : { list: [], total: 0 }
      }
      row={line => (
        <Card>
          <Facts small rows={kind?.facts(line) ?? []} />
        </Card>
      )}
      empty="空白页资金账单"
      emptyText="没有数据"
    />
  );
}
