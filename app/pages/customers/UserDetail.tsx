import { useState } from 'react';
import { View } from 'react-native';
import { DetailScreen, KeptTab, AtomicStyles as s, Tabs, useParams } from '../../ComponentLibrary';
import { loadUser } from './people';
import { UserSummary } from './UserSummary';
import { Homes } from './user/Homes';
import { Opportunities } from './user/Opportunities';
import { Purchases } from './user/Purchases';
import { Services } from './user/Services';

const tabs = {
  term: 'tab',
  options: ['销售机会', '详细资料', '购买记录', '售后记录'].map(name => ({ key: name, name })),
};

/** A customer with their opportunities, basic data, purchases and services. */
export default function UserDetail() {
  const { id = '' } = useParams<'UserDetail'>();
  const [tab, setTab] = useState<unknown>('销售机会');
  return (
    <DetailScreen
      title="用户详情"
      load={async () => ({ ...(await loadUser(id)), id })}
      reloadOn="focus"
      noScroll
    >
      {user => (
        <>
          <View style={[s.pa(12), s.bgColor('#fff')]}>
            <UserSummary user={user} follower={user.followPeopleName} />
          </View>
          <Tabs of={tabs} value={tab} onChange={({ tab: newTab }) => setTab(newTab)} />
          <KeptTab shown={tab === '销售机会'}>
            <Opportunities userId={user.id} />
          </KeptTab>
          <KeptTab shown={tab === '详细资料'}>
            <Homes user={user} />
          </KeptTab>
          <KeptTab shown={tab === '购买记录'}>
            <Purchases user={user} />
          </KeptTab>
          <KeptTab shown={tab === '售后记录'}>
            <Services userId={user.id} />
          </KeptTab>
        </>
      )}
    </DetailScreen>
  );
}
