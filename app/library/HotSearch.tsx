import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api } from '../api';
import { ask } from '../api/ask';
import { placesLike } from '../components/suggest/places';
import { SuggestPanel } from '../components/suggest/SuggestPanel';
import { useSuggestions } from '../components/suggest/useSuggestions';

/** A place of the map, or a supplier or manager with its code as `key`. */
interface Found {
  name: string;
  key?: string;
  [more: string]: unknown;
}

interface Fields {
  searchstr?: string;
  region?: string;
  searchKeyWord?: string;
  queryParams?: Record<string, unknown>[];
}

interface Props {
  /** 1 places, 2 booth suppliers, 3 office managers. */
  requestType: 1 | 2 | 3;
  /** The fields of the look-up. */
  params: Fields;
  /** A change of this text starts a search. */
  searchstr?: string;
  isShow: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (found: Found | undefined, picked: boolean) => void;
}

const coded = (rows: { code: string; name: string }[] = []): Found[] =>
  rows.map(({ code, name }) => ({ key: code, name }));

const lookUps = {
  1: async ({ searchstr = '', region }: Fields) => {
    const places: Found[] = (await placesLike(searchstr, region)).map(place => ({ ...place }));
    // If the map finds nothing for a text, the former places stay on the screen.
    return places.length ? places : undefined;
  },
  2: async ({ searchKeyWord }: Fields) =>
    coded(await ask(api.distributeBoothReport_findSupplierComboBoxnd_GET, { searchKeyWord })),
  3: async ({ queryParams }: Fields) =>
    coded(await ask(api.distributeBoothReport__findOfficeManagerForAppnd_POST, { queryParams })),
};

/**
 * Finds a record by its name while it is being typed.
 * @deprecated Use the field "find" of a form.
 */
export function HotSearch(props: Props) {
  const { requestType, params, searchstr = '', isShow, style, onChange } = props;
  const tapped = useRef<Found>(undefined);
  const { answer, searching, take, search } = useSuggestions<Found[]>(
    {
      text: searchstr,
      load: async () => lookUps[requestType]?.(params),
      onAnswer: (_, __, picked) => onChange(picked ? tapped.current : undefined, picked),
    },
    [],
  );
  if (!isShow) return null;
  return (
    <SuggestPanel
      rows={answer}
      searching={searching}
      lines={({ name }) => [name]}
      style={style}
      onPick={found => {
        tapped.current = found;
        take(found.name);
        onChange(found, true);
        search(found.name, true);
      }}
    />
  );
}
