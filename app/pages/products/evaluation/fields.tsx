/*
 * Describes the evaluation forms as data: each field names a key of the form's values and how it
 * is edited. Fields of the kind "block" draw themselves from the current values and report a
 * change as an object with just their own key. The order's form nests the product's fields in a
 * "lines" field, which repeats them for each entry of products.
 */
import { View } from 'react-native';
import {
  type Field,
  FileUploadPj,
  palette,
  Stars,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { dimensions } from './dimensions';
import { EvaluatedProduct } from './EvaluatedProduct';
import { LevelPicker } from './LevelPicker';
import type { OrderEvaluation, ProductEvaluation, ProductRemark, Remark, StarKey } from './records';

/**
 * Shared by deliveries and products, which differ only in the placeholder.
 */
const remarkFields = (placeholder: string): Field<Remark>[] => [
  { kind: 'long', key: 'remark', label: '评价', max: 200, placeholder },
  {
    kind: 'photos',
    key: 'attachments',
    label: '图片/视频',
    uploader: FileUploadPj,
    max: 6,
    note: '注：可上传图片/视频(最多6张)，不超过20M',
  },
];

/** Shows the product above the fields for its evaluation. */
export const productField: Field<ProductRemark> = {
  kind: 'block',
  key: 'product',
  draw: ({ product }) => <EvaluatedProduct {...product} />,
};

export const productRemarkFields = remarkFields(
  '请描述您对产品的评价，也可以从产品功能卖点、外观性能、价格利润、产品培训、活动宣传等方面为我们提供更好的建议',
);

/**
 * In the order of the stars: one star is the first text, five stars the last.
 */
const satisfaction = ['很不满意', '不满意', '一般般', '满意', '非常满意'];

/**
 * The key serves three times: to identify the field, to read its value and to write it.
 */
const starField = (key: StarKey, name: string): Field<OrderEvaluation> => ({
  kind: 'block',
  key,
  // An unset score is an empty string, which Number turns into 0 stars and which selects the
  // prompt instead of a text. Four stars read satisfaction[3].
  draw: ({ [key]: value }, set) => (
    <View style={[s.udr, s.uac]}>
      <Text style={[s.w(64), s.fSize(14), s.color(palette.ink)]}>{name}</Text>
      <View accessibilityLabel={name} style={s.w(190)}>
        <Stars value={Number(value)} onChange={star => set({ [key]: star })} labels={null} />
      </View>
      <Text style={[s.uf1, s.fSize(13), s.utxr, s.color(value ? palette.waiting : palette.muted)]}>
        {value ? satisfaction[value - 1] : '请评分'}
      </Text>
    </View>
  ),
});

/**
 * Only the first star field carries the section, as a heading for those that follow.
 */
export const evaluationFields: Field<OrderEvaluation>[] = [
  { ...starField('scoreDelivery', '物流配送'), section: '物流评价' },
  starField('scorePackaging', '商品包装'),
  starField('scoreService', '服务态度'),
  ...remarkFields(
    '请描述您对物流的评价，也可以从物流配送、产品包装、服务态度等方面为我们提供更好的建议',
  ),
  {
    kind: 'lines',
    key: 'products',
    label: '商品评价',
    fields: [
      productField,
      ...dimensions.map(
        (dimension): Field<ProductEvaluation> => ({
          kind: 'block',
          key: dimension.key,
          // The dimension supplies the key, so an entry added to dimensions gets its picker here
          // without further code.
          draw: ({ [dimension.key]: value }, set) => (
            <LevelPicker
              dimension={dimension}
              value={value}
              onChange={level => set({ [dimension.key]: level })}
            />
          ),
        }),
      ),
      ...productRemarkFields,
    ],
  },
];
