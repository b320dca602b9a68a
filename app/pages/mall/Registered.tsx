import { useState } from 'react';
import { KeptTab, OffLine, OnLine, Page, Tabs } from '../../ComponentLibrary';

const tabs = {
  term: 'tab',
  options: [
    { key: 0, name: '线下商家入驻' },
    { key: 1, name: '线上店铺入驻' },
  ],
};

/** Forms in which merchants without an account apply to work with the maker. */
export default function Registered() {
  const [tab, setTab] = useState<unknown>(0);
  return (
    <Page title="意向商家登记表">
      <Tabs of={tabs} value={tab} onChange={terms => setTab(terms.tab)} />
      <KeptTab shown={tab === 0}>
        <OffLine />
      </KeptTab>
      <KeptTab shown={tab === 1}>
        <OnLine />
      </KeptTab>
    </Page>
  );
}
