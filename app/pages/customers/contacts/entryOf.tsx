import type { Contact } from '../../../api/records/potentialUsers';
import { Facts, Pictures, type Station, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { type Kind, visiting } from './kinds';

const looks = {
  未完成: { icon: 'plan', before: '', after: '（计划）' },
  超时: { icon: 'undonePlan', before: '未', after: '' },
  完成: { icon: 'donePlan', before: '已', after: '' },
  新建: { icon: 'createPlan' },
};

/** A talk as it stands in the line of all talks. */
export function entryOf(contact: Contact, kind: Kind): Station {
  const { finish, finishVisitResult, visitResult, creator, pictureId } = contact;
  const { word } = kind;
  const done = finish === '完成';
  const made = finish === '新建';
  const open = finish === '未完成';
  const { icon, ...around } = looks[finish] ?? {};
  const way = (done && contact.finishVisitWayName) || contact.visitWayName || '';
  return {
    title: 'after' in around ? `${around.before}${way}${word}${around.after}` : way || finish,
    note: open ? contact.visitDateStr : contact.createDateStr,
    icon,
    lit: open,
    children: (
      <>
        <Facts
          small
          rows={[
            [`计划${word}主题 | `, visitResult, { when: !done && !made }],
            [
              `${word}结果 | `,
              finishVisitResult,
              { when: done && (finishVisitResult || kind === visiting) },
            ],
            ['更改意向状态 | ', contact.statusMemo, { when: done && contact.statusMemo }],
            ['修改意向产品 | ', contact.updateMemo, { when: done && contact.updateMemo }],
            ['修改用户标签 | ', contact.labelMemo, { when: done && contact.labelMemo }],
          ]}
        />
        {!!pictureId && <Pictures urls={pictureId.split(',')} />}
        <Text style={[s.mt(4), s.fSize(12), s.lh(17), s.color('#86909C')]}>
          {made && visitResult ? `${visitResult}，` : ''}由「{creator}」
          {made || kind === visiting ? '创建' : word}
        </Text>
      </>
    ),
  };
}
