import {
  type Action,
  Card,
  DetailScreen,
  EmptyData,
  NavigationService,
  AtomicStyles as s,
  Timeline,
  useParams,
} from '../../../ComponentLibrary';
import { contactEntry } from './contactEntry';
import { type About, type ContactKind, contactsAbout } from './kinds';

/** Plans the next talk, or writes down one that has taken place. */
export const contactActions = (
  { word, plan, record }: ContactKind,
  { id, userId }: Partial<About>,
): Action<unknown>[] => [
  { label: '定计划', run: () => NavigationService.navigate(plan, { id, userId }) },
  { label: `写${word}`, main: true, run: () => NavigationService.navigate(record, { id, userId }) },
];

/** All talks about one opportunity or one purchase. */
export function History({ kind }: { kind: ContactKind }) {
  const about = useParams<About>();
  return (
    <DetailScreen
      title={`${kind.word}详情`}
      load={() => contactsAbout(kind, about.id)}
      reloadOn="focus"
      actions={contactActions(kind, about)}
    >
      {contacts =>
        contacts.length ? (
          <Card>
            <Timeline entries={contacts.map(contact => contactEntry(contact, kind))} />
          </Card>
        ) : (
          <EmptyData type="暂无数据" style={s.mt(80)} />
        )
      }
    </DetailScreen>
  );
}
