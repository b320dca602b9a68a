import { useRef } from 'react';
import { View } from 'react-native';
import type { SpecialtyFigures } from '../../api/records/figures';
import { Card } from '../../components/screen/Card';
import { aligned, number } from '../../components/screen/figures';
import { joined } from '../../components/screen/phrases';
import { Table } from '../../components/screen/Table';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { fixed } from '../cards/figures';
import type { ReportRow, ReportTable } from './reports';
import { groupThousands } from './thousands';

const up = '#FF6600';
const down = palette.accent;

interface CellProps {
  label: string;
  value: string;
  colour?: string;
  rank?: SpecialtyFigures['ranking'];
}

function Cell({ label, value, colour = palette.ink, rank }: CellProps) {
  const rises = !!rank && number(rank.rankingNum) < number(rank.lastRankingNum);
  return (
    <View style={[s.uf1, s.ptb(8)]}>
      <Text style={[s.fSize(12), s.lh(18), s.color(palette.muted)]}>{label}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[s.fSize(17), s.lh(26), s.fWeight('600'), s.color(colour), aligned]}
      >
        {value}
      </Text>
      {rank && (
        <Text style={[s.fSize(12), s.lh(18), s.color(rises ? up : down), aligned]}>
          {joined('/', rank.rankingNum, rank.allNum)}
          {rises ? '↑' : '↓'}
        </Text>
      )}
    </View>
  );
}

const yuan = (amount?: number) => groupThousands(number(amount).toFixed(2));
const progress = (hundredths?: number) => `${fixed(number(hundredths) / 100)}%`;

/** What the dealer was to sell in the year and the month, and how much of it is done. */
function Tasks({ year, month, ranking, rankingMonth }: SpecialtyFigures) {
  const rows: CellProps[][] = [
    [
      {
        label: '年度任务目标（元）',
        value: year ? yuan(number(year.taskQuotaYear) * 10_000) : '0.0',
      },
      {
        label: '月度任务目标（元）',
        value: month ? yuan(number(month.taskQuota) * 10_000) : '0.0',
      },
    ],
    [
      { label: '年度任务完成情况(元)', value: year ? yuan(year.quotaYear) : '0.0', colour: up },
      { label: '月度任务完成情况(元)', value: month ? yuan(month.quota) : '0.0', colour: up },
    ],
    [
      { label: '年度完成进度', value: progress(year?.completionYear), colour: up, rank: ranking },
      { label: '月度完成度', value: progress(month?.completion), colour: up, rank: rankingMonth },
    ],
  ];
  return (
    <Card>
      {rows.map((cells, at) => (
        <View key={at} style={[s.udr, { gap: 12 }]}>
          {cells.map(cell => (
            <Cell key={cell.label} {...cell} />
          ))}
        </View>
      ))}
    </Card>
  );
}

const Trend = ({ month }: Pick<ReportTable, 'month'>) =>
  month?.trendChange ? (
    <Text style={[s.mb(8), s.fSize(12), s.lh(18), s.color(palette.body)]}>
      您当前的重点及专供机占比排名{'  '}
      {month.ranke}
      <Text style={s.color(month.trendChange === 'up' ? 'red' : down)}>
        {month.trendChange === 'up' ? '↑' : '↓'}
      </Text>
    </Text>
  ) : null;

interface Props {
  /** "operateDetail" shows the plan above its tables. */
  type: string;
  /** Without them the tables drawn before stay. */
  reportData?: ReportTable[];
  allData?: SpecialtyFigures;
}

/** A report on the maker's families, as tables with a row for each; the page around it scrolls. */
export function ReportFormDetail({ type, reportData, allData }: Props) {
  const tables = useRef<ReportTable[]>([]);
  tables.current = reportData ?? tables.current;
  return (
    <>
      {type === 'operateDetail' && allData && <Tasks {...allData} />}
      {tables.current.map(({ titleArr, dataArr, month }, at) => (
        <Card key={at}>
          <Trend month={month} />
          <Table<ReportRow>
            columns={titleArr.map(({ name, key, format = value => value as string }) => ({
              title: name,
              value: row => format(row[key]),
              colour: key === 'category' ? palette.ink : '#777777',
            }))}
            rows={dataArr}
            bold={({ category }) => category === '全品类'}
            sideways={titleArr.length > 4}
            striped
          />
        </Card>
      ))}
    </>
  );
}
