/*
 * Shows the indicator that the route param `type` picks from `indicators`. The type also decides
 * on the filters, the initial month and the title of the card. The terms of the filters go to the
 * indicator's own `ask`, and ReportFigures shows the rows that it returns. An unknown type leaves
 * the title and the content empty.
 */
import dayjs from 'dayjs';
import { MainApiClient as api, options } from '../../api';
import {
  choice,
  LoadedCard,
  month,
  ReportScreen,
  type Terms,
  useParams,
} from '../../ComponentLibrary';
import { updateNote } from './days';
import { indicators, runTypes } from './indicators';
import { ReportFigures } from './ReportFigures';

const loadCategories = () => options(api.comm_queryAgentOrgnd_GET, {}, { from: 'matklList' });

/** Type 2, the structure of sales, covers the year until now. All others cover one month. */
const initialMonth = (type: string) => (type === '2' ? dayjs().startOf('year') : dayjs());
/**
 * The chosen month is only the start of the period: "2026-01" gives "2026年01月至今".
 */
const untilNow = ({ month }: Terms) => `${dayjs(`${month}`).format('YYYY年MM月')}至今`;

/**
 * The visit type is required because `loadVisits` needs it to decide which fields to remove.
 */
const barOf = (type: string) => [
  month('月份', 'month', {
    initial: () => ({ start: initialMonth(type) }),
    calendar: () => ({ max: dayjs() }),
  }),
  ...(type === '2' ? [choice('品类', 'categoryCode', loadCategories)] : []),
  ...(type === '10' ? [choice('跑动类型', 'run', runTypes, { required: true })] : []),
];

/** The details of one of the indicators by which the maker evaluates dealers. */
export default function ReportFormDetails() {
  const { type = '' } = useParams<'reportFormDetails'>();
  const { title, ask } = indicators[type] ?? {};
  return (
    <ReportScreen title={title ?? ''} note={() => updateNote('YYYY/MM/DD')} bar={barOf(type)}>
      {terms =>
        ask && (
          <LoadedCard
            title={type === '2' ? untilNow(terms) : undefined}
            dependsOn={terms}
            load={() => ask(terms)}
          >
            {rows => <ReportFigures rows={rows} />}
          </LoadedCard>
        )
      }
    </ReportScreen>
  );
}
