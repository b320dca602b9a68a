import type { AssessmentGap } from '../../../api/records/assessments';
import type { Id } from '../../../api/records/common';
import {
  choose,
  type Field,
  FileUploadNew,
  palette,
  roundToCents,
  AtomicStyles as s,
  Text,
  type UploadItem,
} from '../../../ComponentLibrary';

/** An appeal against one gap, which is the number by which the dealer missed a target. */
export interface Appeal {
  gap?: AssessmentGap;
  /** The reason selected from the list. Not all notices have such a list. It isn't sent. */
  cause?: { key: Id; name: string };
  /** By how much the gap should be reduced. */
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

/** The gap that remains after an appeal, and its costs. */
export function gapLeft({ gap, count }: Appeal) {
  const remainingGap = Number(gap?.actualAssessCount ?? 0) - Number(count);
  return {
    left: remainingGap,
    money: roundToCents(remainingGap * Number(gap?.standardPrice ?? 0)),
  };
}

const causes = ['不合作未在KDV系统冻结', '重复门店', '新建店未开业', '其他'].map((name, key) => ({
  key,
  name,
}));

interface AppealOptions {
  /** By how much a gap can be reduced at most. */
  maxReduction: (appeal: Appeal) => number;
  /** Messages for empty fields. `position` is the number of the appeal, from 1. */
  emptyMessages: Record<'cause' | 'count' | 'reason', (appeal: Appeal, position: number) => string>;
  pictures: number;
}

const commonFields = ({
  maxReduction,
  emptyMessages,
  pictures,
}: AppealOptions): Field<Appeal>[] => [
  {
    kind: 'digits',
    key: 'count',
    label: '申诉减免缺口(个)',
    required: emptyMessages.count,
    disabled: ({ gap }) => !gap,
    placeholder: '请输入',
    rules: [[appeal => Number(appeal.count) > maxReduction(appeal), '申诉减免缺口需小于缺口数']],
  },
  {
    kind: 'block',
    key: 'gap',
    draw: appeal => {
      const { left, money } = gapLeft(appeal);
      const isTooMuch = Number(appeal.count) > maxReduction(appeal);
      const message = isTooMuch
        ? '申诉减免缺口需小于缺口数'
        : `申诉后缺口：${left}个  实际考核金额：${money}元`;
      // The line always takes up its space. Otherwise the fields below would move away from a tap.
      return (
        <Text style={[s.pt(8), s.minh(28), s.utxr, s.fSize(13), s.lh(20), s.color(palette.alert)]}>
          {Number(appeal.count) > 0 && message}
        </Text>
      );
    },
  },
  {
    kind: 'text',
    key: 'reason',
    label: '原因说明',
    required: emptyMessages.reason,
    placeholder: '请输入原因',
    note: '提示：请详细说明减免原因，比如：缺口门店、未跑动原因、未动销原因等。',
  },
  { kind: 'photos', key: 'files', label: '证明文件', uploader: FileUploadNew, max: pictures },
];

/** The fields of an appeal if the notice has a single gap. */
export const singleFields = (differenceCount?: Id): Field<Appeal>[] => {
  const options: AppealOptions = {
    maxReduction: () => Number(differenceCount ?? 0),
    emptyMessages: {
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
      required: options.emptyMessages.cause,
    },
    ...commonFields(options),
  ];
};

/** The fields of an appeal if the notice has several gaps. Each gap can have one appeal. */
export const severalFields = (gaps: AssessmentGap[], appeals: Appeal[]): Field<Appeal>[] => {
  const appealOptions: AppealOptions = {
    maxReduction: ({ gap }) => Number(gap?.actualAssessCount ?? 0),
    emptyMessages: {
      cause: (_, position) => `请选择第${position}项申诉原因`,
      count: (_, position) => `请输入第${position}项申诉缺口`,
      reason: (_, position) => `请输入第${position}项原因说明`,
    },
    pictures: 3,
  };
  const options = gaps.map(gap => ({ ...gap, key: gap.id, name: gap.noticeTypeName ?? '' }));
  return [
    {
      kind: 'pick',
      key: 'gap',
      label: '申诉原因',
      required: appealOptions.emptyMessages.cause,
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
    ...commonFields(appealOptions),
  ];
};

/** The appeal in the back end's format. */
export const appealLine = ({ gap, count, reason, files }: Appeal) => ({
  id: gap?.id,
  appealDecreaseCount: count,
  appealReason: reason,
  appealFile: files.map(({ businessId }) => businessId).join(','),
});
