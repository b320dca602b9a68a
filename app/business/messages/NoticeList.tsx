import type { Id } from '../../api/records/common';
import { type ListProps, ListScreen } from '../../components/screen/ListScreen';
import { useParams } from '../../components/screen/Page';
import { FollowHint } from './FollowHint';
import { PushSwitch } from './PushSwitch';
import { useClearing } from './useClearing';

/** What a list of notices is opened with. */
export interface NoticeKind {
  code: Id;
  name?: string;
  title?: string;
  isRead?: boolean;
  /** 1 or 2: about people who may buy; those of the second kind have a virtual number. */
  type?: Id;
}

/** These can pop up on the phone. */
const popping = '101001';

interface Props<Row> extends Pick<ListProps<Row>, 'search' | 'load' | 'row'> {
  /** Marks notices as read. */
  clear: (rows: Row[]) => Promise<unknown>;
}

/** The notices of one kind, from any sender. */
export function NoticeList<Row>({ clear, ...list }: Props<Row>) {
  const { code, name = '', title, isRead, type } = useParams<NoticeKind>();
  const kind = title || name;
  return (
    <ListScreen<Row>
      title={kind}
      {...useClearing(isRead ? undefined : clear)}
      {...list}
      header={
        <>
          {!!type && <FollowHint type={type} />}
          {`${code}` === popping && <PushSwitch />}
        </>
      }
      reloadOn="focus"
      empty="暂无数据"
      emptyText={`暂无${kind}哦~`}
    />
  );
}
