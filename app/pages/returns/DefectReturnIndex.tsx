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

/** Returns damaged machines to the maker. The form keeps its values while the list is shown. */
export default function DefectReturnIndex() {
  const [tab, setTab] = useState<unknown>('apply');
  const [submissionCount, setSubmissionCount] = useState(0);
  function onSubmitted() {
    setSubmissionCount(submissionCount + 1);
    setTab('list');
  }
  return (
    <Page title="残次退">
      <Tabs of={tabs} value={tab} onChange={terms => setTab(terms.tab)} />
      <KeptTab shown={tab === 'apply'}>
        <DefectReturnApply key={submissionCount} onSubmitted={onSubmitted} />
      </KeptTab>
      {tab === 'list' && <DefectReturnDetailList />}
    </Page>
  );
}
