import { View } from 'react-native';
import type { Notice } from '../../../api/records/messages';
import { Actions, MessageCard, AtomicStyles as s, Tag, Text } from '../../../ComponentLibrary';
import { isOpenMessage, sourceOf } from '../message';
import { type Caller, followUps } from './followUp';
import { actionsOf } from './kinds';
import { markRead } from './notice';

interface Props {
  notice: Notice;
  change: (changes: Partial<Notice>) => void;
  /** Whom the notices of this list are about: somebody who may buy. */
  toFollow?: boolean;
  caller: Caller;
}

const FollowedUp = ({ done }: { done: boolean }) => (
  <Tag filled text={done ? '已跟进' : '未跟进'} colour={done ? '#18B8A6' : '#F2545B'} />
);

export function NoticeCard({ notice, change, toFollow, caller }: Props) {
  const { targetUrl, title, createdDate, orgName, content, dec } = notice;
  const unread = isOpenMessage(notice);
  const read = () => markRead(notice, change);
  const actions =
    targetUrl === 'followUpInform' ? followUps(read, caller) : actionsOf(notice, read);
  const ticket = targetUrl === 'questionReply' && sourceOf(notice).code;
  return (
    <MessageCard
      unread={unread && !toFollow}
      title={title}
      date={createdDate}
      org={orgName}
      right={toFollow && <FollowedUp done={!unread} />}
      onPress={targetUrl === 'none' ? read : undefined}
      text={content}
      note={dec}
    >
      <View style={[s.udr, s.uac, s.ujb]}>
        <Text style={[s.fSize(12), s.color('#AAAAAA')]}>{ticket}</Text>
        <Actions of={actions} row={notice} />
      </View>
    </MessageCard>
  );
}
