import type { ComponentProps } from 'react';
import type { ReturnableOrder } from '../../api/records/returns';
import { reloadPortions } from '../../business/stock/stockForOrder';
import {
  Button,
  Card,
  type Fact,
  Facts,
  FormScreen,
  palette,
  AtomicStyles as s,
  Text,
  useLeave,
} from '../../ComponentLibrary';
import type { ReturnEntry } from './goodsBack';

type Form = ComponentProps<typeof FormScreen<ReturnEntry>>;

interface Props extends Pick<Form, 'title' | 'fields' | 'secondButton' | 'lookAt'> {
  load: () => Promise<ReturnEntry>;
  /** Who gives the goods back, or gets them. */
  partner: (order: ReturnableOrder) => string | undefined;
  facts: (order: ReturnableOrder) => Fact[];
  /** What the reason is called, where it is asked. */
  reason?: string;
  /** Another document can be picked from the list behind this page. */
  changes?: boolean;
  sendLabel: string;
  send: (back: ReturnEntry) => Promise<unknown>;
  done: string;
}

function Change() {
  const leave = useLeave();
  return (
    <Button onPress={leave} style={[s.ptb(8), s.mtb(-8), s.pl(16)]}>
      <Text style={[s.fSize(13), s.color(palette.accent)]}>更改</Text>
    </Button>
  );
}

/** Moves goods that go back, line by line. What may have moved stock is never sent again. */
export function ReturnForm(props: Props) {
  const { partner, facts, reason, changes, fields, ...form } = props;
  return (
    <FormScreen<ReturnEntry>
      {...form}
      header={({ order }) => (
        <Card title="退货信息" right={changes && <Change />}>
          <Text style={[s.fSize(15), s.lh(22), s.fWeight('600'), s.color(palette.ink)]}>
            {partner(order)}
          </Text>
          <Facts rows={facts(order)} />
        </Card>
      )}
      fields={[
        {
          kind: 'text',
          key: 'message',
          label: reason ?? '',
          placeholder: `请填写${reason}`,
          shown: () => reason,
        },
        ...fields,
      ]}
      afterRefusal={reloadPortions}
      neverResend
    />
  );
}
