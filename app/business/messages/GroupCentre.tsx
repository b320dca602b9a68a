import { useState } from 'react';
import type { Emptiness } from '../../components/EmptyData';
import { sum } from '../../components/screen/figures';
import { ListScreen } from '../../components/screen/ListScreen';
import { Tabs } from '../../components/screen/list/Tabs';
import { Page } from '../../components/screen/Page';
import { GroupRow, type MessageGroup } from './GroupRow';
import { useClearing } from './useClearing';

interface Groups {
  list: MessageGroup[];
  /** How many messages wait, where those of the groups don't tell it. */
  waiting?: number;
}

interface Props {
  title: string;
  /** The names of the two sides. */
  tabs: [waiting: string, done: string];
  /** Kind and text of the empty page. */
  empty: [kind: Emptiness, text: string];
  placeholder?: string;
  /** The keyword is null until something was typed. */
  load: (done: boolean, keyword: string | null) => Promise<Groups>;
  open: (group: MessageGroup, done: boolean) => void;
  /** Whole groups can be marked as read. */
  clear?: (groups: MessageGroup[]) => Promise<unknown>;
}

/** Messages by their groups, on two sides: those that wait, and the others. */
export function GroupCentre({ title, tabs, empty, load, open, clear, ...texts }: Props) {
  const [done, setDone] = useState(false);
  const [waiting, setWaiting] = useState(0);
  const { right, batch, onFresh } = useClearing(done ? undefined : clear);
  const [kind, emptyText] = empty;
  const options = [
    { key: false, name: tabs[0], count: waiting },
    { key: true, name: tabs[1] },
  ];
  return (
    <Page title={title} right={right}>
      <Tabs
        of={{ term: 'done', options }}
        value={done}
        onChange={chosen => setDone(!!chosen.done)}
      />
      <ListScreen<MessageGroup>
        terms={{ done }}
        search={{ term: 'keyword', placeholder: texts.placeholder ?? '请输入关键字' }}
        load={async terms => {
          const { list, waiting: answer } = await load(
            !!terms.done,
            (terms.keyword as string) ?? null,
          );
          return { list, total: list.length, answer };
        }}
        onFresh={page => {
          // The other side doesn't say how many wait: the last number stands.
          const told = page.answer ?? (done ? waiting : sum(page.list, ({ count }) => count));
          setWaiting(Number(told));
          onFresh?.(page);
        }}
        keyOf={({ code }) => code}
        row={group => (
          <GroupRow
            group={done ? { ...group, count: 0 } : group}
            onPress={() => open(group, done)}
          />
        )}
        batch={batch}
        reloadOn="focus"
        empty={kind}
        emptyText={emptyText}
      />
    </Page>
  );
}
