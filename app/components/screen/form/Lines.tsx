import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { useCurrent } from '../../../core/frames/useCurrent';
import { Refused } from '../../../core/Refused';
import { apply } from './apply';
import { FormCard } from './FormCard';
import type { LinesField } from './fields';

/** A changed line is another object, and still the one into which the user types. */
const keys = new WeakMap<object, number>();
let known = 0;
function keyOf(line: object) {
  const key = keys.get(line) ?? ++known;
  keys.set(line, key);
  return key;
}

const Link = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Button onPress={onPress} style={[s.h(36), s.pl(16), s.ujc]}>
    <Text style={[s.fSize(13), s.color('#00AAA6')]}>{label}</Text>
  </Button>
);

interface Props<V> {
  field: LinesField<V>;
  values: V;
  set: (changes: Partial<V>) => unknown;
  locked?: boolean;
}

/** A card for each line, and what adds one. */
export function Lines<V>({ field, values, set, locked }: Props<V>) {
  const { key, label, fields, blank, pick, most = Number.POSITIVE_INFINITY, keepOne, foot } = field;
  const now = useCurrent((values[key] ?? []) as object[]);
  const given = !blank && !pick;

  function put(lines: object[]) {
    now.current = lines;
    return set({ [key]: lines } as Partial<V>);
  }
  /** What came since the last draw is in it: a picture may arrive while the user types. */
  const newest = (line: object) => now.current.find(other => keyOf(other) === keyOf(line)) ?? line;
  const change = (line: object) => (changes: object) =>
    apply(fields, newest(line), changes, after => {
      keys.set(after, keyOf(line));
      put(now.current.map(other => (keyOf(other) === keyOf(line) ? after : other)));
    });
  async function choose(instead?: object) {
    const lines = await pick?.(values, instead);
    return lines && put(lines);
  }
  function remove(line: object) {
    if (keepOne && now.current.length < 2) throw new Refused(keepOne);
    return put(now.current.filter(other => other !== line));
  }

  return (
    <>
      {now.current.map((line, at) => (
        <FormCard
          key={keyOf(line)}
          title={given ? label : undefined}
          helper={
            !given && (
              <View style={[s.udr, s.uac, s.plr(12), s.h(36)]}>
                <Text style={[s.uf1, s.fSize(13), s.color('#86909C')]}>
                  {label}
                  {at + 1}
                </Text>
                {!locked && pick && <Link label="修改" onPress={() => choose(line)} />}
                {!locked && <Link label="删除" onPress={() => remove(line)} />}
              </View>
            )
          }
          fields={fields}
          values={line}
          set={change(line)}
          locked={locked}
        >
          {foot?.(line)}
        </FormCard>
      ))}
      {!locked && !given && now.current.length < most && (
        <Button
          onPress={() => (blank ? put([...now.current, blank()]) : choose())}
          style={[s.mt(12), s.mlr(12), s.h(44), s.radiusA(10), s.uac, s.ujc, s.bgColor('#fff')]}
        >
          <Text style={[s.fSize(14), s.color('#00AAA6')]}>+ 添加{label}</Text>
        </Button>
      )}
    </>
  );
}
