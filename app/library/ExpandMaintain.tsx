/*
 * Shows a card of a month's network figures: four indicators with target, result, change and a
 * completion chart, then two boxes for visits. One request feeds them all, and each box receives
 * its own part of the answer. The tables below name the fields to read, so the boxes hold no field
 * names themselves. While a part is missing, its texts fall back to "0".
 */
import { View } from 'react-native';
import { MainApiClient as api } from '../api';
import type { DistributionNetwork, NetworkFigures } from '../api/records/figures';
import { CardChart } from '../business/cards/CardChart';
import { DashCard } from '../business/cards/DashCard';
import { asSent, trendBy } from '../business/cards/figures';
import { completionOption, visitsGaugeOption } from '../business/cards/options';
import { Boxes, Change, FigureBox } from '../business/cards/parts';
import { useMonthFigures } from '../business/cards/useCardFigures';
import { LoadedFigure } from '../components/screen/FiguresOf';
import { tabularDigits } from '../components/screen/figures';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { NavigationService } from '../core/NavigationService';
import { palette } from '../core/palette';

/**
 * One line of text: a label, the value found under `field` in the indicator's part, and a unit.
 * Without `unit` nothing follows the value.
 */
interface Row {
  label: string;
  field: string;
  unit?: string;
}

/**
 * Describes one box. `part` is checked against the answer's type, but the field names are plain
 * strings: the compiler won't report a misspelt one, and the box would show an empty text for it.
 */
interface Indicator {
  part: keyof DistributionNetwork;
  title: string;
  /** The type of the report with the details. */
  type: string;
  target: Row;
  reached: Row;
  /**
   * `arrow` names the field that gives the direction of the change; `field` gives its text.
   */
  change: Row & { arrow: string };
  /**
   * The field whose value goes to the chart. It may be the same field as in `reached`, as in the
   * entry for `dynamicSales`.
   */
  completion: string;
  colour: string;
}

/**
 * Shared by several indicators, so an edit here changes each box that uses it. The trailing space
 * in the label separates it from the value.
 */
const lastMonth = { label: '较上月 ', field: 'compareLastMonth', arrow: 'arrowMonth' };
const lastYear = { label: '较去年 ', field: 'compareLastYear', arrow: 'arrowYear' };

/**
 * The boxes appear in this order. `part` also serves as the React key, so two entries must not
 * share one.
 */
const indicators: Indicator[] = [
  {
    part: 'distributeNetwork',
    title: '分销网点',
    type: '1',
    target: { label: '年度目标', field: 'annualTarget', unit: '个' },
    reached: { label: '当前完成', field: 'annualAccomplish', unit: '个' },
    change: lastMonth,
    completion: 'networkIncreaseCompletion',
    colour: '#18D1BC',
  },
  {
    part: 'dynamicSales',
    title: '动销率',
    type: '3',
    target: { label: '本月目标', field: 'monthRateTarget' },
    reached: { label: '当前达成', field: 'monthRateCompletion' },
    change: lastYear,
    completion: 'monthRateCompletion',
    colour: '#FF8A8A',
  },
  {
    part: 'singleOutput',
    title: '单店产出',
    type: '5',
    target: { label: '本月目标', field: 'singleOutputTarget', unit: '万元' },
    reached: { label: '当前产出', field: 'singleOutput', unit: '万元' },
    change: lastYear,
    completion: 'monthSingleOutputCompletion',
    colour: '#9395EC',
  },
  {
    part: 'marketCoverage',
    title: '市场覆盖',
    type: '9',
    target: { label: '目标', field: 'coverageTarget', unit: '个' },
    reached: { label: '当前达成', field: 'coverageNum', unit: '个' },
    change: lastMonth,
    completion: 'rate',
    colour: '#FAB81B',
  },
];

/**
 * Both entries read from the same part, `monthRun`. `rate` is shown in the heading and also goes
 * to the gauge, while `count` goes to the gauge only.
 */
