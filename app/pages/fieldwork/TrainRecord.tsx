import dayjs from 'dayjs';
import { type Option, pages, terminal } from '../../api';
import type { GivenTraining } from '../../api/records/trainings';
import { Card, choice, Facts, ListScreen, palette, text } from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { months, thisMonth } from './training/months';

/** The first and the last day of a month, in this back end's format. */
function daysOf([month]: Option[]) {
  const first = dayjs(month?.key);
  const [startTime, endTime] = [first, first.endOf('month')].map(day => day.format('YYYY-M-D'));
  return { startTime, endTime };
}

const loadMonthOptions = async () =>
  months('YYYY年MM月').map(month =>
    month.key === thisMonth() ? { ...month, name: '本月' } : month,
  );

const month = choice('月份', 'month', loadMonthOptions, {
  required: true,
  initial: () => [{ key: thisMonth(), name: '本月' }],
  toTerms: daysOf,
});

const drawer = [
  text('主题/类别', 'title', { placeholder: '请输入主题/类别' }),
  choice('是否仅看自己', 'isSelf', { 1: '是', 0: '否' }),
];

/** Trainings that were held in a month of this year. */
export default function TrainRecord() {
  return (
    <ListScreen<GivenTraining>
      title="培训记录"
      bar={[month]}
      drawer={drawer}
      load={(terms, pageNo) =>
        pages(
          terminal('getTrainingRecordAppQvz', {
            loginType: 'CS',
            isSelf: '',
            title: '',
            ...terms,
            pageNo,
            pageSize: 10,
          }),
          { totalPage: 'returnData.totalPages' },
        )
      }
      row={({ id, title, trainingDate, submitAddress }) => (
        <Card
          title={title}
          right={trainingDate}
          rightColour={palette.muted}
          onPress={() => NavigationService.navigate('TrainRecordDetail', { id })}
        >
          <Facts small rows={[['培训地址：', submitAddress]]} />
        </Card>
      )}
      empty="暂无数据"
    />
  );
}
