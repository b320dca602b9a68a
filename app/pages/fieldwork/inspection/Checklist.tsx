/*
 * Lists the standards by project and shows the overall result below them. The component keeps no
 * state: a press on a standard's text or on its tick hands a new list of ids to `onChange`, and
 * the ticks and the result change once the caller passes that list back as `passed`.
 */
import { View } from 'react-native';
import type { Id } from '../../../api/records/common';
import type { CheckProject } from '../../../api/records/visits';
import {
  Button,
  IconSvg,
  notice,
  palette,
  AtomicStyles as s,
  Text,
  Tick,
} from '../../../ComponentLibrary';
import { isPassed } from './result';

interface Props {
  projects: CheckProject[];
  /**
   * Ids of the standards that are met. They are compared strictly, so an id must have the same
   * type here as in `projects`: 1 doesn't match '1'.
   */
  passed: Id[];
  onChange: (passed: Id[]) => unknown;
}

/** The standards for a store, with a tick for each one that it meets. */
export function Checklist({ projects, passed, onChange }: Props) {
  // Worked out anew on each render, by the same rule that `resultOf` uses, so the text shown
  // agrees with the result built from the same lists. Without standards it is 不合格.
  const hasPassed = isPassed(projects, passed);
  // Builds a new array and leaves the caller's untouched: from ['A', 'B'], pressing A gives ['B']
  // and pressing C gives ['A', 'B', 'C'].
  const toggle = (id: Id) =>
    onChange(passed.includes(id) ? passed.filter(passedId => passedId !== id) : [...passed, id]);
  return (
    <>
      {projects.map(({ checkProject, listStandar = [] }) => (
        <View key={checkProject} style={s.pt(8)}>
          <Text role="heading" style={[s.fSize(14), s.fWeight('600'), s.color(palette.ink)]}>
            {checkProject}
          </Text>
          {listStandar.map(({ id, standard, contentRead }, index) => (
            <View key={id} style={[s.udr, s.uac, s.bb(0.5), s.bdColor(palette.chip)]}>
              <Button onPress={() => toggle(id)} style={[s.uf1, s.minh(44), s.ptb(8), s.ujc]}>
                <Text style={[s.fSize(14), s.lh(20), s.color(palette.body)]}>
                  {index + 1}、{standard}
                </Text>
              </Button>
              {!!contentRead && (
                <Button
                  accessibilityLabel="说明"
                  onPress={() => notice({ title: '说明', content: contentRead, ok: '确定' })}
                  style={[s.w(36), s.h(44), s.uac, s.ujc]}
                >
                  <IconSvg type="iconwenti1" width={16} height={16} newfill={palette.idle} />
                </Button>
              )}
              <Tick label="合格" on={passed.includes(id)} onPress={() => toggle(id)} />
            </View>
          ))}
        </View>
      ))}
      <Text style={[s.mt(12), s.fSize(14), s.color(palette.ink)]}>
        点检结果：
        <Text style={[s.fWeight('600'), s.color(hasPassed ? palette.accent : palette.alert)]}>
          {hasPassed ? '合格' : '不合格'}
        </Text>
      </Text>
    </>
  );
}
