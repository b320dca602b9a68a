import { useRef } from 'react';
import type { Store } from '../../api/records/stores';
import { DetailScreen, getPosition, ListScreen, storePage } from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { session } from '../../core/store';
import type { Position } from '../../platform/location';
import { criteriaFor } from './list/criteria';
import { storeKinds, storeQuery } from './list/query';
import { StoreCard } from './list/StoreCard';
import { loadUserPlace, type UserPlace } from './list/userPlace';

/** The back end also sends stores of other kinds, so they are filtered here. */
const isOfKind = (kind: unknown) => (store: Store) =>
  kind === storeKinds.all || isSameKey(store.isSinkChannel, kind);

function Stores({ place }: { place: UserPlace }) {
  const { city, bar, drawer } = criteriaFor(place, session().account);
  const position = useRef<Position | undefined>(place.position);
  return (
    <ListScreen<Store>
      search={{ term: 'shopFullName', placeholder: '请输入门店名称', filter: city }}
      bar={bar}
      drawer={drawer}
      load={async (terms, pageNo) => {
        position.current ??= await getPosition();
        const query = storeQuery(terms, position.current);
        const page = await storePage(query, pageNo);
        return {
          list: page.list.filter(isOfKind(query.isSinkChannel)),
          more: pageNo < Number(page.totalPage),
        };
      }}
      // The user may have moved since the last load.
      onRefresh={() => {
        position.current = undefined;
      }}
      row={store => <StoreCard store={store} />}
      keyOf={({ shopId }) => shopId}
      empty="暂无数据"
      emptyText="暂无门店数据哦~"
    />
  );
}

/** The dealer's stores near the user. */
export default function Mystore() {
  return (
    <DetailScreen title="门店管理" noScroll load={loadUserPlace}>
      {place => <Stores place={place} />}
    </DetailScreen>
  );
}
