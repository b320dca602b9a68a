import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MainApiClient as api } from '../api';
import { ask } from '../api/ask';
import { placesLike } from '../components/suggest/places';
import { SuggestPanel } from '../components/suggest/SuggestPanel';
import { useSuggestions } from '../components/suggest/useSuggestions';

/** A place on the map, or a supplier or manager whose code is `key`. */
interface SearchResult {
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
  /** The fields of the request. */
  params: Fields;
  /** A change of this text starts a search. */
  searchstr?: string;
  isShow: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (result: SearchResult | undefined, picked: boolean) => void;
}

const toResults = (rows: { code: string; name: string }[] = []): SearchResult[] =>
  rows.map(({ code, name }) => ({ key: code, name }));

const searches = {
  1: async ({ searchstr = '', region }: Fields) => {
    const places: SearchResult[] = (await placesLike(searchstr, region)).map(place => ({
      ...place,
    }));
    // If the map finds nothing, the earlier results stay visible.
    return places.length ? places : undefined;
  },
  2: async ({ searchKeyWord }: Fields) =>
    toResults(await ask(api.distributeBoothReport_findSupplierComboBoxnd_GET, { searchKeyWord })),
  3: async ({ queryParams }: Fields) =>
    toResults(
      await ask(api.distributeBoothReport__findOfficeManagerForAppnd_POST, { queryParams }),
    ),
};

/**
 * Suggests records while their name is typed.
 * @deprecated Use the field "find" of a form.
 */
export function HotSearch(props: Props) {
  const { requestType, params, searchstr = '', isShow, style, onChange } = props;
  const lastPicked = useRef<SearchResult>(undefined);
  const {
    answer,
    searching,
    rememberChoice: take,
    search,
  } = useSuggestions<SearchResult[]>(
    {
      text: searchstr,
      load: async () => searches[requestType]?.(params),
      onAnswer: (_, __, picked) => onChange(picked ? lastPicked.current : undefined, picked),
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
      onPick={result => {
        lastPicked.current = result;
        take(result.name);
        onChange(result, true);
        search(result.name, true);
      }}
    />
  );
}
