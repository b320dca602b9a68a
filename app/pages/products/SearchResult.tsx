/*
 * Shows the catalogue for the keyword in the route params, under a header with a back button and a
 * search bar that gets the same keyword.
 */
import { View } from 'react-native';
import { Catalogue } from '../../business/catalogue/Catalogue';
import { SearchBar } from '../../business/catalogue/SearchBar';
import { ShopBack } from '../../business/catalogue/ShopFront';
import { AtomicStyles as s, useParams } from '../../ComponentLibrary';

const Header = ({ keyword }: { keyword?: string }) => (
  <View style={[s.udr, s.uac, s.h(44), s.pr(12)]}>
    <ShopBack />
    <SearchBar keyword={keyword} />
  </View>
);

/** The catalogue, filtered by a keyword. */
export default function SearchResult() {
  const { keyword } = useParams<'SearchResult'>();
  // The key remounts the catalogue when the keyword changes, so no state of the former search
  // survives.
  return <Catalogue key={keyword} keyword={keyword} header={<Header keyword={keyword} />} />;
}
