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

interface ListedQuestionnaire extends Questionnaire {
  /** Depends on the selected tab. */
  answered: boolean;
}

const drawer = [
  text('问卷标题', 'title', { placeholder: '请输入问卷标题' }),
  dateRange('问卷发布时间', 'startDate', 'endDate', {
    toTerms: ({ start, end }: FilterDates = {}) => ({
      startDate: dayOf(start, 'YYYYMMDD'),
      endDate: dayOf(end, 'YYYYMMDD'),
    }),
  }),
];

async function loadQuestionnaires({ answered, ...terms }: Terms) {
  const query = { title: '', startDate: '', endDate: '', ...terms };
  const page: PageOf<Questionnaire> = await pages(
    answered
      ? api.baseSurveyQuestion_getAnsweredQuestionListnd_POST
      : api.baseSurveyQuestion_getToBeAnsweredQuestionnd_POST,
    query,
  );
  return {
    ...page,
    list: page.list.map(questionnaire => ({ ...questionnaire, answered: !!answered })),
  };
}

/** On phones: the main back end's host, with "/#" instead of the first part of its path. */
const baseUrl = () =>
  isWeb
    ? `${HostConfig.portalSite}/#`
    : HostConfig.kdvhost.replace(/^(\w+:\/\/[^/]+)(\/[^/]*)?/, '$1/#');

function open({ answered, id, relationId }: ListedQuestionnaire) {
  const account = session().account?.account;
  const page = answered
    ? `checkAnswer?questionId=${relationId}`
    : `answer?questionId=${id}&account=${account}&source=APP`;
  NavigationService.navigate('SurveyWebView', { uri: `${baseUrl()}/questionnaire/${page}` });
}

const QuestionnaireCard = ({ questionnaire }: { questionnaire: ListedQuestionnaire }) => (
  <Card
    title={questionnaire.title}
    right={isOne(questionnaire.isAnonymous) && '匿名式问卷'}
    rightColour={palette.muted}
    onPress={() => open(questionnaire)}
  >
    <Facts
      small
      rows={
        questionnaire.answered
          ? [
              ['', questionnaire.submitDept, { when: questionnaire.submitDept }],
              ['作答账号：', questionnaire.answerAccount, { half: true }],
              ['', questionnaire.answerAccountType, { half: true }],
              ['所用时间：', questionnaire.useTime, { half: true }],
              ['来源渠道：', questionnaire.source, { half: true }],
              ['提交时间：', questionnaire.submitQuestionDate],
            ]
          : [
              ['', questionnaire.submitDept ?? '', { half: true }],
              ['', questionnaire.createdDate, { half: true }],
              [
                '作答次数：',
                `${questionnaire.answerCount ?? 0}/${questionnaire.shouldAnswerCount ?? 0}`,
              ],
            ]
      }
    />
  </Card>
);

export default function Survey() {
  return (
    <ListScreen<ListedQuestionnaire>
      title="调研问卷"
      tabs={{
        term: 'answered',
        options: [
          { key: false, name: '待答问卷' },
          { key: true, name: '已答问卷' },
        ],
      }}
      drawer={drawer}
      load={loadQuestionnaires}
      row={questionnaire => <QuestionnaireCard questionnaire={questionnaire} />}
      keyOf={({ id, relationId, submitQuestionDate }) =>
        `${id ?? relationId} ${submitQuestionDate}`
      }
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
