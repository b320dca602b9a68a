import { MainApiClient as api, ask, options } from '../../api';
import {
  Button,
  Card,
  choice,
  EmptyData,
  FigureTiles,
  IconSvg,
  LoadedCards,
  notice,
  Page,
  palette,
  ReportScreen,
  AtomicStyles as s,
} from '../../ComponentLibrary';
import { getMsgInfo } from '../../core/CommonUtils';
import { Detail } from '../../core/frames/Detail';

type Statistics = Record<string, string | number | undefined>;

/** Cards of figures. The keys are the fields of the mall's answer. */
const cards: [title: string, figures: Record<string, string>][] = [
  ['', { lastMonthTotalFee: '上月收入', thisMonthTotalFee: '本月预估收入' }],
  [
    '销售佣金',
    {
      lastMonthRebate: '上月佣金',
      thisMonthRebate: '本月预估佣金',
      waitSettleRebate: '暂未结算佣金',
      sumAlreadyRebateFee: '累计已结算佣金',
      yearSaleFee: '年累计销售额',
      monthSaleFee: '月累计销售额',
    },
  ],
  [
    '会员激励',
    {
      lastMonthReward: '上月激励',
      thisMonthReward: '本月预估激励',
      waitSettleReward: '暂未结算激励',
    },
  ],
];

/** Last month's figures, and the totals. */
const highlightedFields = /^lastMonth|TotalFee$/;

const loadShops = () => options(api.o2o_shopListnd_GET, {}, { key: 'kdvCode' });

const loadIncome = async (shopKdvCode: string): Promise<Statistics> =>
  (await ask(api.o2o_settleStatisticnd_GET, { shopKdvCode })) ?? {};

const explain = () =>
  notice({ title: '收入说明', content: getMsgInfo(14922074377)?.join('\n'), ok: '我知道了' });

/** The dealer's income from the mall, for one shop or for all. */
export default () => (
  <Page
    title="我的收入(O2O)"
    right={
      <Button
        accessibilityLabel="收入说明"
        onPress={() => void explain()}
        style={[s.w(48), s.h100, s.uac, s.ujc]}
      >
        <IconSvg type="iconapp_shuoming" width={18} height={18} newfill={palette.body} />
      </Button>
    }
  >
    <Detail
      getData={loadShops}
      render={shops =>
        shops.length ? (
          <ReportScreen
            bar={[choice('门店', 'shopKdvCode', shops, { initial: () => shops.slice(0, 1) })]}
          >
            {({ shopKdvCode = '' }) => (
              <LoadedCards
                dependsOn={shopKdvCode}
                load={() => loadIncome(`${shopKdvCode}`)}
                expectedHeight={300}
              >
                {income =>
                  cards.map(([title, figures]) => (
                    <Card key={title} title={title}>
                      <FigureTiles
                        tiles={Object.entries(figures).map(([field, name]) => ({
                          title: name,
                          value: `${income[field] ?? '--'}`,
                          colour: highlightedFields.test(field) ? palette.waiting : undefined,
                        }))}
                      />
                    </Card>
                  ))
                }
              </LoadedCards>
            )}
          </ReportScreen>
        ) : (
          <EmptyData type="暂无数据" title="暂无数据" style={[s.w100, s.h100]} />
        )
      }
    />
  </Page>
);
