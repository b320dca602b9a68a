import { useState } from 'react';
import { OnlineRetailersOrder, Page, Tabs, VelmoraPurchaseOrder } from '../../ComponentLibrary';

const tabs = {
  term: 'list',
  options: [
    { key: 'maker', name: '采购订单' },
    { key: 'online', name: '电商订单' },
  ],
};

/** The dealer's orders from the maker, and its customers' orders in online shops. */
export default function OrderList() {
  const [list, setList] = useState<unknown>('maker');
  return (
    <Page title="采购订单">
      <Tabs of={tabs} value={list} onChange={terms => setList(terms.list)} />
      {list === 'maker' ? <VelmoraPurchaseOrder /> : <OnlineRetailersOrder />}
    </Page>
  );
}
