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
  /** The number of waiting messages. Default: the sum of the groups' counts. */
  waiting?: number;
}

interface Props {
  title: string;
  tabs: [waiting: string, done: string];
  empty: [kind: Emptiness, text: string];
  placeholder?: string;
  /** `keyword` is null until something was typed. */
  load: (isDone: boolean, keyword: string | null) => Promise<Groups>;
  open: (group: MessageGroup, isDone: boolean) => void;
  /** Marks whole groups as read. */
  clear?: (groups: MessageGroup[]) => Promise<unknown>;
}

/** Message groups on two tabs: waiting and done. */
export function GroupCentre({ title, tabs, empty, load, open, clear, ...texts }: Props) {
  const [isDone, setIsDone] = useState(false);
  const [waiting, setWaiting] = useState(0);
  const { right, batch, onFresh } = useClearing(isDone ? undefined : clear);
  const [kind, emptyText] = empty;
  const options = [
    { key: false, name: tabs[0], count: waiting },
    { key: true, name: tabs[1] },
  ];
  return (
    <Page title={title} right={right}>
      <Tabs
        of={{ term: 'done', options }}
        value={isDone}
        onChange={terms => setIsDone(!!terms.done)}
      />
      <ListScreen<MessageGroup>
        terms={{ done: isDone }}
        search={{ term: 'keyword', placeholder: texts.placeholder ?? '请输入关键字' }}
        load={async terms => {
          const { list, waiting: answer } = await load(
            !!terms.done,
            (terms.keyword as string) ?? null,
          );
          return { list, total: list.length, answer };
        }}
        onFresh={page => {
          // The other tab may not report the number of waiting messages. The last one is then kept.
          const newWaiting =
            page.answer ?? (isDone ? waiting : sum(page.list, ({ count }) => count));
          setWaiting(Number(newWaiting));
          onFresh?.(page);
        }}
        keyOf={({ code }) => code}
        row={group => (
          <GroupRow
            group={isDone ? { ...group, count: 0 } : group}
            onPress={() => open(group, isDone)}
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
