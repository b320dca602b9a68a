import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Receipt } from '../../../api/records/receipts';
import {
  Card,
  type Fact,
  Facts,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
} from '../../../ComponentLibrary';
import { Sums } from '../Sums';
import { receiptState, stateColour } from './receipts';

interface Props {
  receipt: Receipt;
  facts: Fact[];
  /** For instance buttons. */
  children?: ReactNode;
}

/** A received payment: its amount, and how much of it isn't claimed yet. */
export function Bill({ receipt, facts, children }: Props) {
  const { billno, ruvi_flowstatus: flow, reamount = '', unclaimamount = '' } = receipt;
  const state = receiptState(receipt);
  return (
    <Card>
      <View style={[s.udr, s.uac, s.mb(8)]}>
        <Text
          selectable
          style={[
            { flexShrink: 1 },
            s.mr(6),
            s.fSize(15),
            s.fWeight('600'),
            s.color(palette.accent),
          ]}
        >
          {billno}
        </Text>
        <Tag text={['account', 'pos'].includes(flow) ? '收款' : '收票'} />
        <Text style={[s.uf1, s.ml(6), s.utxr, s.fSize(14), s.color(stateColour(state))]}>
          {state}
        </Text>
      </View>
      <Sums
        of={[
          ['收款金额', `￥${reamount}`],
          ['待认领金额', `￥${unclaimamount}`],
        ]}
      />
      <View style={s.mt(4)}>
        <Facts small rows={facts} />
      </View>
      {children}
    </Card>
  );
}
