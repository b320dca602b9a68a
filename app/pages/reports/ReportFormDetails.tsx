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
import { upTo } from './days';
import { indicators, runTypes } from './indicators';
import { ReportFigures } from './ReportFigures';

const categories = () => options(api.comm_queryAgentOrgnd_GET, {}, { from: 'matklList' });

/** A structure is that of the year until now; all else is asked for one month. */
const from = (type: string) => (type === '2' ? dayjs().startOf('year') : dayjs());
const untilNow = ({ month }: Terms) => `${dayjs(`${month}`).format('YYYY年MM月')}至今`;

const barOf = (type: string) => [
  month('月份', 'month', {
    initial: () => ({ start: from(type) }),
    calendar: () => ({ max: dayjs() }),
  }),
  ...(type === '2' ? [choice('品类', 'categoryCode', categories)] : []),
  ...(type === '10' ? [choice('跑动类型', 'run', runTypes, { always: true })] : []),
];

/** What stands behind one of the figures by which the maker judges a dealer. */
export default function ReportFormDetails() {
  const { type = '' } = useParams<'reportFormDetails'>();
  const { title, ask } = indicators[type] ?? {};
  return (
    <ReportScreen title={title ?? ''} note={() => upTo('YYYY/MM/DD')} bar={barOf(type)}>
      {terms =>
        ask && (
          <LoadedCard
            title={type === '2' ? untilNow(terms) : undefined}
            about={terms}
            ask={() => ask(terms)}
          >
            {rows => <ReportFigures rows={rows} />}
          </LoadedCard>
        )
      }
    </ReportScreen>
  );
}
