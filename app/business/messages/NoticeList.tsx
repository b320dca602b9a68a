import type { Id } from '../../api/records/common';
import { type ListProps, ListScreen } from '../../components/screen/ListScreen';
import { useParams } from '../../components/screen/Page';
import { FollowHint } from './FollowHint';
import { PushSwitch } from './PushSwitch';
import { useClearing } from './useClearing';

/** Params of a page with notices of one kind. */
export interface NoticeKind {
  code: Id;
  name?: string;
  title?: string;
  isRead?: boolean;
  /** Set for notices about potential customers. 2 means that their phone numbers are virtual. */
  type?: Id;
}

/** Only notices of this kind can pop up on the phone. */
const popupKind = '101001';

interface Props<Row> extends Pick<ListProps<Row>, 'search' | 'load' | 'row'> {
  /** Marks notices as read. */
  clear: (rows: Row[]) => Promise<unknown>;
}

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
          {`${code}` === popupKind && <PushSwitch />}
        </>
      }
      reloadOn="focus"
      empty="暂无数据"
      emptyText={`暂无${kind}哦~`}
    />
  );
}
