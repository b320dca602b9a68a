import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, showFailure } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { Toast } from '../../core/kit';
import { blockImpatientTap, isImpatientTap } from '../../core/kit/SecondTap';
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
  confirm?: DialogQuestion | ((row: Row) => DialogQuestion);
}

/** An action that only shows or opens something. It works at any time. */
interface OpeningAction<Row> extends WithQuestion<Row> {
  run: (row: Row) => unknown;
  /** Loads the page again afterwards, because the user may have changed something. */
  reloads?: boolean;
}

/** An action that changes the record. Only one runs at a time. Then the page is loaded again. */
export interface ChangingAction<Row> extends WithQuestion<Row> {
  /** Returns `false` if the user cancelled and nothing was done. */
  send: (row: Row) => unknown;
  /** The message after success. */
  // biome-ignore lint/suspicious/noExplicitAny: `send` may return anything
  done?: string | ((answer: any) => string);
  /** Shows refusals in a dialog with this title. Default: a short message. */
  refusalTitle?: string;
  /** Leaves the page instead of loading it again. */
  leavesPage?: boolean;
  /** The page shows the change itself, so it isn't loaded again, unless no answer came. */
  inPlace?: boolean;
}

type Only<One, Other> = One & { [Name in Exclude<keyof Other, keyof One>]?: undefined };

/** An action for one record, or for several. */
export type BaseAction<Row> = (
  | Only<OpeningAction<Row>, ChangingAction<Row>>
  | Only<ChangingAction<Row>, OpeningAction<Row>>
) & {
  label: string;
};

/** An action for a row of a list, or for the record that a page shows. */
export type Action<Row> = BaseAction<Row> & {
  /** Whether the record allows it. Default: always. */
  when?: (row: Row) => unknown;
  /** The text of the button, if it changes while the page is open: "签到(09:30)". Default: `label`. */
  buttonText?: string;
  main?: boolean;
};

interface Props<Row> {
  of: Action<Row>[];
  row: Row;
}

interface ButtonsProps<Row> extends Props<Row> {
  /** Whether the row is in a list. After an unknown result, the list is loaded again instead of left. */
  isInList?: boolean;
}

/**
 * Shows unknown results, and refusals with a title, until the user closes them. Returns the error for the
 * button to show, which is silent then.
 */
async function showFailureDialog(failure: Error, title?: string): Promise<ShownError> {
  const isUnknown = failure instanceof UnknownResult;
  const isTitledRefusal = title && failure instanceof BackendRefusal && failure.message;
  if (!isUnknown && !isTitledRefusal) return failure as ShownError;
  await notice({ title: isUnknown ? undefined : title, content: failure.message });
  return new ShownError('', 'silent');
}

/**
 * Runs an action: question, request, message, and then `afterwards`. After an unknown result it runs
 * `afterUnknown` instead. After a refusal it runs `afterRefusal`, because somebody else may have changed
 * the record.
 */
export async function perform<Row>(
  action: BaseAction<Row>,
  row: Row,
  afterwards: () => unknown,
  afterUnknown?: () => unknown,
  afterRefusal = afterUnknown,
) {
  const { label, confirm: confirmation, run, reloads, send, done, refusalTitle, inPlace } = action;
  const question = typeof confirmation === 'function' ? confirmation(row) : confirmation;
  if (question ? !(await confirm(question)) : send && isImpatientTap()) return;
  const work = async () => (send ? changeOnce(row, label, () => send(row)) : run?.(row));
  const result = await work().catch(async failure => {
    const shownError = await showFailureDialog(failure, refusalTitle);
    if (failure instanceof UnknownResult) await (afterUnknown ?? afterwards)();
    else if (failure instanceof BackendRefusal && send && !inPlace) void afterRefusal?.();
    throw shownError;
  });
  if (result === false) return;
  const message = typeof done === 'function' ? done(result) : done;
  if (message) Toast.success(message);
  if (reloads || (send && !inPlace)) await afterwards();
  // After loading again, the next row's button may be there.
  if (send) blockImpatientTap();
}

interface ActionButton {
  key: string;
  name: string;
  main?: boolean;
  opensOthers?: boolean;
  /** Waits while another action is changing the record. */
  busy?: boolean;
  run: () => unknown;
}

/** How many buttons are shown. Others are behind "更多", but never the main action. */
const maxButtons = 3;

/** The buttons that the record allows. The main action is last, in reach of the thumb. */
function useButtons<Row>({ of, row, isInList }: ButtonsProps<Row>): ActionButton[] {
  const reload = useReload();
  const leave = useLeave();
  const busy = useBusy(row);
  const allowedActions = of
    .filter(({ when }) => !when || when(row))
    .map(action => ({
      key: action.label,
      name: action.buttonText ?? action.label,
      main: action.main,
      busy: busy && !!action.send,
      run: () => {
        const afterwards = action.leavesPage ? leave : reload;
        return perform(action, row, afterwards, isInList ? reload : afterwards, reload);
      },
    }));
  const main = allowedActions.filter(action => action.main);
  const otherActions = allowedActions.filter(action => !action.main);
  const hiddenActions = otherActions.splice(Math.max(0, maxButtons - main.length));
  const openHidden = async () => (await choose('更多操作', hiddenActions))?.run();
  const moreButton = hiddenActions.length
    ? [{ key: '更多', name: '更多', opensOthers: true, run: openHidden }]
    : [];
  return [...moreButton, ...otherActions, ...main];
}

/** A small button with a touch area of normal height. */
function SmallButton({ name, main, opensOthers, busy, run }: Omit<ActionButton, 'key'>) {
  const colour = main ? palette.accent : palette.body;
  const frame = opensOthers
    ? s.plr(4)
    : [s.plr(14), s.ba(1), s.bdColor(main ? colour : palette.idle)];
  return (
    <Button busy={busy} onPress={run} style={[s.h_(40), s.ujc]}>
      <View style={[s.h(32), s.radiusA(16), s.ujc, frame]}>
        <Text style={[s.fSize(13), s.color(colour)]}>{name}</Text>
      </View>
    </Button>
  );
}

/** Buttons for the actions that a row allows. */
export function Actions<Row>(props: Props<Row>) {
  const buttons = useButtons({ ...props, isInList: true });
  if (!buttons.length) return null;
  return (
    <View style={[s.udr, s.uje, s.uWrap, s.mt(4), s.mb(-4), { columnGap: 8 }]}>
      {buttons.map(({ key, ...action }) => (
        <SmallButton key={key} {...action} />
      ))}
    </View>
  );
}

/** Runs the action for which the page was opened, once the record is loaded. */
export function StartAction<Row>({ of, row }: { of: Action<Row>; row: Row }) {
  const reload = useReload();
  useOnChange([], () => {
    if (!of.when || of.when(row)) perform(of, row, reload).catch(showFailure);
  });
  return null;
}

/** Buttons for the record that a page shows, at the bottom of the page. */
export function ActionBar<Row>(props: Props<Row>) {
  const buttons = useButtons(props);
  if (!buttons.length) return null;
  return (
    <BottomBar>
      {buttons.map(({ key, name, main, busy, run }) => (
        <Pill
          key={key}
          label={name}
          plain={!main}
          busy={busy}
          onPress={() => isImpatientTap() || run()}
          style={s.uf1}
        />
      ))}
    </BottomBar>
  );
}
