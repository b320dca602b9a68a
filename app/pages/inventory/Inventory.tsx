import { useState } from 'react';
import { CurrentInventory, InventoryCheck, KeptTab, Page, Tabs } from '../../ComponentLibrary';

const parts = [
  { key: 'stock', name: '当前库存' },
  { key: 'count', name: '库存盘点' },
];

/** What the dealer has, and whether it is there. */
export default function Inventory() {
  const [part, setPart] = useState<unknown>('stock');
  return (
    <Page title="当前库存/盘点">
      <Tabs
        of={{ term: 'part', options: parts }}
        value={part}
        onChange={next => setPart(next.part)}
      />
      <KeptTab shown={part === 'stock'}>
        <CurrentInventory />
      </KeptTab>
      <KeptTab shown={part === 'count'}>
        <InventoryCheck />
      </KeptTab>
    </Page>
  );
}
