import type { Contact } from '../../../api/records/potentialUsers';
import {
  type Fact,
  Facts,
  Pictures,
  palette,
  AtomicStyles as s,
  Text,
  type TimelineEntry,
} from '../../../ComponentLibrary';
import { splitByComma } from '../../../core/CommonUtils';
import { type ContactKind, returnVisit } from './kinds';

const titleParts: Record<Contact['finish'], [icon: string, before: string, after: string]> = {
  未完成: ['plan', '', '（计划）'],
  超时: ['undonePlan', '未', ''],
  完成: ['donePlan', '已', ''],
  新建: ['createPlan', '', ''],
};

/** The result of a talk, and what it has changed. */
const resultFacts = (contact: Contact, kind: ContactKind): Fact[] =>
  (
    [
      [`${kind.word}结果 | `, contact.finishVisitResult, kind === returnVisit],
      ['更改意向状态 | ', contact.statusMemo],
      ['修改意向产品 | ', contact.updateMemo],
      ['修改用户标签 | ', contact.labelMemo],
    ] as const
  ).map(([label, text, isAlwaysShown]) => [label, text, { when: text || isAlwaysShown }]);

/** A talk or plan as an entry of a timeline. */
export function contactEntry(contact: Contact, kind: ContactKind): TimelineEntry {
  const { finish, finishVisitWayName, visitWayName, visitResult, creator, pictureId } = contact;
  const { word } = kind;
  const [icon, before, after] = titleParts[finish] ?? ['', '', ''];
  const [isDone, isNew, isPlanned] = [finish === '完成', finish === '新建', finish === '未完成'];
  const way = (isDone && finishVisitWayName) || visitWayName || '';
  const planFacts: Fact[] = isNew ? [] : [[`计划${word}主题 | `, visitResult]];
  return {
    title: before || after ? `${before}${way}${word}${after}` : way || finish,
    note: isPlanned ? contact.visitDateStr : contact.createDateStr,
    icon,
    highlighted: isPlanned,
    children: (
      <>
        <Facts small rows={isDone ? resultFacts(contact, kind) : planFacts} />
        <Pictures urls={splitByComma(pictureId)} />
        <Text style={[s.mt(4), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
          {isNew && visitResult ? `${visitResult}，` : ''}由「{creator}」
          {isNew || kind === returnVisit ? '创建' : word}
        </Text>
      </>
    ),
  };
}
