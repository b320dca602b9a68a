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
import { isSameKey } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { visitPage } from '../../core/popups/askPage';
import { usePlace } from './usePlace';
import { SignOut } from './visit/SignOut';
import { VisitedStoreCard } from './visit/VisitedStoreCard';
import { openVisits, signIn, trainingNum } from './visit/visits';
import { Whereabouts } from './Whereabouts';

const nowhere = '暂未获取到位置信息，请稍后重试';

export interface Params {
  shop?: Store;
  /** A training is reported with the visit. */
  trainingId?: Id;
  trainingTitle?: string;
}

/** A visit to a store: signed in when it begins, signed out with what was seen there. */
export default function Newclock() {
  const { shop: given, trainingId, trainingTitle = '' } = useParams<Params>();
  const [shop, setShop] = useState(given);
  const place = usePlace('读取定位权限，用于门店打卡');
  const code = shop?.shopKdvCode;
  const visits = useAnswer(code, () => openVisits(code ?? ''));
  const { value: num } = useAnswer(trainingId, () => trainingNum(trainingId ?? ''));
  const training = trainingId ? { id: trainingId, title: trainingTitle, num } : undefined;
  const signedIn = !!visits.value?.here.length;
  const elsewhere = visits.value?.all.find(({ storeCode }) => !isSameKey(storeCode, code));

  /** Recorded once: whatever became of the answer, the open visits tell whether it has begun. */
  async function begin() {
    if (!shop) throw new ShownError('请选择打卡门店');
    // What is recorded is also what the page shows.
    await place.reload();
    const here = await place.settled();
    if (!here) throw new ShownError(nowhere);
    if (visits.failure) await visits.reload();
    const known = await visits.settled();
    if (!known) throw new ShownError('暂未获取到该门店签到状态，请联系管理员');
    if (known.here.length) return;
    await signIn(shop, here).catch(async failure => {
      await visits.reload();
      if (!(await visits.settled())?.here.length) throw failure;
    });
  }
  const signingIn = { label: '签到', send: begin, done: '签到成功' };
  /** On a page of its own, for the training was not given there. */
  async function endOther() {
    if (!place.value) throw new ShownError(nowhere);
    const [found] = await storesAround(place.value, { name: elsewhere?.storeCode });
    if (!found) throw new ShownError(`没有找到${elsewhere?.storeName ?? '该门店'}`);
    await visitPage('Newclock', { shop: found });
    await visits.reload();
  }

  const head = (
    <>
      <Whereabouts place={place} />
      {elsewhere && (
        <Card
          title={`${elsewhere.storeName ?? '其他门店'}尚未签退`}
          right={<Link inline label="去签退" onPress={endOther} />}
        />
      )}
      <VisitedStoreCard
        shop={shop}
        here={place.value}
        map={!signedIn}
        onPick={given ? undefined : setShop}
      />
    </>
  );
  return (
    <Page title="巡店打卡">
      {shop && signedIn ? (
        <SignOut key={code} shop={shop} training={training} header={head} />
      ) : (
        <>
          <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
            {head}
          </ScrollView>
          <MainButton label="签到" onPress={() => perform(signingIn, shop, visits.reload)} />
        </>
      )}
    </Page>
  );
}
