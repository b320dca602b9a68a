import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { DealerQuestionDetail } from '../../api/records/questions';
import {
  Card,
  confirm,
  DetailScreen,
  palette,
  ShownError,
  Stars,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { splitByComma } from '../../core/CommonUtils';
import { HostConfig } from '../../core/HostConfig';
import { QuestionAndAnswer } from './questions/QuestionAndAnswer';
import { type Rating, RatingFields } from './tickets/rating';

const ratingLabels = ['非常差', '差', '一般', '好', '非常好'];

const isOpen = ({ status }: DealerQuestionDetail) => status !== '已关闭';

/** The dealer's rating of the answer. By default the best one. */
const ratingOf = ({ scope, feel = '' }: DealerQuestionDetail): Rating => ({
  stars: ratingLabels[Number(scope) - 1] ? Number(scope) : ratingLabels.length,
  text: feel,
});

const picturesOf = ({ fileName }: DealerQuestionDetail) =>
  splitByComma(fileName).map(
    name => `${HostConfig.kdvhost}/question/downFile.nd?pathInfo=${encodeURIComponent(name)}`,
  );

/** A question or complaint, and the maker's answer. To close it, the dealer rates the answer. */
export default function Advisorydetails() {
  const { id = '', parentTitle = '咨询投诉明细' } = useParams<'Advisorydetails'>();
  const [newRating, setNewRating] = useState<Rating>();

  async function close(question: DealerQuestionDetail) {
    const { stars: score, text: feel } = newRating ?? ratingOf(question);
    if (!feel) throw new ShownError('请填写感想！');
    if (!(await confirm({ title: '确认关闭问题' }))) return false;
    return ask(api.question_closeQuestionnd_POST, { score, feel, id });
  }

  return (
    <DetailScreen<DealerQuestionDetail>
      title={`${parentTitle}详情`}
      load={() => ask(api.question_mineDetailnd_GET, { id })}
      actions={[{ label: '关闭', when: isOpen, send: close, done: '关闭成功', main: true }]}
    >
      {question => {
        const rating = ratingOf(question);
        return (
          <QuestionAndAnswer
            title={question.title}
            status={question.status}
            date={question.pubDate}
            question={question.question}
            pictures={picturesOf(question)}
            heading="澜岳回复"
            answer={question.answer}
          >
            {isOpen(question) ? (
              <Card title="关闭问题">
                <Text style={[s.mb(12), s.fSize(13), s.lh(20), s.color(palette.muted)]}>
                  尊敬的用户您好！首先感谢您对我们提出问题！{'\n'}
                  我们会根据您的问题进行改进和完善，请在关闭前给我们的回答是否满意打个分，谢谢！
                </Text>
                <RatingFields
                  value={newRating ?? rating}
                  onChange={setNewRating}
                  labels={ratingLabels}
                  placeholder="请输入你的感想~"
                />
              </Card>
            ) : (
              <Card title="已评价">
                <View style={[s.udr, s.uac]}>
                  <Text style={[s.mr(8), s.fSize(14), s.color('#FF8F3C')]}>
                    {ratingLabels[rating.stars - 1]}
                  </Text>
                  <Stars value={rating.stars} />
                </View>
                <Text style={[s.mt(8), s.fSize(14), s.lh(22), s.color(palette.body)]}>
                  {rating.text}
                </Text>
              </Card>
            )}
          </QuestionAndAnswer>
        );
      }}
    </DetailScreen>
  );
}
