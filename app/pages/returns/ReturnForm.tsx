import type { ComponentProps } from 'react';
import type { ReturnableOrder } from '../../api/records/returns';
import { isSameStock } from '../../business/stock/stock';
import { reloadPortions } from '../../business/stock/stockForOrder';
import {
  Button,
  Card,
  CostlyForm,
  type Fact,
  Facts,
  palette,
  AtomicStyles as s,
  Text,
  useLeave,
} from '../../ComponentLibrary';
import { closeUppermost } from '../../core/kit/popups';
import type { ReturnEntry } from './returnEntry';

type Form = ComponentProps<typeof CostlyForm<ReturnEntry>>;

interface Props extends Pick<Form, 'title' | 'fields' | 'secondButton' | 'lookAt'> {
  load: () => Promise<ReturnEntry>;
  /** The customer or supplier. */
  partner: (order: ReturnableOrder) => string | undefined;
  facts: (order: ReturnableOrder) => Fact[];
  /** Label of the field for the reason. Without a label, there is no such field. */
  reason?: string;
  /** Shows a link back to the list, where another document can be selected. */
  canChangeDocument?: boolean;
  sendLabel: string;
  send: (entry: ReturnEntry) => Promise<unknown>;
  done: string;
}

function ChangeLink() {
  const leave = useLeave();
  return (
    <Button onPress={() => closeUppermost() || leave()} style={[s.ptb(8), s.mtb(-8), s.pl(16)]}>
      <Text style={[s.fSize(13), s.color(palette.accent)]}>更改</Text>
    </Button>
  );
}

/** Shows how many pieces can still go back, and keeps the quantities that were entered. */
async function reloadEntry(load: Props['load'], entry: ReturnEntry) {
  const [currentEntry, { lines }] = await Promise.all([load(), reloadPortions(entry)]);
  return {
    order: currentEntry.order,
    lines: lines.map(line => ({
      ...line,
      ...currentEntry.lines.find(
        ({ index, item }) => index === line.index && isSameStock(item, line.item),
      ),
      portions: line.portions,
    })),
  };
}

/** The form of all returns that move stock. After a lost answer, it can't be sent again. */
export function ReturnForm(props: Props) {
  const { partner, facts, reason, canChangeDocument, fields, ...form } = props;
  return (
    <CostlyForm<ReturnEntry>
      {...form}
      header={({ order }) => (
        <Card title="退货信息" right={canChangeDocument && <ChangeLink />}>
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
      afterRefusal={entry => reloadEntry(props.load, entry)}
    />
  );
}
