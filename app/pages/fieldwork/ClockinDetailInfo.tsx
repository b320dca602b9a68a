import { View } from 'react-native';
import { ask, pages, StoreInspectionClient as terminalApi } from '../../api';
import type { StoreVisit, VisitCounts } from '../../api/records/visits';
import {
  Button,
  Card,
  callStaff,
  dayOf,
  IconSvg,
  ListScreen,
  onlyIf,
  Page,
  palette,
  AtomicStyles as s,
  type Terms,
  Text,
  useParams,
} from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { NavigationService } from '../../core/NavigationService';
import { VisitSummary } from './visit/VisitSummary';

export interface Params {
  storeCode: string;
  storeName?: string;
  storeAddress?: string;
}

const bar = [
  onlyIf('不合格', 'xjResult', {
    toTerms: (isChecked?: boolean) => ({ xjResult: isChecked ? 'F' : '' }),
  }),
  onlyIf('仅看自己', 'type', {
    toTerms: (isChecked?: boolean) => ({ type: isChecked ? 'self' : 'all' }),
  }),
];

/** A page of visits, and the number of visits by all users. */
async function loadVisits(storeCode: string, terms: Terms, pageNo: number) {
  const query = { startTime: '', endTime: '', storeCode, xjResult: '', type: 'all', ...terms };
  const loadingPage: Promise<PageOf<StoreVisit>> = pages(
    terminalApi.app_nearStores_querySignStoreRecorddo_GET,
    { ...query, pageNo, pageSize: 10 },
  );
  const [page, counts]: [PageOf<StoreVisit>, VisitCounts?] = await Promise.all([
    loadingPage,
    ask(terminalApi.app_nearStores_getSignDayAndCountdo_GET, {
      ...query,
      type: 'all',
    }).catch(() => undefined),
  ]);
  return { ...page, answer: counts ?? {} };
}

const Figure = ({ label, value }: { label: string; value?: number }) => (
  <Text style={[s.mr(24), s.fSize(13), s.color(palette.muted)]}>
    {label}{' '}
    <Text style={[s.fSize(20), s.fWeight('600'), s.color(palette.ink)]}>{value ?? '--'}</Text>
  </Text>
);

/** All visits to one store, with a button to call its staff. */
export default function ClockinDetailInfo() {
  const { storeCode = '', storeName, storeAddress } = useParams<Params>();
  return (
    <Page title="详情信息">
      <Card
        title={storeName}
        right={
          <Button
            accessibilityLabel="联系方式"
            onPress={() => callStaff(storeCode)}
            style={[s.w(44), s.h(44), s.mtb(-12), s.mr(-10), s.uac, s.ujc]}
          >
            <IconSvg
              type="iconmendianliebiao_dianhua"
              width={24}
              height={24}
              newfill={palette.accent}
            />
          </Button>
        }
      >
        <Text style={[s.fSize(13), s.lh(18), s.color(palette.muted)]}>{storeAddress}</Text>
      </Card>
      <View style={s.h(12)} />
      <ListScreen<StoreVisit, VisitCounts>
        bar={bar}
        load={(terms, pageNo) => loadVisits(storeCode, terms, pageNo)}
        header={({ signCount, signDay }) => (
          <View style={[s.udr, s.plr(12), s.pt(12)]}>
            <Figure label="次数" value={signCount} />
            <Figure label="天数" value={signDay} />
          </View>
        )}
        row={visit => (
          <Card onPress={() => NavigationService.navigate('ClockinDetail', { id: visit.id })}>
            <VisitSummary visit={visit} lines={[visit.signAddress, dayOf(visit.signTime)]} />
          </Card>
        )}
        empty="暂无数据"
        emptyText="没有数据"
      />
    </Page>
  );
}
