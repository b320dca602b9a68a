import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { Id } from '../../api/records/common';
import type { Store } from '../../api/records/stores';
import {
  Card,
  Link,
  MainButton,
  Page,
  perform,
  ShownError,
  AtomicStyles as s,
  storesAround,
  useParams,
} from '../../ComponentLibrary';
import { mayDiscard } from '../../components/screen/form/leaving';
import { isSameKey } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { whileBusy } from '../../core/kit/whileBusy';
import { visitPage } from '../../core/popups/askPage';
import { UserPlaceCard } from './UserPlaceCard';
import { usePlace } from './usePlace';
import { CheckOutForm } from './visit/CheckOutForm';
import { VisitedStoreCard } from './visit/VisitedStoreCard';
import { checkIn, loadTrainingNum, openVisits } from './visit/visits';

const noPositionMessage = '暂未获取到位置信息，请稍后重试';

export interface Params {
  shop?: Store;
  /** Set if a training is held during the visit. */
  trainingId?: Id;
  trainingTitle?: string;
}

/** A visit to a store. The user checks in when it begins, and checks out with photos and a checklist. */
export default function Newclock() {
  const { shop: initialShop, trainingId, trainingTitle = '' } = useParams<Params>();
  const [shop, setShop] = useState(initialShop);
  const place = usePlace('读取定位权限，用于门店打卡');
  const code = shop?.shopKdvCode;
  const visits = useAnswer(code, () => openVisits(code ?? ''));
  const { value: num } = useAnswer(trainingId, () => loadTrainingNum(trainingId ?? ''));
  const training = trainingId ? { id: trainingId, title: trainingTitle, num } : undefined;
  const isCheckedIn = !!visits.value?.storeVisits.length;
  const otherVisit = visits.value?.allVisits.find(({ storeCode }) => !isSameKey(storeCode, code));

  /** Checks in only once: after a lost answer, the open visits show whether the visit has begun. */
  async function startVisit() {
    if (!shop) throw new ShownError('请选择打卡门店');
    // The page shows the same position that is recorded.
    await place.reload();
    const position = await place.settled();
    if (!position) throw new ShownError(noPositionMessage);
    if (visits.failure) await visits.reload();
    const knownVisits = await visits.settled();
    if (!knownVisits) throw new ShownError('暂未获取到该门店签到状态，请联系管理员');
    if (knownVisits.storeVisits.length) return;
    await checkIn(shop, position).catch(async failure => {
      await visits.reload();
      if (!(await visits.settled())?.storeVisits.length) throw failure;
    });
  }
  const checkInAction = { label: '签到', send: startVisit, done: '签到成功' };
  /** Opens the visit to the other store, without the training, which isn't held there. */
  async function endOtherVisit() {
    if (!place.value) throw new ShownError(noPositionMessage);
    const [store] = await whileBusy(storesAround(place.value, { name: otherVisit?.storeCode }));
    if (!store) throw new ShownError(`没有找到${otherVisit?.storeName ?? '该门店'}`);
    await visitPage('Newclock', { shop: store });
    await visits.reload();
  }

  async function changeShop(newShop: Store) {
    if (isSameKey(newShop.shopKdvCode, code) || (await mayDiscard())) setShop(newShop);
  }

  const header = (
    <>
      <UserPlaceCard place={place} />
      {otherVisit && (
        <Card
          title={`${otherVisit.storeName ?? '其他门店'}尚未签退`}
          right={<Link inline label="去签退" onPress={endOtherVisit} />}
        />
      )}
      <VisitedStoreCard
        shop={shop}
        userPlace={place.value}
        showsMap={!isCheckedIn}
        onPick={initialShop ? undefined : changeShop}
      />
    </>
  );
  return (
    <Page title="巡店打卡">
      {shop && isCheckedIn ? (
        <CheckOutForm key={code} shop={shop} training={training} header={header} />
      ) : (
        <>
          <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
            {header}
          </ScrollView>
          <MainButton
            label="签到"
            // Meanwhile users can't choose another store.
            onPress={() => whileBusy(perform(checkInAction, shop, visits.reload))}
          />
        </>
      )}
    </Page>
  );
}
