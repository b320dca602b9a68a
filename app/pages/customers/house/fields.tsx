import {
  addressFields,
  type Field,
  modelsLike,
  palette,
  productCategories,
  AtomicStyles as s,
  suggestionsFrom,
  Text,
} from '../../../ComponentLibrary';
import { homeAddress } from '../address';
import { type House, type NewAppliance, newAppliance } from './house';
import { StoredAppliances } from './StoredAppliances';

const machineFields: Field<NewAppliance>[] = [
  {
    kind: 'choice',
    key: 'category',
    label: '品类',
    options: productCategories,
    required: (_, number) => `请选择第${number}件家电的品类`,
  },
  { kind: 'text', key: 'brand', label: '品牌', placeholder: '请输入品牌' },
  {
    kind: 'text',
    key: 'product',
    label: '产品',
    placeholder: '请输入产品型号',
    suggest: modelsLike,
  },
  { kind: 'amount', key: 'years', label: '年限', placeholder: '请输入数字', places: 1 },
  { kind: 'text', key: 'remark', label: '备注', placeholder: '请输入备注(不超过10个字)', max: 10 },
];

const storedField: Field<House> = {
  kind: 'block',
  key: 'storedAppliances',
  section: '家电信息',
  draw: ({ storedAppliances: machines }, set) =>
    machines.length ? (
      <StoredAppliances
        machines={machines}
        onChange={storedAppliances => set({ storedAppliances })}
      />
    ) : (
      <Text style={[s.ptb(8), s.fSize(13), s.color(palette.muted)]}>暂无家电</Text>
    ),
};

/** Fields for a home and its appliances. Stored appliances can be removed, but not changed. */
export const houseFields = (isStored: boolean): Field<House>[] => [
  { kind: 'text', key: 'community', label: '小区名称', placeholder: '请填写小区名称' },
  {
    kind: 'text',
    key: 'type',
    label: '户型',
    placeholder: '请输入户型',
    suggest: suggestionsFrom('houseTypes'),
    suggestOnFocus: true,
  },
  ...addressFields<House>('regions', 'street', homeAddress),
  ...(isStored ? [storedField] : []),
  {
    kind: 'lines',
    key: 'lines',
    section: isStored ? undefined : '家电信息',
    label: '家电',
    fields: machineFields,
    newLine: newAppliance,
    replacesLast: !isStored,
    rules: [
      isStored
        ? [
            ({ storedAppliances, lines }) => !storedAppliances.length && !lines.length,
            '请先添加家电信息再保存',
          ]
        : [({ lines }) => !lines[0]?.category, '请先添加产品再保存'],
    ],
    add: ['新增家电信息', '继续添加'],
  },
];
