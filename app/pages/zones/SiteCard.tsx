import { View } from 'react-native';
import {
  Button,
  BuyButton,
  badgesOf,
  Card,
  Facts,
  IconSvg,
  joined,
  NavigationService,
  ProductRow,
  palette,
  ShownError,
  StepperNew,
  AtomicStyles as s,
  spanOf,
  Text,
  Tick,
  useReload,
  volume,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { type AgreedSiteLine, orderParams, type Site } from './sites';

const states: Record<string, [name: string, colour: string]> = {
  0: ['未开始', '#FF9F59'],
  1: ['进行中', palette.accent],
};

interface LineProps {
  line: AgreedSiteLine;
  isRunning: boolean;
  change: (changes: Partial<AgreedSiteLine>) => void;
}

const Line = ({ line, isRunning, change }: LineProps) => (
  <ProductRow
    picture={{ model: line.zzprdmodel }}
    name={line.productName}
    badges={[isOne(line.freeDelivery) && '免运费', ...badgesOf(line.productLabel, ['翎澈'])]}
    specs={[
      line.brandName,
      line.color,
      line.loadVolume && volume(line.loadVolume),
      line.batchId_name && `批次${line.batchId_name}`,
    ]}
    price={line.singlePrice}
    tick={
      isRunning && (
        <Tick
          rowName={line.productName}
          on={!!line.select}
          onPress={() => change({ select: !line.select })}
        />
      )
    }
    right={
      isRunning && (
        <StepperNew
          value={line.counts ?? 1}
          min={1}
          max={line.amount - (line.finishOrder ?? 0)}
          onChange={counts => change({ counts, select: true })}
          style={s.w(96)}
        />
      )
    }
  />
);

/** Opens the order form with the selected products. Their quantities can't be reduced there. */
function order(site: Site, onOrdered: () => void) {
  const selectedProducts = site.epInfoDetail?.filter(({ select }) => select) ?? [];
  if (!selectedProducts.length) throw new ShownError('请选择商品');
  const lines = selectedProducts.map(line => ({ ...line, counts: line.counts ?? 1 }));
  const epInfoDetail = lines.map(line => ({ ...line, minCounts: line.counts }));
  NavigationService.navigate('EngineeringOrder', {
    ...orderParams({ ...site, epInfoDetail }),
    onOrdered,
  });
}

interface Props {
  site: Site;
  change: (changes: Partial<Site>) => void;
}

/** A building site. Expands to show the agreed products, which can be selected. */
export function SiteCard({ site, change }: Props) {
  const { epInfoDetail: lines = [], totalNum = 0, finishOrder = 0, develop } = site;
  const isRunning = isOne(site.status);
  const [state, colour] = states[site.status] ?? ['已结束', palette.muted];
  const reload = useReload();
  const areAllSelected = lines.every(({ select }) => select);
  const updateLines = (update: (line: AgreedSiteLine) => AgreedSiteLine) =>
    change({ epInfoDetail: lines.map(update) });
  return (
    <Card title={site.projectCode} right={state} rightColour={colour}>
      <Button
        disabled={!isRunning}
        onPress={() =>
          NavigationService.navigate('EngineeringOrder', {
            ...orderParams(site),
            onOrdered: reload,
          })
        }
      >
        <Facts
          small
          rows={[
            ['配送：', '一件代发', { when: isOne(site.isOneDistribution), colour: palette.alert }],
            ['供应商：', site.orgId_name],
            ['使用单位：', site.customerName],
            ['使用地址：', site.customerAddr],
            ['联系人：', joined('-', site.customerContact, site.customerTel)],
            ['招标单位：', site.bidOrg, { when: site.bidOrg }],
            ['有效期：', spanOf(site.beginDate, site.endDate, ' 至 ')],
          ]}
        />
      </Button>
      <Button
        aria-expanded={!!develop}
        onPress={() => change({ develop: !develop })}
        style={[s.minh(40), s.mt(8), s.plr(10), s.radiusA(8), s.udr, s.uac, s.bgColor('#F2FAFA')]}
      >
        <Text style={[s.uf1, s.fSize(12), s.lh(18), s.color(palette.body)]}>
          协议数量{totalNum}台{'  '}已下单{finishOrder}台{'  '}
          <Text style={s.color(palette.alert)}>剩余 {totalNum - finishOrder} 台</Text>
        </Text>
        <IconSvg
          type={`new_iconshaixuan${develop ? 'Up' : 'Down'}`}
          width={14}
          height={14}
          newfill={palette.accent}
        />
      </Button>
      {develop &&
        lines.map(line => (
          <Line
            key={line.id}
            line={line}
            isRunning={isRunning}
            change={changes =>
              updateLines(other => (other === line ? { ...other, ...changes } : other))
            }
          />
        ))}
      {develop && isRunning && (
        <View style={[s.udr, s.uac, s.ujb, s.mt(4)]}>
          <Tick
            label="全选"
            on={areAllSelected}
            onPress={() => updateLines(line => ({ ...line, select: !areAllSelected }))}
          />
          <BuyButton label="立即下单" onPress={() => order(site, reload)} />
        </View>
      )}
    </Card>
  );
}
