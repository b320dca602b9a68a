/*
 * Draws the card of one notice and chooses the actions below its text. A `followUpInform` notice
 * gets the follow-up actions, and another one gets the action of its kind, if there is one. Both
 * receive the same `markAsRead`, which reports the new status through `change`, so the card only
 * looks read once the parent passes the changed notice back.
 */
import { View } from 'react-native';
import type { Notice } from '../../../api/records/messages';
import { Actions, MessageCard, AtomicStyles as s, Tag, Text } from '../../../ComponentLibrary';
import { isOpenMessage, sourceOf } from '../message';
import { type CallerNumber, followUpActions } from './followUp';
import { noticeActions } from './kinds';
import { markNoticeAsRead } from './markNoticeAsRead';

interface Props {
  notice: Notice;
  change: (changes: Partial<Notice>) => void;
  /** The notice is about a potential customer, whom the dealer should contact. */
  toFollow?: boolean;
  callerNumber: CallerNumber;
}

const FollowUpTag = ({ done }: { done: boolean }) => (
  <Tag filled text={done ? '已跟进' : '未跟进'} colour={done ? '#18B8A6' : '#F2545B'} />
);

export function NoticeCard({ notice, change, toFollow, callerNumber }: Props) {
  const { targetUrl, title, createdDate, orgName, content, dec } = notice;
  const isUnread = isOpenMessage(notice);
  const markAsRead = () => markNoticeAsRead(notice, change);
  const actions =
    targetUrl === 'followUpInform'
      ? followUpActions(markAsRead, callerNumber)
      : noticeActions(notice, markAsRead);
  // False for other notices, which React renders as nothing.
  const ticketCode = targetUrl === 'questionReply' && sourceOf(notice).code;
  // A notice with the target `none` has no action, so a press on the card itself marks it as read.
  // With `toFollow`, the tag shows the status in place of the unread mark.
  return (
    <MessageCard
      unread={isUnread && !toFollow}
      title={title}
      date={createdDate}
      org={orgName}
      right={toFollow && <FollowUpTag done={!isUnread} />}
      onPress={targetUrl === 'none' ? markAsRead : undefined}
      text={content}
      note={dec}
    >
      <View style={[s.udr, s.uac, s.ujb]}>
        <Text style={[s.fSize(12), s.color('#AAAAAA')]}>{ticketCode}</Text>
        <Actions of={actions} row={notice} />
      </View>
    </MessageCard>
  );
}
