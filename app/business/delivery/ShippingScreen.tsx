import { useState } from 'react';
import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { EmptyData } from '../../components/EmptyData';
import { Card } from '../../components/screen/Card';
import { DetailScreen } from '../../components/screen/DetailScreen';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { PageScroll } from '../../components/screen/PageScroll';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { HostConfig } from '../../core/HostConfig';
import { NotePanel } from './NotePanel';
import { RouteDrawer } from './RouteDrawer';
import { ShippingCard } from './ShippingCard';
import type { ShippedPart, Shipping } from './shipping';

interface Props {
  load: () => Promise<Shipping>;
  /** The delivery note that is shown first. Default: the first one. */
  code?: Id;
}

interface NotesProps {
  notes: ShippedPart[];
  chosen: ShippedPart;
  choose: (note: ShippedPart) => void;
}

const Notes = ({ notes, chosen, choose }: NotesProps) => (
  <>
    <View style={s.mb(12)}>
      <ChipRow
        label="发货单"
        options={notes.map(note => ({ key: note.id, name: note.label, note }))}
        chosen={chosen.id}
        onPick={({ note }) => choose(note)}
      />
    </View>
    <NotePanel key={chosen.id} note={chosen} />
  </>
);

interface ProgressProps extends Pick<Props, 'code'> {
  shipping: Shipping;
  choose: (code: Id) => void;
}

function Progress({ shipping, code, choose }: ProgressProps) {
  const { notes } = shipping;
  const chosen = notes.find(({ id }) => id === `${code}`) ?? notes[0];
  const card = <ShippingCard shipping={shipping} />;
  const panel = chosen && <Notes notes={notes} chosen={chosen} choose={({ id }) => choose(id)} />;
  const title = '发货单物流状态';

  if (chosen?.route && HostConfig.routePageBase)
    return (
      <RouteDrawer route={chosen.route} card={card}>
        <Card title={title} style={[s.mt(0), s.mlr(0)]}>
          {panel}
        </Card>
      </RouteDrawer>
    );
  return (
    <PageScroll contentContainerStyle={s.pb(34)}>
      {card}
      <Card title={title}>
        {panel ?? (
          <View style={s.h(300)}>
            <EmptyData type="暂无数据" title="暂无发货单物流状态~" style={[s.w100, s.h100]} />
          </View>
        )}
      </Card>
    </PageScroll>
  );
}

/** The progress of a shipment, with a tab for each delivery note. */
export function ShippingScreen({ load, code: initialCode }: Props) {
  // Outlives a reload. Otherwise a second attempt would cancel or confirm another note.
  const [code, choose] = useState(initialCode);
  return (
    <DetailScreen title="发货进度" load={load} reloadOn="focus" noScroll>
      {shipping => <Progress shipping={shipping} code={code} choose={choose} />}
    </DetailScreen>
  );
}
