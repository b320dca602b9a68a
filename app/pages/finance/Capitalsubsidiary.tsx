import { View } from 'react-native';
import { EStatementClient as api, finance, financePage } from '../../api';
import type { Id } from '../../api/records/common';
import type { FundSheet, LedgerLine } from '../../api/records/statements';
import {
  Actions,
  Card,
  DetailScreen,
  Facts,
  money,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { amountsOf, loadFundSheet } from './statements/fund';
import { statementKinds } from './statements/kinds';
import { LinesByTab } from './statements/LinesByTab';
import { SheetHead } from './statements/SheetHead';

const tabs = [
  { key: '', name: '全部' },
  { key: '10', name: '开票' },
  { key: '20', name: '回款' },
  { key: '30', name: '其他' },
];

/** Opens the invoices or payments behind an amount: all of them, or those of one voucher. */
const openVouchers =
  ({ rowId, ...sheet }: FundSheet, type: 'fp' | 'hk' | 'hxfp' | 'khts', voucherNo?: string) =>
  () => {
    const { prfcName, sheetNo, currencyName, periodEndDate } = sheet;
    return NavigationService.navigate('Invoicedetails', {
      type,
      prfcName,
      sheetNo,
      currencyName,
      periodEndDate,
      sheetId: rowId,
      voucherNo,
    });
  };

const links = { 10: ['开票', 'fp'], 20: ['回款', 'hk'] } as const;

function Line({ line, of }: { line: LedgerLine; of: FundSheet }) {
  const [name, type] = links[Number(line.businessType) as 10 | 20] ?? [];
  return (
    <>
      <View style={[s.udr, s.uac, { columnGap: 6 }]}>
        <Text style={[s.fSize(13), s.color(palette.ink)]}>交易日期：{line.voucherDate}</Text>
        <Tag text={name} />
      </View>
      <Facts
        small
        rows={[
          ['凭证号 ', line.voucherNo],
          ['摘要：', line.digest],
          ...amountsOf(line).map(amount => ['金额：', `￥${amount}`] as [string, string]),
        ]}
      />
      {type && (
        <Actions row={line} of={[{ label: name, run: openVouchers(of, type, line.voucherNo) }]} />
      )}
    </>
  );
}

const loadLines = (sheetId: Id) => async (businessType: string) => {
  const { rows } = await finance(api.rsFtAppSheet_doAppRsFtThreecolumnListJson_POST, {
    sheetId,
    businessType,
    page: financePage(1, 99),
  });
  return rows ?? [];
};

/** A monthly statement of what the dealer owes an organisation, with its vouchers. */
export default function Capitalsubsidiary() {
  const { id = '' } = useParams<'Capitalsubsidiary'>();
  return (
    <DetailScreen
      title={statementKinds.fund.title}
      load={() => loadFundSheet(id)}
      reloadOn="focus"
      actions={[
        {
          label: '查看',
          run: () => NavigationService.navigate('Signaturebill', { id }),
          main: true,
        },
      ]}
    >
      {sheet => (
        <>
          <SheetHead
            sheet={sheet}
            documentName="电子对账单明细"
            facts={[
              ['销售组织：', sheet.rsUnitName],
              ['发布日期：', sheet.publicDate],
            ]}
          />
          <Card title="应收账款期末余额" right={money(sheet.arBalance)}>
            <Facts
              rows={[
                ['期初余额', money(sheet.arInit)],
                ['(加)本期开票', money(sheet.arDebit), { open: openVouchers(sheet, 'fp', '') }],
                ['(减)本期回款', money(sheet.arCredit), { open: openVouchers(sheet, 'hk', '') }],
                ['(加)本期其他', money(sheet.arOther)],
              ]}
            />
          </Card>
          <Card>
            <Facts
              rows={[
                [
                  '澜岳方已发货未开票：',
                  `￥${money(sheet.sniAmt)}`,
                  { open: openVouchers(sheet, 'hxfp') },
                ],
                [
                  '客户方已退货未退税：',
                  `￥${money(sheet.rnrAmt)}`,
                  { open: openVouchers(sheet, 'khts') },
                ],
              ]}
            />
          </Card>
          <LinesByTab
            tabs={tabs}
            load={loadLines(id)}
            row={line => <Line line={line} of={sheet} />}
          />
        </>
      )}
    </DetailScreen>
  );
}
