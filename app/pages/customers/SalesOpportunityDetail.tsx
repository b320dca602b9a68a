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
import { ApplianceRow, notEntered } from './ApplianceRow';
import { contactActions } from './contacts/ContactHistory';
import { contactEntry } from './contacts/contactEntry';
import { type ContactTarget, followUp, loadContacts } from './contacts/kinds';
import { categoryIcon } from './icon';
import { buyerOf, isSet, opportunityState } from './opportunity';
import { loadUser } from './people';

interface ShownOpportunity {
  opportunity: Opportunity;
  store?: string;
}

async function load(id: ContactTarget['id'] = ''): Promise<ShownOpportunity> {
  const opportunities = await ask(api.fast_potential_shopPotentialProductList_pagend_GET, { id });
  const opportunity = mustExist(opportunities?.[0]);
  const user = await ifNotRefused(loadUser(opportunity.userId));
  return { opportunity, store: user?.shopFullName };
}

const tabs = {
  term: 'tab',
  options: ['销售机会', '跟进记录'].map(name => ({ key: name, name })),
};

/** As wide as the tabs below. */
const fullWidth = [s.mlr(0), s.mt(0), s.radiusA(0)];

const Head = ({ opportunity }: Pick<ShownOpportunity, 'opportunity'>) => {
  const { type, statusStr, budget, userId } = opportunity;
  return (
    <Card title={type} {...opportunityState(statusStr)} style={fullWidth}>
      <Facts
        rows={[
          [
            '预计收入',
            budget && `${budget}元`,
            { ...notEntered, colour: budget ? palette.waiting : palette.faint },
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

const ProductsTab = ({ opportunity, store }: ShownOpportunity) => (
  <>
    <Card title="产品信息">
      {opportunity.detailList?.map((line, index) => (
        <ApplianceRow
          key={index}
          name={line.spartName}
          icon={categoryIcon(line.spartName, isSet(line))}
          rows={[
            ['意向产品：', line.product, notEntered],
            ['购买预算：', line.budget, notEntered],
            ['预计成交时间：', line.planBuyTimeStr, notEntered],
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

export default function SalesOpportunityDetail() {
  const target = useParams<ContactTarget>();
  const [tab, setTab] = useState<unknown>('销售机会');
  return (
    <DetailScreen
      title="销售机会详情"
      load={() => load(target.id)}
      reloadOn="focus"
      actions={contactActions(followUp, target)}
      noScroll
    >
      {details => (
        <>
          <Head opportunity={details.opportunity} />
          <Tabs of={tabs} value={tab} onChange={({ tab: newTab }) => setTab(newTab)} />
          <KeptTab shown={tab === '销售机会'}>
            <ScrollView>
              <ProductsTab {...details} />
            </ScrollView>
          </KeptTab>
          <KeptTab shown={tab === '跟进记录'}>
            <ScrollView>
              <LoadedCard<Contact[]>
                dependsOn={target.id}
                load={() => loadContacts(followUp, target.id)}
                reloadOnShow
              >
                {contacts => (
                  <Timeline entries={contacts.map(contact => contactEntry(contact, followUp))} />
                )}
              </LoadedCard>
            </ScrollView>
          </KeptTab>
        </>
      )}
    </DetailScreen>
  );
}
