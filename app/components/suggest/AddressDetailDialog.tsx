import type { StyleProp, ViewStyle } from 'react-native';
import type { MapPlace } from '../../api/records/places';
import { liesIn, placesLike } from './places';
import { SuggestPanel } from './SuggestPanel';
import { useSuggestions } from './useSuggestions';

interface Props {
  isShow: boolean;
  /** The address as typed, and the code of the district chosen on the form. */
  params: { searchstr?: string; region?: string };
  style?: StyleProp<ViewStyle>;
  /** After a search `inRegion` tells whether the address lies in the district. */
  onChange: (address: string, picked: boolean, inRegion?: boolean) => void;
}

const nowhere = { near: [] as MapPlace[], inRegion: true };

/** Places that fit an address while it is being typed. */
export function AddressDetailDialog({ isShow, params, style, onChange }: Props) {
  const { searchstr = '', region = '' } = params;
  const { answer, searching, take, search } = useSuggestions(
    {
      text: searchstr,
      min: 4,
      load: async text => ({
        near: await placesLike(text, region),
        inRegion: liesIn(region, await placesLike(text)),
      }),
      onAnswer: (found, text, picked) => onChange(text, picked, found?.inRegion),
    },
    nowhere,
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
