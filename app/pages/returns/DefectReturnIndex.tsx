import { useState } from 'react';
import { View } from 'react-native';
import {
  DefectReturnApply,
  DefectReturnDetailList,
  Page,
  AtomicStyles as s,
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
      <View style={tab === 'apply' ? s.uf1 : { display: 'none' }}>
        <DefectReturnApply key={applications} onSubmitted={onSubmitted} />
      </View>
      {tab === 'list' && <DefectReturnDetailList />}
    </Page>
  );
}
