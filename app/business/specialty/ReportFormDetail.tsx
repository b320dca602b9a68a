import { useRef } from 'react';
import { View } from 'react-native';
import type { SpecialtyFigures } from '../../api/records/figures';
import { Card } from '../../components/screen/Card';
import { tabularDigits, toNumber } from '../../components/screen/figures';
import { joined } from '../../components/screen/phrases';
import { Table } from '../../components/screen/Table';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { withDecimals } from '../cards/figures';
import type { ReportRow, ReportTable } from './reports';
import { groupThousands } from './thousands';

const upColour = '#FF6600';
const downColour = palette.accent;

interface CellProps {
  label: string;
  value: string;
  colour?: string;
  rank?: SpecialtyFigures['ranking'];
}

function Cell({ label, value, colour = palette.ink, rank }: CellProps) {
  const rises = !!rank && toNumber(rank.rankingNum) < toNumber(rank.lastRankingNum);
  return (
    <View style={[s.uf1, s.ptb(8)]}>
      <Text style={[s.fSize(12), s.lh(18), s.color(palette.muted)]}>{label}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[s.fSize(17), s.lh(26), s.fWeight('600'), s.color(colour), tabularDigits]}
      >
        {value}
      </Text>
      {rank && (
        <Text
          style={[s.fSize(12), s.lh(18), s.color(rises ? upColour : downColour), tabularDigits]}
        >
          {joined('/', rank.rankingNum, rank.allNum)}
          {rises ? '↑' : '↓'}
        </Text>
      )}
    </View>
  );
}

const yuan = (amount?: number) => groupThousands(toNumber(amount).toFixed(2));
const progress = (hundredths?: number) => `${withDecimals(toNumber(hundredths) / 100)}%`;

/** The dealer's sales targets for the year and the month, and how far they are completed. */
function Tasks({ year, month, ranking, rankingMonth }: SpecialtyFigures) {
  const rows: CellProps[][] = [
    [
      {
        label: '年度任务目标（元）',
        value: year ? yuan(toNumber(year.taskQuotaYear) * 10_000) : '0.0',
      },
      {
        label: '月度任务目标（元）',
        value: month ? yuan(toNumber(month.taskQuota) * 10_000) : '0.0',
      },
    ],
    [
      {
        label: '年度任务完成情况(元)',
        value: year ? yuan(year.quotaYear) : '0.0',
        colour: upColour,
      },
      { label: '月度任务完成情况(元)', value: month ? yuan(month.quota) : '0.0', colour: upColour },
    ],
    [
      {
        label: '年度完成进度',
        value: progress(year?.completionYear),
        colour: upColour,
        rank: ranking,
      },
      {
        label: '月度完成度',
        value: progress(month?.completion),
        colour: upColour,
        rank: rankingMonth,
      },
    ],
  ];
  return (
    <Card>
      {rows.map((cells, index) => (
        <View key={index} style={[s.udr, { gap: 12 }]}>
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
      <Text style={s.color(month.trendChange === 'up' ? 'red' : downColour)}>
        {month.trendChange === 'up' ? '↑' : '↓'}
      </Text>
    </Text>
  ) : null;

interface Props {
  /** "operateDetail" also shows the sales targets. */
  type: string;
  /** If missing, the previous tables stay. */
  reportData?: ReportTable[];
  allData?: SpecialtyFigures;
}

/** A report as tables with one row for each product category. The surrounding page must scroll. */
export function ReportFormDetail({ type, reportData, allData }: Props) {
  const tables = useRef<ReportTable[]>([]);
  tables.current = reportData ?? tables.current;
  return (
    <>
      {type === 'operateDetail' && allData && <Tasks {...allData} />}
      {tables.current.map(({ titleArr, dataArr, month }, index) => (
        <Card key={index}>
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
