import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  confirm,
  Facts,
  type Field,
  Hint,
  Price,
  palette,
  AtomicStyles as s,
  Text,
  Totals,
} from '../../../ComponentLibrary';
import { ActivityRow } from '../ActivityRow';
import { type Deposit, depositSums, displayedLines, goesToAgent } from './deposit';

/** Terms for paying an agent. A draft after its first words, until the maker provides the text. */
const agreement = `1、本次活动订金用于认购产品提货权益，可抵扣提货货款；如未在规定时间内完成提货，该款项不予退还。
2、付款即表示同意：该款项自动转入上级代理商公司账户，由此形成的债权债务关系及争议，由付款方与代理商自行协商解决。`;

const showAgreement = () =>
  confirm({
    title: '转款到此代理商协议',
    content: agreement,
    ok: '同意',
    cancel: '不同意',
  });

interface DepositOptions {
  /** The choices are already made. */
  readOnly?: boolean;
  /** Hides the agreement if there is nothing to pay. */
  hidesFreeAgreement?: boolean;
  /** Replaces the default list of products. */
  goods?: Field<Deposit>[];
  /** Returns the values that change with the supplier. */
  follow?: (deposit: Deposit) => Promise<Partial<Deposit>>;
}

export const goodsField: Field<Deposit> = {
  kind: 'block',
  key: 'lines',
  draw: deposit =>
    displayedLines(deposit).map(line => (
      <ActivityRow key={line.id} line={line} quantity={line.buyQty} />
    )),
};

/** Fields for one activity: its terms, the supplier, the products and the deposit. */
export const depositFields = ({
  readOnly,
  hidesFreeAgreement,
  goods = [goodsField],
  follow,
}: DepositOptions): Field<Deposit>[] => [
  {
    kind: 'block',
    key: 'name',
    draw: ({ name, discount, until }) => (
      <View style={s.pt(8)}>
        <Facts
          rows={[
            ['活动名称', name],
            ['优惠类型', discount, { when: discount }],
            ['有效期至', until],
          ]}
        />
      </View>
    ),
  },
  {
    kind: 'choice',
    key: 'supplier',
    label: '供应商',
    options: ({ suppliers }) => suppliers,
    disabled: ({ suppliers }) => readOnly || !suppliers.length,
    lookUp: follow,
  },
  ...goods,
  {
    kind: 'agreement',
    key: 'agreed',
    label: '我已阅读并同意',
    document: { name: '《转款到此代理商》', open: showAgreement },
    required: '请先同意转款到此代理商协议',
    shown: deposit =>
      goesToAgent(deposit) && !(hidesFreeAgreement && !depositSums(deposit.lines).amount),
  },
  {
    kind: 'block',
    key: 'id',
    draw: deposit => (
      <View style={[s.udr, s.uac, s.uje, s.pt(8)]}>
        <Text style={[s.fSize(13), s.color(palette.ink)]}>定金小计：</Text>
        <Price value={depositSums(deposit.lines).amount} />
      </View>
    ),
  },
];

/** Totals of all deposits, shown beside the button. */
export const depositSummary = (deposits: Deposit[]): ReactNode => (
  <Totals
    {...depositSums(deposits.flatMap(deposit => deposit.lines))}
    amountName="定金"
    hint={<Hint style={s.ml(4)} />}
  />
);
