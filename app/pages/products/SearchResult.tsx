import { View } from 'react-native';
import { Catalogue } from '../../business/catalogue/Catalogue';
import { SearchBar } from '../../business/catalogue/SearchBar';
import {
  Button,
  IconSvg,
  NavigationService,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';

const Header = ({ keyword }: { keyword?: string }) => (
  <View style={[s.udr, s.uac, s.h(44), s.pr(12)]}>
    <Button
      accessibilityLabel="返回"
      onPress={NavigationService.goBack}
      style={[s.w(44), s.h(44), s.uac, s.ujc]}
    >
      <IconSvg type="new_go_back_no_background_icon_white" width={20} height={20} />
    </Button>
    <SearchBar keyword={keyword} />
  </View>
);

/** The catalogue, narrowed to a keyword. */
export default function SearchResult() {
  const { keyword } = useParams<{ keyword: string }>();
  return <Catalogue key={keyword} keyword={keyword} header={<Header keyword={keyword} />} />;
}
