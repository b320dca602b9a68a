import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { DealerQuestion } from '../../api/records/questions';
import {
  Card,
  dayOf,
  IconSvg,
  ListScreen,
  NavigationService,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { questionStatus } from './questions/QuestionAndAnswer';

const mutedText = [s.fSize(12), s.lh(18), s.color(palette.muted)];

function QuestionCard({
  question,
  parentTitle,
}: {
  question: DealerQuestion;
  parentTitle: string;
}) {
  const { id, title, status, questionTypeName, publishDate } = question;
  const isClosed = status === '已关闭';
  return (
    <Card
      title={title}
      {...questionStatus(status)}
      onPress={() => NavigationService.navigate('Advisorydetails', { parentTitle, id })}
    >
      <View style={[s.udr, s.uac, { gap: 8 }]}>
        <Tag filled text={questionTypeName} colour={isClosed ? '#AAAAAA' : '#B48A61'} />
        <Text style={mutedText}>{dayOf(publishDate)}</Text>
      </View>
      <View style={[s.udr, s.ujb, s.mt(10)]}>
        <Text style={mutedText}>查看详情</Text>
        <View style={[s.udr, s.uac]}>
          {!isClosed && <Text style={mutedText}>关闭问题</Text>}
          <IconSvg type="new_right_arrow_icon" width={14} height={14} newfill={palette.muted} />
        </View>
      </View>
    </Card>
  );
}

/** The dealer's questions and complaints to the maker. */
export default function AdvisoryList() {
  const { title: parentTitle = '咨询投诉明细' } = useParams<'AdvisoryList'>();
  return (
    <ListScreen<DealerQuestion>
      title={parentTitle}
      load={(_, page) =>
        pages(api.question_mineListnd_GET, { page, title: '', beginDate: '', answerFlag: '' })
      }
      row={question => <QuestionCard question={question} parentTitle={parentTitle} />}
      reloadOn="focus"
      empty="空白页消息中心"
    />
  );
}
