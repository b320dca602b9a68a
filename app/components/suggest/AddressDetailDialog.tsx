import type { StyleProp, ViewStyle } from 'react-native';
import type { MapPlace } from '../../api/records/places';
import { isInRegion, placesLike } from './places';
import { SuggestPanel } from './SuggestPanel';
import { useSuggestions } from './useSuggestions';

interface Props {
  isShow: boolean;
  /** `searchstr`: the typed address; `region`: the code of the chosen district. */
  params: { searchstr?: string; region?: string };
  style?: StyleProp<ViewStyle>;
  /** `inRegion`: whether the address is in the district. Only set after a search. */
  onChange: (address: string, picked: boolean, inRegion?: boolean) => void;
}

const noPlaces = { near: [] as MapPlace[], inRegion: true };

/** Suggests places while an address is typed. */
export function AddressDetailDialog({ isShow, params, style, onChange }: Props) {
  const { searchstr = '', region = '' } = params;
  const {
    answer,
    searching,
    rememberChoice: take,
    search,
  } = useSuggestions(
    {
      text: searchstr,
      min: 4,
      load: async text => ({
        near: await placesLike(text, region),
        inRegion: isInRegion(region, await placesLike(text)),
      }),
      onAnswer: (result, text, picked) => onChange(text, picked, result?.inRegion),
    },
    noPlaces,
  );
  if (!isShow) return null;
  return (
    <SuggestPanel
      rows={answer.near}
      searching={searching}
      lines={place => [place.name, place.address]}
      style={style}
      onPick={({ name }) => {
        take(name);
        onChange(name, true);
        search(name, true);
      }}
    />
  );
}
