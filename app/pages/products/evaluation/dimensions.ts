import type { EvaluationRecord } from '../../../api/records/evaluations';

/** 0 to 10, or an empty string if nothing is chosen. */
export type ScoreLevel = number | '';
export type ScoreKey = keyof Pick<EvaluationRecord, 'scoreProduct' | 'scorePrice' | 'scoreProfit'>;

/** One aspect in which a product is rated. */
export interface Dimension {
  key: ScoreKey;
  name: string;
  hint: string;
  /** Descriptions of the levels, the worst first. `meaningOf` maps levels to them. */
  meanings: string[][];
}

export const dimensions: Dimension[] = [
  {
    key: 'scoreProduct',
    name: '产品',
    hint: '产品性能&外观等对标其他渠道和品牌是否有优势',
    meanings: [
      ['功能卖点没有优势', '不满足市场需求'],
      ['功能卖点不太有优势', '不太满足市场需求'],
      ['功能卖点比较有优势', '比较满足市场需求'],
      ['功能卖点有优势', '满足市场需求'],
      ['功能卖点非常有优势', '非常满足市场需求'],
    ],
  },
  {
    key: 'scorePrice',
    name: '价格',
    hint: '对比其他渠道和品牌，同配置是否有价格优势',
    meanings: [
      ['比其他渠道很没有优势', '比其他产品很没有优势'],
      ['没有其他渠道有优势', '没有其他产品有优势'],
      ['和其他渠道相仿', '和其他产品相仿'],
      ['比其他渠道有优势', '比其他产品有优势'],
      ['比其他渠道有很多优势', '比其他产品有很多优势'],
    ],
  },
  {
    key: 'scoreProfit',
    name: '利润',
    hint: '产品毛利是否高于行业平均水平',
    meanings: [
      ['低于行业水平很多'],
      ['低于行业水平'],
      ['和行业水平相仿'],
      ['高于行业水平'],
      ['高于行业水平'],
    ],
  },
];

/** The lowest three of the eleven levels have the same description, then every two. */
export const meaningOf = ({ meanings }: Dimension, level: ScoreLevel): string[] =>
  level === '' ? [] : (meanings[Math.max(0, Math.ceil(level / 2) - 1)] ?? []);

/** The app's reaction to each level, from 0 to 10. */
export const reactions = [
  '红线警告，我要投诉',
  '非常不满，亟需整改',
  '很不满意，需要整改',
  '不满意，狠狠吐槽',
  '基本不满意，吐槽一下',
  '略微不满，小小吐槽',
  '略有瑕疵，整改完善',
  '符合要求，建议优化',
  '基本满意，迭代优化',
  '满意，继续保持',
  '非常满意，给你点赞',
];
