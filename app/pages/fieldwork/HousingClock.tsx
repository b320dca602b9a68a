import dayjs from 'dayjs';
import { useState } from 'react';
import { MainApiClient as api, ask, terminal } from '../../api';
import type { Id } from '../../api/records/common';
import type { Community, CommunityCheckIn } from '../../api/records/communities';
import {
  type Action,
  ActionBar,
  Card,
  DetailScreen,
  distanceText,
  EmptyData,
  Facts,
  kilometres,
  LoadedCard,
  momentOf,
  AtomicStyles as s,
  Timeline,
  useClock,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import type { Position } from '../../platform/location';
import { spotNamed, usePlace } from './usePlace';
import { Spot, Whereabouts } from './Whereabouts';

const what = { loginType: 'CS', checkinType: '2' };

async function records(
  { houseId: communityId }: Community,
  taskId?: Id,
): Promise<CommunityCheckIn[]> {
  const userCode = session().customer?.customerCode;
  const asked = { ...what, communityId, userCode, taskId };
  return (await terminal('getAllCommunityCheckInRecord', asked)).returnData ?? [];
}

const away = ({ gdx, gdy }: Community, here?: Position) =>
  here && gdx && gdy
    ? kilometres(here, { longitude: Number(gdx), latitude: Number(gdy) })
    : undefined;

interface CheckInProps {
  house: Community;
  send: (house: Community) => Promise<unknown>;
}

/** Says what time would be noted now. */
function CheckInBar({ house, send }: CheckInProps) {
  const checkIn: Action<Community> = {
    label: '签到',
    face: `签到(${dayjs(useClock()).format('HH:mm')})`,
    send,
    done: '打卡成功',
    inPlace: true,
    main: true,
  };
  return <ActionBar of={[checkIn]} row={house} />;
}

/** A field worker stands in a community, for one of its tasks. */
export default function HousingClock() {
  const { id, taskId } = useParams<'HousingClock'>();
  const place = usePlace('读取位置权限，获取当前定位，显示打卡列表');
  const [tries, setTries] = useState(0);
  const shown = place.value;

  async function checkIn(house: Community) {
    const { customerCode, customerName } = session().customer ?? {};
    // The user may have moved since the page was opened.
    if (shown) await place.reload();
    const here = await place.settled();
    const distance = away(house, here);
    await terminal('addCommunityCheckInRecord', {
      ...what,
      taskId,
      communityId: house.houseId,
      communityName: house.houseName,
      communityAddress: house.address,
      communityType: house.type,
      potentialType: house.potentialType,
      checkinTime: momentOf(Date.now()),
      ...(here && { checkinAddress: spotNamed(here) }),
      latitude: here?.latitude,
      longitude: here?.longitude,
      distance: distance === undefined ? '' : (distance * 1000).toFixed(1),
      userCode: customerCode,
      companyCode: customerCode,
      userName: customerName,
      companyName: customerName,
      jobName: '',
      imei: '',
      // The records tell whether it arrived when no answer comes.
    }).finally(() => setTries(tries + 1));
  }

  return (
    <DetailScreen<Community>
      title="小区打卡"
      load={() => ask(api.compassHouse_infond_GET, { id, status: 1 })}
      footer={house => <CheckInBar house={house} send={checkIn} />}
    >
      {house => (
        <>
          <Whereabouts place={place} />
          <Card title="打卡信息">
            <Facts
              rows={[
                ['小区名称', house.houseName],
                ['地址', house.address],
                ['距离', distanceText(away(house, shown))],
              ]}
            />
            {shown && <Spot at={shown} />}
          </Card>
          <LoadedCard title="打卡记录" about={{ taskId, tries }} ask={() => records(house, taskId)}>
            {found =>
              found.length ? (
                <Timeline
                  fold={3}
                  entries={found.map(({ checkinTime, checkinAddress }) => ({
                    title: checkinTime,
                    note: checkinAddress,
                  }))}
                />
              ) : (
                <EmptyData type="暂无数据" style={[s.upr, s.h(200), s.pb(0)]} />
              )
            }
          </LoadedCard>
        </>
      )}
    </DetailScreen>
  );
}
