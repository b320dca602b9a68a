import { useState } from 'react';
import { CurrentInventory, InventoryCheck, KeptTab, Page, Tabs } from '../../ComponentLibrary';

const tabs = [
  { key: 'stock', name: '当前库存' },
  { key: 'count', name: '库存盘点' },
];

/** The dealer's current stock, and the stock count. */
export default function Inventory() {
  const [tab, setTab] = useState<unknown>('stock');
  return (
    <Page title="当前库存/盘点">
      <Tabs
        of={{ term: 'part', options: tabs }}
        value={tab}
        onChange={terms => setTab(terms.part)}
      />
      <KeptTab shown={tab === 'stock'}>
        <CurrentInventory />
      </KeptTab>
      <KeptTab shown={tab === 'count'}>
        <InventoryCheck />
      </KeptTab>
    </Page>
  );
}
