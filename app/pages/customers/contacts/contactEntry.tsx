import type { Contact } from '../../../api/records/potentialUsers';
import {
  type Fact,
  Facts,
  Pictures,
  palette,
  type Station,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { splitByComma } from '../../../core/CommonUtils';
import { type ContactKind, visiting } from './kinds';

const looks: Record<Contact['finish'], [icon: string, before: string, after: string]> = {
  未完成: ['plan', '', '（计划）'],
  超时: ['undonePlan', '未', ''],
  完成: ['donePlan', '已', ''],
  新建: ['createPlan', '', ''],
};

/** What was said, and what has changed by it. */
const outcome = (contact: Contact, kind: ContactKind): Fact[] =>
  (
    [
      [`${kind.word}结果 | `, contact.finishVisitResult, kind === visiting],
      ['更改意向状态 | ', contact.statusMemo],
      ['修改意向产品 | ', contact.updateMemo],
      ['修改用户标签 | ', contact.labelMemo],
    ] as const
  ).map(([label, text, always]) => [label, text, { when: text || always }]);

/** A talk as it stands in the line of all talks. */
export function contactEntry(contact: Contact, kind: ContactKind): Station {
  const { finish, finishVisitWayName, visitWayName, visitResult, creator, pictureId } = contact;
  const { word } = kind;
  const [icon, before, after] = looks[finish] ?? ['', '', ''];
  const [done, made, open] = [finish === '完成', finish === '新建', finish === '未完成'];
  const way = (done && finishVisitWayName) || visitWayName || '';
  const planned: Fact[] = made ? [] : [[`计划${word}主题 | `, visitResult]];
  return {
    title: before || after ? `${before}${way}${word}${after}` : way || finish,
    note: open ? contact.visitDateStr : contact.createDateStr,
    icon,
    lit: open,
    children: (
      <>
        <Facts small rows={done ? outcome(contact, kind) : planned} />
        <Pictures urls={splitByComma(pictureId)} />
        <Text style={[s.mt(4), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
          {made && visitResult ? `${visitResult}，` : ''}由「{creator}」
          {made || kind === visiting ? '创建' : word}
        </Text>
      </>
    ),
  };
}
