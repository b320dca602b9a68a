import { useState } from 'react';
import {
  isSinkingStaff,
  KeptTab,
  NewStorePrototype,
  Page,
  type RepairedMachine,
  SinkSample,
  Tabs,
  WorkOrder,
} from '../../ComponentLibrary';
import { useBack } from '../../core/kit/useBack';
import { session } from '../../core/store';
import { MySamples } from './manage/MySamples';
import { PutAway } from './manage/PutAway';
import { ShowForm } from './manage/ShowForm';

const common = [
  { key: 'show', name: '上样' },
  { key: 'putAway', name: '撤样' },
  { key: 'mine', name: '我的样机' },
];
const others = [
  { key: 'direct', name: '直扣样机' },
  { key: 'repairs', name: '样机报修工单' },
];

interface RecordsProps {
  machine: RepairedMachine;
  onBack: () => void;
}

/** What was reported of one machine lies over the list that it was found in. */
function Records({ machine, onBack }: RecordsProps) {
  useBack(onBack);
  return <WorkOrder machine={machine} />;
}

/** The machines that the dealer's stores show: which, since when, and what is wrong with them. */
export default function PrototypeManagement() {
  const sinking = isSinkingStaff(session().account);
  const [tab, setTab] = useState<unknown>(sinking ? 'mine' : 'direct');
  const [machine, setMachine] = useState<RepairedMachine>();
  const [sent, setSent] = useState(0);
  const back = () => setMachine(undefined);
  const at = (name: string) => !machine && tab === name;

  function change(next: unknown) {
    back();
    setTab(next);
  }
  function onSent() {
    setSent(sent + 1);
    change('mine');
  }
  return (
    <Page title="样机管理">
      <Tabs
        of={{ term: 'tab', options: sinking ? common : [...common, ...others] }}
        value={machine ? 'repairs' : tab}
        onChange={chosen => change(chosen.tab)}
      />
      <KeptTab shown={at('show')}>
        {sinking ? <SinkSample /> : <ShowForm key={sent} onSent={onSent} />}
      </KeptTab>
      <KeptTab shown={at('putAway')}>
        <PutAway />
      </KeptTab>
      <KeptTab shown={at('mine')}>
        <MySamples onRecords={setMachine} />
      </KeptTab>
      <KeptTab shown={at('direct')}>
        <NewStorePrototype onRecords={setMachine} />
      </KeptTab>
      <KeptTab shown={at('repairs')}>
        <WorkOrder />
      </KeptTab>
      {machine && <Records machine={machine} onBack={back} />}
    </Page>
  );
}
