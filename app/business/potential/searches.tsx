import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { dict } from '../../api/lookups';
import { Suggest } from '../../components/suggest/Suggest';

/** Models that hold the text. */
export const modelsLike = async (term: string): Promise<string[]> =>
  (await ask(api.comm_getDefevtiveProByMatklnd_GET, { term })) ?? [];

/** How people live, or how one gets in touch with them; any other text will do, too. */
export const usual = (list: 'houseTypes' | 'followUpWays') => async (): Promise<string[]> =>
  (await dict(list)).map(({ name }) => name);

interface Props<Found> {
  isShow: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (found: Found, picked: true) => void;
}

/**
 * Offers models for the text of a field.
 * @deprecated Use `modelsLike`.
 */
export const SearchProduct = (props: Props<string> & { params: { searchstr?: string } }) => (
  <Suggest<string>
    shown={props.isShow}
    text={props.params.searchstr ?? ''}
    load={modelsLike}
    lines={model => [model]}
    onPick={model => props.onChange(model, true)}
    style={props.style}
  />
);

const whole =
  (list: Parameters<typeof usual>[0]) =>
  ({ isShow, style, onChange }: Props<{ code: string; name: string }>) => (
    <Suggest
      shown={isShow}
      text=""
      load={() => dict(list)}
      lines={({ name }) => [name]}
      onPick={({ key, name }) => onChange({ code: `${key}`, name }, true)}
      style={style}
    />
  );

/**
 * Offers all kinds of homes, whatever has been typed.
 * @deprecated Use `usual`.
 */
export const SearchHouseType = whole('houseTypes');
/**
 * Offers all ways to get in touch, whatever has been typed.
 * @deprecated Use `usual`.
 */
export const FollowType = whole('followUpWays');
