import { MainApiClient as api, pages } from '../../api';
import type { Questionnaire } from '../../api/records/trainings';
import {
  Card,
  dateRange,
  dayOf,
  Facts,
  ListScreen,
  palette,
  type Terms,
  text,
} from '../../ComponentLibrary';
import type { FilterDates } from '../../components/filter/fields';
import { isOne } from '../../core/CommonUtils';
import type { PageOf } from '../../core/frames/usePages';
import { HostConfig } from '../../core/HostConfig';
import { NavigationService } from '../../core/NavigationService';
import { isWeb } from '../../core/PlatformFlags';
import { session } from '../../core/store';

interface Listed extends Questionnaire {
  /** By the list in which it stands. */
  answered: boolean;
}

const drawer = [
  text('问卷标题', 'title', { placeholder: '请输入问卷标题' }),
  dateRange('问卷发布时间', 'startDate', 'endDate', {
    write: ({ start, end }: FilterDates = {}) => ({
      startDate: dayOf(start, 'YYYYMMDD'),
      endDate: dayOf(end, 'YYYYMMDD'),
    }),
  }),
];

async function questionnaires({ answered, ...terms }: Terms) {
  const asked = { title: '', startDate: '', endDate: '', ...terms };
  const page: PageOf<Questionnaire> = await pages(
    answered
      ? api.baseSurveyQuestion_getAnsweredQuestionListnd_POST
      : api.baseSurveyQuestion_getToBeAnsweredQuestionnd_POST,
    asked,
  );
  return { ...page, list: page.list.map(one => ({ ...one, answered: !!answered })) };
}

/** Their pages stand beside the main back end, in place of the first part of its path. */
const site = () =>
  isWeb
    ? `${HostConfig.portalSite}/#`
    : HostConfig.kdvhost.replace(/^(\w+:\/\/[^/]+)(\/[^/]*)?/, '$1/#');

function open({ answered, id, relationId }: Listed) {
  const account = session().account?.account;
  const page = answered
    ? `checkAnswer?questionId=${relationId}`
    : `answer?questionId=${id}&account=${account}&source=APP`;
  NavigationService.navigate('SurveyWebView', { uri: `${site()}/questionnaire/${page}` });
}

const QuestionnaireCard = ({ one }: { one: Listed }) => (
  <Card
    title={one.title}
    right={isOne(one.isAnonymous) && '匿名式问卷'}
    rightColour={palette.muted}
    onPress={() => open(one)}
  >
    <Facts
      small
      rows={
        one.answered
          ? [
              ['', one.submitDept, { when: one.submitDept }],
              ['作答账号：', one.answerAccount, { half: true }],
              ['', one.answerAccountType, { half: true }],
              ['所用时间：', one.useTime, { half: true }],
              ['来源渠道：', one.source, { half: true }],
              ['提交时间：', one.submitQuestionDate],
            ]
          : [
              ['', one.submitDept ?? '', { half: true }],
              ['', one.createdDate, { half: true }],
              ['作答次数：', `${one.answerCount ?? 0}/${one.shouldAnswerCount ?? 0}`],
            ]
      }
    />
  </Card>
);

/** What the maker would like to know of its dealers. */
export default function Survey() {
  return (
    <ListScreen<Listed>
      title="调研问卷"
      tabs={{
        term: 'answered',
        options: [
          { key: false, name: '待答问卷' },
          { key: true, name: '已答问卷' },
        ],
      }}
      drawer={drawer}
      load={questionnaires}
      row={one => <QuestionnaireCard one={one} />}
      keyOf={({ id, relationId, submitQuestionDate }) =>
        `${id ?? relationId} ${submitQuestionDate}`
      }
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
