import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isSameKey } from '../../core/CommonUtils';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { Retry, Spinner } from '../../core/frames/loadStates';
import { palette } from '../../core/palette';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { Pill } from '../screen/Pill';
import { allLevels, canShow, chooseRegion, lastOf, type Region, type Regions } from './cascade';
import type { RegionState } from './useRegions';

interface Props {
  title?: string;
  /** A note above the regions, in red. */
  note?: string;
  levels?: number;
  regions: RegionState;
  /** Called when the last level is chosen. */
  onDone?: (regions: Regions) => void;
  onClose: () => void;
  /** Adds a button that confirms the choice. */
  onConfirm?: () => void;
}

export const sheetStyle = [s.radiusTL(12), s.radiusTR(12), s.uof];

/** A sheet for choosing a region level by level. Each level has a tab. */
export function RegionSheet(props: Props) {
  const { title = '请选择所在地区', note, levels = 4, regions } = props;
  const { onDone, onClose, onConfirm } = props;
  const { cascade, change, failure, retry } = regions;
  const lastLevel = lastOf(levels);
  const list = cascade.lists[cascade.level];

  function pick(region: Region) {
    const newCascade = chooseRegion(cascade, region, lastLevel);
    change(newCascade);
    if (cascade.level === lastLevel) onDone?.(newCascade.chosen);
  }

  return (
    <View style={[s.h(onConfirm ? 480 : 411), s.pb(20)]}>
      <PopupHeader title={title} onClose={onClose} />
      {!!note && (
        <Text style={[s.plr(15), s.pb(8), s.fSize(12), s.lh(17), s.utxc, s.color('#FC5260')]}>
          {note}
        </Text>
      )}
      <View role="tablist" style={[s.udr, s.h(44), s.plr(15), { gap: 12 }]}>
        {allLevels.slice(0, levels).map(level => {
          const isShown = level === cascade.level;
          const canOpen = canShow(cascade, level);
          return (
            <Button
              key={level}
              role="tab"
              aria-selected={isShown}
              disabled={!canOpen}
              style={[s.h100, s.ujc, s.maxw(96), s.minw(44)]}
              onPress={() => change({ ...cascade, level })}
            >
              <Text
                numberOfLines={1}
                style={[
                  s.fSize(14),
                  s.color(isShown ? palette.accent : canOpen ? palette.ink : '#AAA'),
                ]}
              >
                {cascade.chosen[level]?.name ?? '请选择'}
              </Text>
              {isShown && (
                <View
                  style={[
                    s.upa,
                    s.bottom(0),
                    s.left(0),
                    s.right(0),
                    s.h_(2),
                    s.bgColor(palette.accent),
                  ]}
                />
              )}
            </Button>
          );
        })}
      </View>
      <View style={[s.uf1, s.bt(0.5), s.bdColor('#EEE')]}>
        {failure ? (
          <Retry message={failure} load={retry} />
        ) : list ? (
          <ScrollView key={cascade.level}>
            {list.map(region => {
              const isChosen = isSameKey(region.key, cascade.chosen[cascade.level]?.key);
              return (
                <Button
                  key={region.key}
                  aria-selected={isChosen}
                  style={[s.minh(44), s.plr(15), s.udr, s.uac]}
                  onPress={() => pick(region)}
                >
                  <Text
                    style={[
                      s.uf1,
                      s.fSize(14),
                      s.fWeight(isChosen ? '500' : '400'),
                      s.color(isChosen ? palette.accent : palette.ink),
                    ]}
                  >
                    {region.name}
                  </Text>
                  {isChosen && (
                    <IconSvg type="maskSelected" width={16} height={10} newfill={palette.accent} />
                  )}
                </Button>
              );
            })}
            {!list.length && (
              <Text style={[s.pa(32), s.utxc, s.fSize(13), s.color('#AAA')]}>没有下级地区</Text>
            )}
          </ScrollView>
        ) : (
          <Spinner />
        )}
      </View>
      {onConfirm && <Pill label="确定" onPress={onConfirm} style={[s.mt(8), s.mlr(15)]} />}
    </View>
  );
}
