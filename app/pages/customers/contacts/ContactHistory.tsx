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
import { type ContactKind, type ContactTarget, loadContacts } from './kinds';

/** Actions to plan a talk, and to record one. */
export const contactActions = (
  { word, plan, record }: ContactKind,
  { id, userId }: Partial<ContactTarget>,
): Action<unknown>[] => [
  { label: '定计划', run: () => NavigationService.navigate(plan, { id, userId }) },
  { label: `写${word}`, main: true, run: () => NavigationService.navigate(record, { id, userId }) },
];

/** All plans and talks about one opportunity or purchase. */
export function ContactHistory({ kind }: { kind: ContactKind }) {
  const target = useParams<ContactTarget>();
  return (
    <DetailScreen
      title={`${kind.word}详情`}
      load={() => loadContacts(kind, target.id)}
      reloadOn="focus"
      actions={contactActions(kind, target)}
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
