import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask, options, optionsOf, pages } from '../../api';
import type { MoneyMovement, MonthBooks } from '../../api/records/balances';
import {
  Card,
  choice,
  DetailScreen,
  ListScreen,
  money,
  month,
  onlyIf,
  palette,
  AtomicStyles as s,
  type Terms,
  Text,
  text,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import type { PageOf } from '../../core/frames/usePages';
import { ShownError } from '../../core/ShownError';
import { Sums } from './Sums';

/** The accounts, organisations and business types from which the user can choose. */
async function loadChoices() {
  const answer = await ask(api.balance_flowBalanceParamnd_GET);
  const list = (name: string) => optionsOf(answer, { from: `data.${name}` });
  return {
    accounts: list('custDict'),
    organisations: list('orgDict'),
    businessTypes: list('businessTypeDict'),
  };
}

const loadRanges = ({ mdmCode, orgCode }: Terms) =>
  options(api.balance_creditRangend_GET, {
    mdmCode: `${mdmCode}`,
    orgCode: `${orgCode}`,
    djFlag: 2,
  });

/** An account, an organisation and a credit range are always chosen. */
const criteria = ({
  accounts,
  organisations,
  businessTypes,
}: Awaited<ReturnType<typeof loadChoices>>) => ({
  bar: [
    choice('账户', 'mdmCode', accounts, { required: true }),
    month('月份', 'yearMonth', {
      initial: () => ({ start: dayjs() }),
      calendar: () => ({ max: dayjs() }),
    }),
  ],
  drawer: [
    choice('销售组织', 'orgCode', organisations, { required: true }),
    choice('信贷范围', 'creditRange', loadRanges, {
      required: true,
      dependsOn: ['mdmCode', 'orgCode'],
    }),
    choice('业务类型', 'businessType', businessTypes),
    text('交易凭证', 'voucher'),
    onlyIf('仅查看合作关系', 'djFlag', { toTerms: isOn => ({ djFlag: isOn ? 1 : 2 }) }),
  ],
});

/** Without an account or an organisation there are no movements. */
async function loadMovements(terms: Terms, pageNo: number): Promise<PageOf<MoneyMovement>> {
  const [mdmCode, orgCode, creditRange] = [terms.mdmCode, terms.orgCode, terms.creditRange];
  if (!mdmCode || !orgCode) return { list: [], total: 0, answer: {} };
  if (!creditRange) throw new ShownError('请选择信贷范围');
  return pages(api.balance_flowBalancend_GET, {
    djFlag: 2,
    businessType: '',
    voucher: '',
    ...terms,
    pageNo,
    pageSize: 10,
    mdmCode: `${mdmCode}`,
    orgCode: `${orgCode}`,
    creditRange: `${creditRange}`,
    yearMonth: `${terms.yearMonth}`,
  });
}

/** The totals of a month. */
const Books = ({ of, title }: { of: MonthBooks; title: string }) => (
  <Card title={title}>
    <Sums
      of={[
        ['期初', `¥${money(of.beginBalance)}`],
        ['期末', `¥${money(of.endBalance)}`],
        ['支出', `¥${money(of.outFund)}`],
        ['收入', `¥${money(of.inFund)}`],
      ]}
    />
    <Text style={[s.mt(8), s.fSize(12), s.color(palette.muted)]}>仅限商家在澜岳的账户往来</Text>
  </Card>
);

const smallText = [s.fSize(12), s.lh(18), s.color(palette.muted)];

function MovementRow({ row }: { row: MoneyMovement }) {
  const { inOutType, businessTypeName = '', orderFund, voucher, orderDateStr } = row;
  const isOutgoing = isOne(inOutType);
  return (
    <Card style={s.mt(8)}>
      <View style={[s.udr, s.uac, s.ujb]}>
        <Text numberOfLines={1} style={[s.uf1, s.fSize(14), s.lh(20), s.color(palette.ink)]}>
          {isOutgoing ? '支出' : '收入'} - {businessTypeName}
        </Text>
        <Text
          style={[
            s.ml(8),
            s.fSize(16),
            s.lh(20),
            s.color(isOutgoing ? palette.ink : palette.alert),
          ]}
        >
          {isOutgoing ? '-' : '+'}
          {money(orderFund)}
        </Text>
      </View>
      <View style={[s.udr, s.ujb, s.mt(4)]}>
        <Text numberOfLines={1} style={[s.uf1, smallText]}>
          {voucher}
        </Text>
        <Text style={[s.ml(8), smallText]}>{orderDateStr}</Text>
      </View>
    </Card>
  );
}

function Movements({ of }: { of: Awaited<ReturnType<typeof loadChoices>> }) {
  const [{ bar, drawer }] = useState(() => criteria(of));
  return (
    <ListScreen<MoneyMovement, { balanceInfo?: MonthBooks }>
      tabs={{
        term: 'inOutType',
        options: [
          { key: '', name: '全部' },
          { key: 1, name: '支出' },
          { key: 0, name: '收入' },
        ],
      }}
      bar={bar}
      drawer={drawer}
      resetsAtOnce
      load={loadMovements}
      header={({ balanceInfo }, { orgCode, creditRange }) =>
        balanceInfo && <Books of={balanceInfo} title={`${orgCode} · ${creditRange}`} />
      }
      row={row => <MovementRow row={row} />}
      empty="空白页资金账单"
    />
  );
}

/** The money that came into an account and left it in one month. */
export default function FundFlow() {
  return (
    <DetailScreen title="资金流水" noScroll load={loadChoices}>
      {choices => <Movements of={choices} />}
    </DetailScreen>
  );
}
