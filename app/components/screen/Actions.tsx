import { useEffect } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, tell } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { Toast } from '../../core/kit';
import { choose, confirm, notice, type Question } from '../../core/popups/dialogs';
import { Refused } from '../../core/Refused';
import { Refusal } from '../../core/request';
import { BottomBar } from './BottomBar';
import { Pill } from './Pill';
import { useReload } from './reload';
import { useLeave } from './useLeave';

/** What can be done with a record: a row of a list, or the one that a page shows. */
export interface Action<Row> {
  label: string;
  when?: (row: Row) => unknown;
  /** Asked before it runs. */
  confirm?: Question | ((row: Row) => Question);
  /** `false`: the user thought better of it, and nothing was done. */
  run: (row: Row) => unknown;
  /**
   * Told once it succeeded, or what the back end says of it; the page then loads again. Empty text:
   * loads again without a word.
   */
  // biome-ignore lint/suspicious/noExplicitAny: whatever `run` gives
  done?: string | ((answer: any) => string);
  /** The title under which a refusal stands until it is read; without one it is told in passing. */
  refusal?: string;
  /** It can fail with a part of it done: the page then loads again, too. */
  inParts?: boolean;
  /** In place of loading the page again, it is left. */
  leaves?: boolean;
  /** Drawn as the record's main action. */
  main?: boolean;
}

interface Props<Row> {
  of: Action<Row>[];
  row: Row;
}

/** Asks, does it, tells it and goes on, as a rule with a load, as far as the action wants that. */
export async function perform<Row>(action: Action<Row>, row: Row, then: () => unknown) {
  const { confirm: asked, run, done, refusal: title, inParts } = action;
  const question = typeof asked === 'function' ? asked(row) : asked;
  if (question && !(await confirm(question))) return;
  const was = await (async () => run(row))().catch(async failure => {
    const read = title && failure instanceof Refusal;
    if (read) await notice({ title, content: failure.message });
    if (inParts) await then();
    throw read ? new Refused('', 'silent') : failure;
  });
  if (done === undefined || was === false) return;
  const told = typeof done === 'function' ? done(was) : done;
  if (told) Toast.success(told);
  await then();
}

interface Shown {
  name: string;
  main?: boolean;
  /** Leads to the others. */
  more?: boolean;
  run: () => unknown;
}

/** So many stand side by side; the others wait behind "更多", the main one never does. */
const most = 3;

/** What the record's state allows, with the main action at the end, where the thumb finds it. */
function useAllowed<Row>({ of, row }: Props<Row>): Shown[] {
  const reload = useReload();
  const leave = useLeave();
  const allowed = of
    .filter(({ when }) => !when || when(row))
    .map(action => ({
      name: action.label,
      main: action.main,
      run: () => perform(action, row, action.leaves ? leave : reload),
    }));
  const main = allowed.filter(action => action.main);
  const others = allowed.filter(action => !action.main);
  const waiting = others.splice(Math.max(0, most - main.length));
  const more = async () => (await choose('更多操作', waiting))?.run();
  const first = waiting.length ? [{ name: '更多', more: true, run: more }] : [];
  return [...first, ...others, ...main];
}

/** Looks slim in a row, and is as high as a thumb needs it. */
function Act({ name, main, more, run }: Shown) {
  const colour = main ? '#00AAA6' : '#4E5969';
  const frame = more ? s.plr(4) : [s.plr(14), s.ba(1), s.bdColor(main ? colour : '#C9CDD4')];
  return (
    <Button onPress={run} style={[s.h_(40), s.ujc]}>
      <View style={[s.h(32), s.radiusA(16), s.ujc, frame]}>
        <Text style={[s.fSize(13), s.color(colour)]}>{name}</Text>
      </View>
    </Button>
  );
}

/** The actions that a record's state allows; nothing when there are none. */
export function Actions<Row>(props: Props<Row>) {
  const allowed = useAllowed(props);
  if (!allowed.length) return null;
  return (
    <View style={[s.udr, s.uje, s.uWrap, s.mt(4), s.mb(-4), { columnGap: 8 }]}>
      {allowed.map(action => (
        <Act key={action.name} {...action} />
      ))}
    </View>
  );
}

/** What a page was opened for: done by itself once the record is there. */
export function AtOnce<Row>({ of, row }: { of: Action<Row>; row: Row }) {
  const reload = useReload();
  useEffect(() => {
    if (!of.when || of.when(row)) perform(of, row, reload).catch(tell);
  }, []);
  return null;
}

/** The same for the record that a page shows: at its bottom, in reach of the thumb. */
export function ActionBar<Row>(props: Props<Row>) {
  const allowed = useAllowed(props);
  if (!allowed.length) return null;
  return (
    <BottomBar>
      {allowed.map(({ name, main, run }) => (
        <Pill key={name} label={name} plain={!main} onPress={run} style={s.uf1} />
      ))}
    </BottomBar>
  );
}
