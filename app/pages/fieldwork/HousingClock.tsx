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
import { PlaceMap, UserPlaceCard } from './UserPlaceCard';
import { placeName, usePlace } from './usePlace';

const checkInType = { loginType: 'CS', checkinType: '2' };

async function loadCheckIns(
  { houseId: communityId }: Community,
  taskId?: Id,
): Promise<CommunityCheckIn[]> {
  const userCode = session().customer?.customerCode;
  const query = { ...checkInType, communityId, userCode, taskId };
  return (await terminal('getAllCommunityCheckInRecord', query)).returnData ?? [];
}

const distanceTo = ({ gdx, gdy }: Community, place?: Position) =>
  place && gdx && gdy
    ? kilometres(place, { longitude: Number(gdx), latitude: Number(gdy) })
    : undefined;

interface CheckInProps {
  house: Community;
  send: (house: Community) => Promise<unknown>;
}

function CheckInBar({ house, send }: CheckInProps) {
  const checkIn: Action<Community> = {
    label: '签到',
    buttonText: `签到(${dayjs(useClock()).format('HH:mm')})`,
    send,
    done: '打卡成功',
    inPlace: true,
    main: true,
  };
  return <ActionBar of={[checkIn]} row={house} />;
}

/** Checks the user in at a residential community, for one of its tasks. */
export default function HousingClock() {
  const { id, taskId } = useParams<'HousingClock'>();
  const place = usePlace('读取位置权限，获取当前定位，显示打卡列表');
  const [attempts, setAttempts] = useState(0);
  const currentPlace = place.value;

  async function checkIn(house: Community) {
    const { customerCode, customerName } = session().customer ?? {};
    // The user may have moved since the page was opened.
    if (currentPlace) await place.reload();
    const newPlace = await place.settled();
    const distance = distanceTo(house, newPlace);
    await terminal('addCommunityCheckInRecord', {
      ...checkInType,
      taskId,
      communityId: house.houseId,
      communityName: house.houseName,
      communityAddress: house.address,
      communityType: house.type,
      potentialType: house.potentialType,
      checkinTime: momentOf(Date.now()),
      ...(newPlace && { checkinAddress: placeName(newPlace) }),
      latitude: newPlace?.latitude,
      longitude: newPlace?.longitude,
      distance: distance === undefined ? '' : (distance * 1000).toFixed(1),
      userCode: customerCode,
      companyCode: customerCode,
      userName: customerName,
      companyName: customerName,
      jobName: '',
      imei: '',
      // Loads the records again, which also show whether the request succeeded if no answer came.
    }).finally(() => setAttempts(attempts + 1));
  }

  return (
    <DetailScreen<Community>
      title="小区打卡"
      load={() => ask(api.compassHouse_infond_GET, { id, status: 1 })}
      footer={house => <CheckInBar house={house} send={checkIn} />}
    >
      {house => (
        <>
          <UserPlaceCard place={place} />
          <Card title="打卡信息">
            <Facts
              rows={[
                ['小区名称', house.houseName],
                ['地址', house.address],
                ['距离', distanceText(distanceTo(house, currentPlace))],
              ]}
            />
            {currentPlace && <PlaceMap position={currentPlace} />}
          </Card>
          <LoadedCard
            title="打卡记录"
            dependsOn={{ taskId, attempts }}
            load={() => loadCheckIns(house, taskId)}
          >
            {checkIns =>
              checkIns.length ? (
                <Timeline
                  foldAfter={3}
                  entries={checkIns.map(({ checkinTime, checkinAddress }) => ({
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