const runs = [
  {
    name: '非下沉跑动',
    rate: 'distributeRunRate',
    count: 'distributeRunNum',
    colour: '#18D1BC',
    unitSize: 11,
  },
  { name: '下沉跑动', rate: 'sinkRunRate', count: 'sinkRunNum', colour: '#1890FF', unitSize: 10 },
];

/** The value as sent, or "0" if the whole part is missing. */
const valueText = (part: NetworkFigures | undefined, field: string) =>
  part ? String(part[field] ?? '') : '0';

/**
 * The type selects the report on the details page: each indicator brings its own, and both visit
 * boxes use "10".
 */
const openReport = (type: string) => NavigationService.open('reportFormDetails', { type });

/**
 * `colour` applies to the value alone; label and unit keep the grey of the outer text.
 */
const ValueRow = ({ row, part, colour }: { row: Row; part?: NetworkFigures; colour: string }) => {
  return (
    <Text style={[s.fSize(12), s.lh(22), s.color('#777777'), tabularDigits]}>
      {row.label}{' '}
      <Text style={[s.fSize(15), s.fWeight('600'), s.color(colour)]}>
        <LoadedFigure>{valueText(part, row.field)}</LoadedFigure>
      </Text>
      {row.unit}
    </Text>
  );
};

/**
 * The whole box is pressable. With `part` undefined, the rows, the change and the chart still get
 * "0" from `valueText`, and the trend gets undefined.
 */
const IndicatorBox = ({ indicator, part }: { indicator: Indicator; part?: NetworkFigures }) => {
  const { title, type, target, reached, change, completion, colour } = indicator;
  return (
    <FigureBox onPress={() => openReport(type)} style={[s.udr, s.uac, s.ujb, s.mb(8)]}>
      <View style={s.uf1}>
        <Text style={[s.fSize(14), s.lh(22), s.color(palette.ink)]}>{title}</Text>
        <ValueRow row={target} part={part} colour="#1890FF" />
        <ValueRow row={reached} part={part} colour="#FC5260" />
        <Change
          label={change.label}
          text={valueText(part, change.field)}
          trend={trendBy.flagOrDecline(part?.[change.arrow])}
        />
      </View>
      <CardChart option={completionOption(valueText(part, completion), colour)} size={[90, 90]} />
    </FigureBox>
  );
};

function RunBox({ run, part }: { run: (typeof runs)[0]; part?: NetworkFigures }) {
  const { name, rate, count, colour, unitSize } = run;
  // The gauge receives the rate as it came, possibly undefined, whereas the heading's rate passes
  // through `valueText` and becomes "0" when the part is missing.
  const gauge = { name, count: asSent(part?.[count]), rate: part?.[rate], colour, unitSize };
  return (
    <FigureBox onPress={() => openReport('10')} style={[s.uf1, s.uac]}>
      <Text style={[s.mb(6), s.fSize(13), s.color(palette.body), tabularDigits]}>
        {name}(<LoadedFigure>{valueText(part, rate)}</LoadedFigure>)
      </Text>
      <CardChart option={visitsGaugeOption(gauge)} size={[100, 90]} />
    </FigureBox>
  );
}

/** The growth of the dealer's network of outlets, and the visits to them. */
export function ExpandMaintain() {
  // The answer goes whole to `DashCard`, while the boxes read only its value, which may be
  // undefined; hence the optional chaining below.
  const answer = useMonthFigures(api.evaluation_findOperationCenter_distributeNetworknd_GET);
  const network = answer.value;
  return (
    <DashCard title="分销网络拓展与维护" answer={answer}>
      {indicators.map(indicator => (
        <IndicatorBox key={indicator.part} indicator={indicator} part={network?.[indicator.part]} />
      ))}
      <Boxes>
        {runs.map(run => (
          <RunBox key={run.name} run={run} part={network?.monthRun} />
        ))}
      </Boxes>
    </DashCard>
  );
}
