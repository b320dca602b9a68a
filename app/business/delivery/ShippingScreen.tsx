import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { EmptyData } from '../../components/EmptyData';
import { Card } from '../../components/screen/Card';
import { DetailScreen } from '../../components/screen/DetailScreen';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { PageScroll } from '../../components/screen/PageScroll';
import { useStateOf } from '../../components/screen/useStateOf';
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

function Progress({ shipping, code }: { shipping: Shipping; code?: Id }) {
  const { notes } = shipping;
  const initial = notes.find(({ id }) => id === `${code}`) ?? notes[0];
  const [chosen, choose] = useStateOf(shipping, initial);
  const card = <ShippingCard shipping={shipping} />;
  const panel = chosen && <Notes notes={notes} chosen={chosen} choose={choose} />;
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
export const ShippingScreen = ({ load, code }: Props) => (
  <DetailScreen title="发货进度" load={load} reloadOn="focus" noScroll>
    {shipping => <Progress shipping={shipping} code={code} />}
  </DetailScreen>
);
