import { ScrollView, View } from 'react-native';
import type { GroupPerformance, Indicator } from '../../api/records/figures';
import { DashCard } from '../../business/cards/DashCard';
import { evaluationIn, indicatorOf } from '../../business/cards/evaluations';
import { fixed } from '../../business/cards/figures';
import { Period } from '../../business/overview/Period';
import { usePeriod } from '../../business/overview/usePeriod';
import {
  aligned,
  LoadedCards,
  number,
  Page,
  palette,
  AtomicStyles as s,
  Table,
  Text,
  TitleMessage,
  useParams,
} from '../../ComponentLibrary';
import type { TableColumn } from '../../components/screen/Table';

export interface IndicatorSection {
  /** By this name the back end knows it. */
  indicator: string;
  title: string;
  /** The code of the tip that explains it. */
  help?: string;
  /** The dealer is ranked by it. */
  ranked?: boolean;
  columns: TableColumn<GroupPerformance>[];
}

const Rank = ({ score, rankingShow, custNum }: Partial<Indicator>) => (
  <Text style={[s.fSize(12), s.color(palette.body), aligned]}>
    {`得分${fixed(score)}  排名${number(rankingShow)}/${number(custNum)}`}
  </Text>
);

const family: TableColumn<GroupPerformance> = {
  title: '物料组',
  value: 'materialGroupName',
  align: 'left',
};

/** How the dealer did in some respects in a month or a year, by the maker's families. */
export function CoreIndicators({
  title,
  sections,
}: {
  title: string;
  sections: IndicatorSection[];
}) {
  const opened = useParams<{ selectType: number; selectDate: string }>();
  const { chosen, yesterday, period } = usePeriod({
    selectType: Number(opened.selectType) === 1 ? 1 : 2,
    selectDate: opened.selectDate,
  });
  return (
    <Page title={title}>
      <ScrollView contentContainerStyle={s.pb(16)}>
        <View style={[s.plr(12), s.ptb(4), s.bgColor('#fff')]}>
          <Period {...chosen} names={['月报', '年报']} min="2023-01" max={yesterday} />
        </View>
        <LoadedCards about={period} ask={() => evaluationIn(period)} room={200}>
          {evaluation =>
            sections.map(({ indicator, title, help, ranked, columns }) => {
              const found = indicatorOf(evaluation, indicator);
              return (
                <DashCard
                  key={indicator}
                  title={title}
                  titleHelp={help && <TitleMessage title={title} id={help} style={s.ml(4)} />}
                  right={ranked && <Rank {...found} />}
                >
                  <Table
                    columns={[family, ...columns]}
                    rows={found.materialGroupPerformanceListNew ?? []}
                  />
                </DashCard>
              );
            })
          }
        </LoadedCards>
      </ScrollView>
    </Page>
  );
}
