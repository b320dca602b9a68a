import { useState } from 'react';
import {
  DefectReturnApply,
  DefectReturnDetailList,
  KeptTab,
  Page,
  Tabs,
} from '../../ComponentLibrary';

const tabs = {
  term: 'tab',
  options: [
    { key: 'apply', name: '发起申请' },
    { key: 'list', name: '退残明细' },
  ],
};

/** Damaged machines go back to the maker. A half-filled application outlives a look at the others. */
export default function DefectReturnIndex() {
  const [tab, setTab] = useState<unknown>('apply');
  const [applications, setApplications] = useState(0);
  function onSubmitted() {
    setApplications(applications + 1);
    setTab('list');
  }
  return (
    <Page title="残次退">
      <Tabs of={tabs} value={tab} onChange={chosen => setTab(chosen.tab)} />
      <KeptTab shown={tab === 'apply'}>
        <DefectReturnApply key={applications} onSubmitted={onSubmitted} />
      </KeptTab>
      {tab === 'list' && <DefectReturnDetailList />}
    </Page>
  );
}
