import { ScrollView, View } from 'react-native';
import type { GroupPerformance, Indicator } from '../../api/records/figures';
import { DashCard } from '../../business/cards/DashCard';
import { evaluationIn, indicatorOf } from '../../business/cards/evaluations';
import { withDecimals } from '../../business/cards/figures';
import { Period } from '../../business/overview/Period';
import { usePeriod } from '../../business/overview/usePeriod';
import {
  LoadedCards,
  Page,
  palette,
  AtomicStyles as s,
  Table,
  Text,
  TitleMessage,
  tabularDigits,
  toNumber,
  useParams,
} from '../../ComponentLibrary';
import type { TableColumn } from '../../components/screen/Table';

export interface IndicatorSection {
  /** The back end's name for the indicator. */
  indicator: string;
  title: string;
  /** Code of the help text. */
  help?: string;
  /** Shows the dealer's score and rank. */
  ranked?: boolean;
  columns: TableColumn<GroupPerformance>[];
}

const Rank = ({ score, rankingShow, custNum }: Partial<Indicator>) => (
  <Text style={[s.fSize(12), s.color(palette.body), tabularDigits]}>
    {`得分${withDecimals(score)}  排名${toNumber(rankingShow)}/${toNumber(custNum)}`}
  </Text>
);

const groupColumn: TableColumn<GroupPerformance> = {
  title: '物料组',
  value: 'materialGroupName',
  align: 'left',
};

/** Tables with some of the dealer's indicators in a month or a year, by material group. */
export function CoreIndicators({
  title,
  sections,
}: {
  title: string;
  sections: IndicatorSection[];
}) {
  const params = useParams<{ selectType: number; selectDate: string }>();
  const { chosen, yesterday, period } = usePeriod({
    selectType: Number(params.selectType) === 1 ? 1 : 2,
    selectDate: params.selectDate,
  });
  return (
    <Page title={title}>
      <ScrollView contentContainerStyle={s.pb(16)}>
        <View style={[s.plr(12), s.ptb(4), s.bgColor('#fff')]}>
          <Period {...chosen} names={['月报', '年报']} min="2023-01" max={yesterday} />
        </View>
        <LoadedCards dependsOn={period} load={() => evaluationIn(period)} expectedHeight={200}>
          {evaluation =>
            sections.map(({ indicator, title, help, ranked, columns }) => {
              const values = indicatorOf(evaluation, indicator);
              return (
                <DashCard
                  key={indicator}
                  title={title}
                  titleHelp={help && <TitleMessage title={title} id={help} style={s.ml(4)} />}
                  right={ranked && <Rank {...values} />}
                >
                  <Table
                    columns={[groupColumn, ...columns]}
                    rows={values.materialGroupPerformanceListNew ?? []}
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
