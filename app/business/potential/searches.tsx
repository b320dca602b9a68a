import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { dict } from '../../api/lookups';
import { Suggest } from '../../components/suggest/Suggest';

export const modelsLike = async (term: string): Promise<string[]> =>
  (await ask(api.comm_getDefevtiveProByMatklnd_GET, { term })) ?? [];

/**
 * Suggestions for kinds of homes, or for ways to contact a customer. Any other text is allowed,
 * too.
 */
export const suggestionsFrom =
  (list: 'houseTypes' | 'followUpWays') => async (): Promise<string[]> =>
    (await dict(list)).map(({ name }) => name);

interface Props<Found> {
  isShow: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (result: Found, picked: true) => void;
}

/**
 * Suggests models for the text of a field.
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

const suggestAll =
  (list: Parameters<typeof suggestionsFrom>[0]) =>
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
 * Suggests all kinds of homes, whatever has been typed.
 * @deprecated Use `suggestionsFrom`.
 */
export const SearchHouseType = suggestAll('houseTypes');
/**
 * Suggests all ways to contact a customer, whatever has been typed.
 * @deprecated Use `suggestionsFrom`.
 */
export const FollowType = suggestAll('followUpWays');
