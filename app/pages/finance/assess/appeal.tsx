import type { AssessmentGap } from '../../../api/records/assessments';
import type { Id } from '../../../api/records/common';
import {
  cents,
  choose,
  type Field,
  FileUploadNew,
  palette,
  AtomicStyles as s,
  Text,
  type UploadItem,
} from '../../../ComponentLibrary';

/** What the dealer says of one gap. */
export interface Appeal {
  gap?: AssessmentGap;
  /** Why, where the maker wants to choose from a few reasons; it isn't sent. */
  cause?: { key: Id; name: string };
  /** By how much the gap is too large. */
  count: string;
  reason: string;
  files: UploadItem[];
}

export const blankAppeal = (gap?: AssessmentGap): Appeal => ({
  gap,
  count: '',
  reason: '',
  files: [],
});

/** What is left of a gap after an appeal, and what it costs then. */
export function gapLeft({ gap, count }: Appeal) {
  const left = Number(gap?.actualAssessCount ?? 0) - Number(count);
  return { left, money: cents(left * Number(gap?.standardPrice ?? 0)) };
}

const causes = ['不合作未在KDV系统冻结', '重复门店', '新建店未开业', '其他'].map((name, key) => ({
  key,
  name,
}));

interface Wording {
  /** Units that can be let go at most. */
  most: (appeal: Appeal) => number;
  /** What is told where nothing was entered; each appeal has its place. */
  missing: Record<'cause' | 'count' | 'reason', (appeal: Appeal, place: number) => string>;
  pictures: number;
}

const rest = ({ most, missing, pictures }: Wording): Field<Appeal>[] => [
  {
    kind: 'digits',
    key: 'count',
    label: '申诉减免缺口(个)',
    required: missing.count,
    disabled: ({ gap }) => !gap,
    placeholder: '请输入',
    rules: [[appeal => Number(appeal.count) > most(appeal), '申诉减免缺口需小于缺口数']],
  },
  {
    kind: 'block',
    key: 'gap',
    draw: appeal => {
      const { left, money } = gapLeft(appeal);
      const excess = Number(appeal.count) > most(appeal);
      const told = excess
        ? '申诉减免缺口需小于缺口数'
        : `申诉后缺口：${left}个  实际考核金额：${money}元`;
      // Its place is always there: the fields below must not move away from a tap.
      return (
        <Text style={[s.pt(8), s.minh(28), s.utxr, s.fSize(13), s.lh(20), s.color(palette.alert)]}>
          {Number(appeal.count) > 0 && told}
        </Text>
      );
    },
  },
  {
    kind: 'text',
    key: 'reason',
    label: '原因说明',
    required: missing.reason,
    placeholder: '请输入原因',
    note: '提示：请详细说明减免原因，比如：缺口门店、未跑动原因、未动销原因等。',
  },
  { kind: 'photos', key: 'files', label: '证明文件', uploader: FileUploadNew, max: pictures },
];

/** Against the one gap of a notice. */
export const singleFields = (differenceCount?: Id): Field<Appeal>[] => {
  const wording: Wording = {
    most: () => Number(differenceCount ?? 0),
    missing: {
      cause: () => '请选择申诉原因',
      count: () => '请填写申诉减免缺口',
      reason: () => '请填写原因说明',
    },
    pictures: 6,
  };
  return [
    {
      kind: 'choice',
      key: 'cause',
      label: '申诉原因',
      options: causes,
      shown: ({ gap }) => gap?.noticeType === 'SCPD',
      required: wording.missing.cause,
    },
    ...rest(wording),
  ];
};

/** Against one of several; each has one appeal at most. */
export const severalFields = (gaps: AssessmentGap[], appeals: Appeal[]): Field<Appeal>[] => {
  const wording: Wording = {
    most: ({ gap }) => Number(gap?.actualAssessCount ?? 0),
    missing: {
      cause: (_, place) => `请选择第${place}项申诉原因`,
      count: (_, place) => `请输入第${place}项申诉缺口`,
      reason: (_, place) => `请输入第${place}项原因说明`,
    },
    pictures: 3,
  };
  const options = gaps.map(gap => ({ ...gap, key: gap.id, name: gap.noticeTypeName ?? '' }));
  return [
    {
      kind: 'pick',
      key: 'gap',
      label: '申诉原因',
      required: wording.missing.cause,
      text: ({ gap }) => gap?.noticeTypeName ?? '',
      pick: appeal =>
        choose('申诉原因', options, {
          selected: options.find(({ id }) => id === appeal.gap?.id),
          refuse: ({ id }) =>
            id !== appeal.gap?.id && appeals.some(({ gap }) => gap?.id === id)
              ? '原因已选择'
              : undefined,
        }),
      clears: ['count'],
    },
    ...rest(wording),
  ];
};

/** As the back end wants it. */
export const appealLine = ({ gap, count, reason, files }: Appeal) => ({
  id: gap?.id,
  appealDecreaseCount: count,
  appealReason: reason,
  appealFile: files.map(({ businessId }) => businessId).join(','),
});
