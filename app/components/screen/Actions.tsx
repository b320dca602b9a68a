import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, showFailure } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { Toast } from '../../core/kit';
import { blockSecondTap } from '../../core/kit/SecondTap';
import { UnknownResult } from '../../core/outcome';
import { palette } from '../../core/palette';
import { choose, confirm, type DialogQuestion, notice } from '../../core/popups/dialogs';
import { BackendRefusal } from '../../core/request';
import { ShownError } from '../../core/ShownError';
import { BottomBar } from './BottomBar';
import { changeOnce, useBusy } from './changeOnce';
import { Pill } from './Pill';
import { useReload } from './reload';
import { useLeave } from './useLeave';

interface WithQuestion<Row> {
  /** Asked first. */
  confirm?: DialogQuestion | ((row: Row) => DialogQuestion);
}

/** Shows or opens something, and can be pressed at any time. */
interface Leading<Row> extends WithQuestion<Row> {
  run: (row: Row) => unknown;
  /** What it shows may change something: the page then loads again. */
  reloads?: boolean;
}

/** Changes the record, one change at a time. Then the page loads again. */
export interface Changing<Row> extends WithQuestion<Row> {
  /** `false`: the user changed their mind, and nothing was done. */
  send: (row: Row) => unknown;
  /** Told once it succeeded, or what the back end says of it. */
  // biome-ignore lint/suspicious/noExplicitAny: whatever `send` gives
  done?: string | ((answer: any) => string);
  /** With this title a refusal stays until the user closes it; without one it is a short message. */
  refusalTitle?: string;
  /** In place of loading the page again, it is left. */
  leavesPage?: boolean;
  /** The page shows the change by itself, and loads again only if no answer came. */
  inPlace?: boolean;
}

type Only<One, Other> = One & { [Name in Exclude<keyof Other, keyof One>]?: undefined };

/** What can be done with a record, or with several. */
export type BaseAction<Row> = (
  | Only<Leading<Row>, Changing<Row>>
  | Only<Changing<Row>, Leading<Row>>
) & {
  label: string;
};

/** What can be done with a row of a list, or with the record that a page shows. */
export type Action<Row> = BaseAction<Row> & {
  when?: (row: Row) => unknown;
  /** What its button says beyond the label, and may say otherwise a moment later: "签到(09:30)". */
  buttonText?: string;
  /** Drawn as the record's main action. */
  main?: boolean;
};

interface Props<Row> {
  of: Action<Row>[];
  row: Row;
}

interface Place<Row> extends Props<Row> {
  /** The row stands in a list, which tells what became of it. */
  listed?: boolean;
}

/** A refusal with a title of its own, and an unknown result, stand until they are read. */
async function read(failure: Error, title?: string): Promise<ShownError> {
  const unknown = failure instanceof UnknownResult;
  const told = title && failure instanceof BackendRefusal && failure.message;
  if (!unknown && !told) return failure as ShownError;
  await notice({ title: unknown ? undefined : title, content: failure.message });
  return new ShownError('', 'silent');
}

/**
 * Asks, does it, tells the result and goes on. After a lost answer `look` shows what became of it; after a
 * refusal `renew` loads the record again: somebody else may have changed it.
 */
export async function perform<Row>(
  deed: BaseAction<Row>,
  row: Row,
  then: () => unknown,
  look?: () => unknown,
  renew = look,
) {
  const { label, confirm: asked, run, reloads, send, done, refusalTitle, inPlace } = deed;
  const question = typeof asked === 'function' ? asked(row) : asked;
  if (question && !(await confirm(question))) return;
  const work = async () => (send ? changeOnce(row, label, () => send(row)) : run?.(row));
  const was = await work().catch(async failure => {
    const left = await read(failure, refusalTitle);
    if (failure instanceof UnknownResult) await (look ?? then)();
    else if (failure instanceof BackendRefusal && send && !inPlace) void renew?.();
    throw left;
  });
  if (was === false) return;
  const told = typeof done === 'function' ? done(was) : done;
  if (told) Toast.success(told);
  if (reloads || (send && !inPlace)) await then();
  // The button may still be there, but a double tap must not send twice.
  if (send) blockSecondTap();
}

interface ActionButton {
  key: string;
  name: string;
  main?: boolean;
  /** Opens the list of the other actions. */
  more?: boolean;
  /** Waits while another action is changing the record. */
  busy?: boolean;
  run: () => unknown;
}

/** So many stand side by side; the others wait behind "更多", the main one never does. */
const most = 3;

/** What the record's state allows, with the main action at the end, where the thumb finds it. */
function useAllowed<Row>({ of, row, listed }: Place<Row>): ActionButton[] {
  const reload = useReload();
  const leave = useLeave();
  const busy = useBusy(row);
  const allowed = of
    .filter(({ when }) => !when || when(row))
    .map(action => ({
      key: action.label,
      name: action.buttonText ?? action.label,
      main: action.main,
      busy: busy && !!action.send,
      run: () => {
        const then = action.leavesPage ? leave : reload;
        return perform(action, row, then, listed ? reload : then, reload);
      },
    }));
  const main = allowed.filter(action => action.main);
  const others = allowed.filter(action => !action.main);
  const waiting = others.splice(Math.max(0, most - main.length));
  const more = async () => (await choose('更多操作', waiting))?.run();
  const first = waiting.length ? [{ key: '更多', name: '更多', more: true, run: more }] : [];
  return [...first, ...others, ...main];
}

/** Looks slim in a row, and is as high as a thumb needs it. */
function Act({ name, main, more, busy, run }: Omit<ActionButton, 'key'>) {
  const colour = main ? palette.accent : palette.body;
  const frame = more ? s.plr(4) : [s.plr(14), s.ba(1), s.bdColor(main ? colour : palette.idle)];
  return (
    <Button busy={busy} onPress={run} style={[s.h_(40), s.ujc]}>
      <View style={[s.h(32), s.radiusA(16), s.ujc, frame]}>
        <Text style={[s.fSize(13), s.color(colour)]}>{name}</Text>
      </View>
    </Button>
  );
}

/** The actions that a record's state allows; nothing when there are none. */
export function Actions<Row>(props: Props<Row>) {
  const allowed = useAllowed({ ...props, listed: true });
  if (!allowed.length) return null;
  return (
    <View style={[s.udr, s.uje, s.uWrap, s.mt(4), s.mb(-4), { columnGap: 8 }]}>
      {allowed.map(({ key, ...action }) => (
        <Act key={key} {...action} />
      ))}
    </View>
  );
}

/** An action for which the page was opened: starts by itself once the record is loaded. */
export function StartAction<Row>({ of, row }: { of: Action<Row>; row: Row }) {
  const reload = useReload();
  useOnChange([], () => {
    if (!of.when || of.when(row)) perform(of, row, reload).catch(showFailure);
  });
  return null;
}

/** The actions of the record that a page shows: at its bottom, in reach of the thumb. */
export function ActionBar<Row>(props: Props<Row>) {
  const allowed = useAllowed(props);
  if (!allowed.length) return null;
  return (
    <BottomBar>
      {allowed.map(({ key, name, main, busy, run }) => (
        <Pill key={key} label={name} plain={!main} busy={busy} onPress={run} style={s.uf1} />
      ))}
    </BottomBar>
  );
}
