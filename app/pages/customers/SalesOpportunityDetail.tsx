import { useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import type { Contact, Opportunity } from '../../api/records/potentialUsers';
import {
  Card,
  DetailScreen,
  Facts,
  ifNotRefused,
  KeptTab,
  LoadedCard,
  mustExist,
  NavigationService,
  palette,
  ScrollView,
  AtomicStyles as s,
  Tabs,
  Timeline,
  useParams,
} from '../../ComponentLibrary';
import { contactEntry } from './contacts/contactEntry';
import { contactActions } from './contacts/History';
import { type About, contactsAbout, following } from './contacts/kinds';
import { categoryIcon } from './icon';
import { Machine, stillUnknown } from './Machine';
import { buyerOf, isSet, opportunityState } from './opportunity';
import { userBy } from './people';

interface ShownOpportunity {
  opportunity: Opportunity;
  store?: string;
}

async function load(id: About['id'] = ''): Promise<ShownOpportunity> {
  const listed = await ask(api.fast_potential_shopPotentialProductList_pagend_GET, { id });
  const opportunity = mustExist(listed?.[0]);
  const user = await ifNotRefused(userBy(opportunity.userId));
  return { opportunity, store: user?.shopFullName };
}

const tabs = {
  term: 'tab',
  options: ['销售机会', '跟进记录'].map(name => ({ key: name, name })),
};

/** Over the whole width, as the tabs below it. */
const wide = [s.mlr(0), s.mt(0), s.radiusA(0)];

const Head = ({ opportunity }: Pick<ShownOpportunity, 'opportunity'>) => {
  const { type, statusStr, budget, userId } = opportunity;
  return (
    <Card title={type} {...opportunityState(statusStr)} style={wide}>
      <Facts
        rows={[
          [
            '预计收入',
            budget && `${budget}元`,
            { ...stillUnknown, colour: budget ? palette.waiting : palette.faint },
          ],
          [
            '用户',
            buyerOf(opportunity),
            { open: () => NavigationService.navigate('UserDetail', { id: userId }) },
          ],
        ]}
      />
    </Card>
  );
};

const Wanted = ({ opportunity, store }: ShownOpportunity) => (
  <>
    <Card title="产品信息">
      {opportunity.detailList?.map((line, at) => (
        <Machine
          key={at}
          name={line.spartName}
          icon={categoryIcon(line.spartName, isSet(line))}
          rows={[
            ['意向产品：', line.product, stillUnknown],
            ['购买预算：', line.budget, stillUnknown],
            ['预计成交时间：', line.planBuyTimeStr, stillUnknown],
          ]}
        />
      ))}
      <Facts small rows={[['用户地址：', opportunity.addressFull]]} />
    </Card>
    <Card>
      <Facts
        rows={[
          ['跟进人', opportunity.followPeopleName],
          ['所属门店', store],
          ['创建人', opportunity.creator],
          ['创建时间', opportunity.createdDateStr],
        ]}
      />
    </Card>
  </>
);

/** What a store hopes to sell to somebody, and all that was said about it. */
export default function SalesOpportunityDetail() {
  const about = useParams<About>();
  const [tab, setTab] = useState<unknown>('销售机会');
  return (
    <DetailScreen
      title="销售机会详情"
      load={() => load(about.id)}
      reloadOn="focus"
      actions={contactActions(following, about)}
      still
    >
      {shown => (
        <>
          <Head opportunity={shown.opportunity} />
          <Tabs of={tabs} value={tab} onChange={({ tab: chosen }) => setTab(chosen)} />
          <KeptTab shown={tab === '销售机会'}>
            <ScrollView>
              <Wanted {...shown} />
            </ScrollView>
          </KeptTab>
          <KeptTab shown={tab === '跟进记录'}>
            <ScrollView>
              <LoadedCard<Contact[]>
                about={about.id}
                ask={() => contactsAbout(following, about.id)}
                fresh
              >
                {contacts => (
                  <Timeline entries={contacts.map(contact => contactEntry(contact, following))} />
                )}
              </LoadedCard>
            </ScrollView>
          </KeptTab>
        </>
      )}
    </DetailScreen>
  );
}
