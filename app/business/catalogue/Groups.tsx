/*
 * Draws a panel over the product area with the material groups to choose from. The caller owns
 * both the loaded answer and the chosen code. The panel shows a retry, a spinner or the list
 * depending on that answer, and reports a press through `onChange`. It keeps no state of its own,
 * so it stays open until the caller stops rendering it.
 */
import { FlatList, Pressable, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, IconSvg, Text } from '../../core/controls';
import { Retry, Spinner } from '../../core/frames/loadStates';
import type { useAnswer } from '../../core/frames/useAnswer';
import { useDismissal } from '../../core/kit/useDismissal';
import { palette } from '../../core/palette';
import type { CatalogueGroup } from './criteria';

interface Props {
  /**
   * Loaded by the caller, which also needs the name of the chosen group while this panel is
   * closed.
   */
  answer: ReturnType<typeof useAnswer<CatalogueGroup[]>>;
  /**
   * The code of a group, or an empty text for "全部".
   */
  chosen: string;
  /**
   * Choosing doesn't call `onClose` as well; the caller has to close the panel here.
   */
  onChange: (code: string) => void;
  onClose: () => void;
}

/** A list of material groups, which covers the products but not the bars above them. */
export function Groups({ answer, chosen, onChange, onClose }: Props) {
  const { value, loading, failure, reload } = answer;
  const { dialog } = useDismissal(onClose);
  // The entry for all groups has an empty code, so it is the one ticked when no group is chosen.
  // It is also there if the answer holds no groups.
  const groups = [{ code: '', name: '全部' }, ...(value ?? [])];
  return (
    <View
      ref={dialog}
      role="dialog"
      aria-label="物料组"
      style={[s.upa, s.top(0), s.left(0), s.right(0), s.bottom(0), s.zindex(10)]}
    >
      <Pressable
        aria-hidden
        focusable={false}
        onPress={onClose}
        style={[s.upa, s.top(0), s.bottom(0), s.w100, s.bgColor('rgba(0,0,0,.5)')]}
      />
      <View
        style={[s.maxh(300), s.minh(88), s.radiusBL(12), s.radiusBR(12), s.uof, s.bgColor('#fff')]}
      >
        {failure && <Retry message={failure} load={reload} />}
        {loading && <Spinner />}
        {!loading && !failure && (
          <FlatList
            data={groups}
            keyExtractor={({ code }) => code}
            renderItem={({ item: { code, name } }) => {
              const isChosen = code === chosen;
              return (
                <Button
                  aria-selected={isChosen}
                  onPress={() => onChange(code)}
                  style={[s.h(44), s.plr(16), s.udr, s.uac, s.ujb]}
                >
                  <Text style={[s.fSize(14), s.color(isChosen ? palette.accent : palette.ink)]}>
                    {name}
                  </Text>
                  {isChosen && <IconSvg type="check" width={16} height={11} />}
                </Button>
              );
            }}
          />
        )}
      </View>
    </View>
  );
}
