import { View } from 'react-native';
import { MainApiClient as api, ask, pages } from '../../api';
import type { EvaluationRecord, EvaluationSummary } from '../../api/records/evaluations';
import {
  Card,
  ListScreen,
  NavigationService,
  Page,
  palette,
  Surface,
  AtomicStyles as s,
  Text,
  tabularDigits,
  toastFailure,
  useParams,
} from '../../ComponentLibrary';
import { useAnswer } from '../../core/frames/useAnswer';
import { Evaluation } from './evaluation/Evaluation';

type Category = [name: string, count: keyof EvaluationSummary, terms: object];

/** `evaluateTypeList`: 1 is text only, 2 to 4 have pictures or videos. */
const categories: Category[] = [
  ['全部评价', 'total', { evaluateTypeList: '', isFavorableComment: '' }],
  ['图片/视频', 'imgOrVideoNumber', { evaluateTypeList: '2,3,4', isFavorableComment: '' }],
  ['差评', 'badNumber', { evaluateTypeList: '', isFavorableComment: false }],
];

const Average = ({ name, score = '--' }: { name: string; score?: number | string }) => (
  <View style={[s.uf1, s.uac, s.bl(1), s.bdColor(palette.chip)]}>
    <Text style={[s.fSize(16), s.lh(22), s.fWeight('500'), s.color(palette.ink), tabularDigits]}>
      {score}
      <Text style={s.fSize(11)}>分</Text>
    </Text>
    <Text style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}>{name}</Text>
  </View>
);

/** The product's average scores. */
const Summary = ({ of: summary }: { of?: EvaluationSummary }) => (
  <Card style={[s.udr, s.uac, s.mb(12)]}>
    <View style={[s.w(96), s.uac]}>
      <Text
        style={[s.fSize(30), s.lh(38), s.fWeight('600'), s.color(palette.waiting), tabularDigits]}
      >
        {summary?.totalScore ?? '--'}
      </Text>
      <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>商品总评分</Text>
    </View>
    <Average name="产品" score={summary?.countScoreProduct} />
    <Average name="价格" score={summary?.countScorePrice} />
    <Average name="利润" score={summary?.countScoreProfit} />
  </Card>
);

export default function GoodsEvaluationList() {
  const { productId } = useParams<'GoodsEvaluationList'>();
  const { value: summary } = useAnswer<EvaluationSummary>(`${productId}`, () =>
    toastFailure(ask(api.evaluate_countDetailnd_GET, { productId })),
  );
  return (
    <Page title="商品评价">
      <Summary of={summary} />
      <ListScreen<EvaluationRecord>
        tabs={{
          term: 'kind',
          options: categories.map(([name, count, key]) => ({
            key,
            name: [name, summary?.[count]].join(' ').trim(),
          })),
        }}
        load={({ kind }, pageNo) =>
          pages(api.evaluate_pageListnd_GET, {
            pageNo,
            pageSize: 10,
            productId,
            ...(kind as object),
          })
        }
        row={evaluation => {
          const open = () =>
            NavigationService.navigate('GoodsEvaluationDetail', { id: evaluation.id });
          return (
            <Surface
              onPress={open}
              style={[s.mlr(12), s.mt(12), s.pa(12), s.radiusA(10), s.bgColor('#fff')]}
            >
              <Evaluation of={evaluation} brief onPress={open} />
            </Surface>
          );
        }}
        empty="空白页搜索"
        emptyText="暂无评价内容"
      />
    </Page>
  );
}
