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

const commonTabs = [
  { key: 'show', name: '上样' },
  { key: 'putAway', name: '撤样' },
  { key: 'mine', name: '我的样机' },
];
const otherTabs = [
  { key: 'direct', name: '直扣样机' },
  { key: 'repairs', name: '样机报修工单' },
];

interface RecordsProps {
  machine: RepairedMachine;
  onBack: () => void;
}

/** The repair requests of one machine, shown instead of the list until the user goes back. */
function RepairRecords({ machine, onBack }: RecordsProps) {
  useBack(onBack);
  return <WorkOrder machine={machine} />;
}

/** The machines on display in the dealer's stores, with forms to add, remove and repair them. */
export default function PrototypeManagement() {
  const isSinking = isSinkingStaff(session().account);
  const [tab, setTab] = useState<unknown>(isSinking ? 'mine' : 'direct');
  const [machine, setMachine] = useState<RepairedMachine>();
  const [tryCount, setTryCount] = useState(0);
  const [submissionCount, setSubmissionCount] = useState(0);
  const closeRecords = () => setMachine(undefined);
  const isShown = (name: string) => !machine && tab === name;

  function change(newTab: unknown) {
    closeRecords();
    setTab(newTab);
  }
  function onSent() {
    setSubmissionCount(submissionCount + 1);
    change('mine');
  }
  return (
    <Page title="样机管理">
      <Tabs
        of={{ term: 'tab', options: isSinking ? commonTabs : [...commonTabs, ...otherTabs] }}
        value={machine ? 'repairs' : tab}
        onChange={terms => change(terms.tab)}
      />
      <KeptTab shown={isShown('show')}>
        {isSinking ? (
          <SinkSample />
        ) : (
          <ShowForm
            key={submissionCount}
            onTried={() => setTryCount(count => count + 1)}
            onSent={onSent}
          />
        )}
      </KeptTab>
      <KeptTab shown={isShown('putAway')}>
        <PutAway />
      </KeptTab>
      <KeptTab shown={isShown('mine')}>
        <MySamples key={tryCount} showsRequests={tryCount > 0} onRecords={setMachine} />
      </KeptTab>
      <KeptTab shown={isShown('direct')}>
        <NewStorePrototype onRecords={setMachine} />
      </KeptTab>
      <KeptTab shown={isShown('repairs')}>
        <WorkOrder />
      </KeptTab>
      {machine && <RepairRecords machine={machine} onBack={closeRecords} />}
    </Page>
  );
}
