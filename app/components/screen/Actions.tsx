import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { Toast } from '../../core/kit';
import { confirm } from '../../core/popups/dialogs';
import { useReload } from './reload';

/** What can be done with a record: a row of a list, or the one that a page shows. */
export interface Action<Row> {
  label: string;
  when?: (row: Row) => unknown;
  /** Asked before it runs. */
  confirm?: string | ((row: Row) => string);
  run: (row: Row) => unknown;
  /** Told once it succeeded; the page then loads again. Empty text: loads again without a word. */
  done?: string;
  /** Drawn as the row's main action. */
  main?: boolean;
}

async function perform<Row>(action: Action<Row>, row: Row, reload: () => Promise<void>) {
  const { confirm: asked, run, done } = action;
  const question = typeof asked === 'function' ? asked(row) : asked;
  if (question && !(await confirm(question))) return;
  await run(row);
  if (done === undefined) return;
  if (done) Toast.success(done);
  await reload();
}

/** Looks slim in a row, and is as high as a thumb needs it. */
function Act({ label, main, onPress }: { label: string; main?: boolean; onPress: () => unknown }) {
  const colour = main ? '#00AAA6' : '#4E5969';
  const frame = s.bdColor(main ? colour : '#C9CDD4');
  return (
    <Button onPress={onPress} style={[s.h_(40), s.ujc]}>
      <View style={[s.h(32), s.plr(14), s.radiusA(16), s.ba(1), s.ujc, frame]}>
        <Text style={[s.fSize(13), s.color(colour)]}>{label}</Text>
      </View>
    </Button>
  );
}

/** The actions that a record's state allows; nothing when there are none. */
export function Actions<Row>({ of, row }: { of: Action<Row>[]; row: Row }) {
  const reload = useReload();
  const allowed = of.filter(action => !action.when || action.when(row));
  if (!allowed.length) return null;
  return (
    <View style={[s.udr, s.uje, s.uWrap, s.mt(4), s.mb(-4), { columnGap: 8 }]}>
      {allowed.map(action => (
        <Act
          key={action.label}
          label={action.label}
          main={action.main}
          onPress={() => perform(action, row, reload)}
        />
      ))}
    </View>
  );
}
