import { useEffect, useState } from 'react';
import { FlatList, ScrollView, View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { setProductPreview } from '../../business/goods/productPreview';
import {
  Button,
  FocusAwareStatusBar,
  IconSvg,
  NavigationService,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  TextInput,
  useInFront,
} from '../../ComponentLibrary';
import { useSuggestions } from '../../components/suggest/useSuggestions';
import { useLatest } from '../../core/frames/useLatest';
import { whileBusy } from '../../core/kit/whileBusy';
import { useStoreState } from '../../core/store';
import { addToHistory, clearHistory, readHistory } from './search/history';
import { splitAtMatch } from './search/splitAtMatch';

interface Suggestion {
  zzprdmodel: string;
}

const noSuggestions: Suggestion[] = [];
const loadSuggestions = (key: string): Promise<Suggestion[]> =>
  ask(api.rest_productKeywordsNewnd_POST, { key });

interface SearchBoxProps {
  text: string;
  onChange: (text: string) => void;
  onSearch: () => void;
}

const SearchBox = ({ text, onChange, onSearch }: SearchBoxProps) => (
  <View style={[s.h(44), s.udr, s.uac, s.pr(12)]}>
    <Button
      accessibilityLabel="返回"
      onPress={NavigationService.goBack}
      style={[s.w(44), s.h(44), s.uac, s.ujc]}
    >
      <IconSvg type="iconicBack" width={18} height={18} />
    </Button>
    <View
      style={[
        s.uf1,
        s.h(36),
        s.pl(12),
        s.pr(3),
        s.udr,
        s.uac,
        s.radiusA(18),
        s.ba(1),
        s.bdColor(palette.accent),
      ]}
    >
      <IconSvg type="iconsousuo2" width={16} height={16} />
      <TextInput
        autoFocus
        accessibilityLabel="产品型号"
        value={text}
        onChangeText={onChange}
        onSubmitEditing={onSearch}
        maxLength={20}
        returnKeyType="search"
        placeholder="请输入产品型号"
        placeholderTextColor={palette.faint}
        style={[s.uf1, s.minw(0), s.h100, s.mlr(6), s.pa(0), s.fSize(14)]}
      />
      <Button
        onPress={onSearch}
        style={[s.h(28), s.plr(14), s.radiusA(14), s.ujc, s.bgColor(palette.accent)]}
      >
        <Text style={[s.fSize(13), s.color('#fff')]}>搜索</Text>
      </Button>
    </View>
  </View>
);

interface HistoryProps {
  history: string[];
  onPick: (text: string) => void;
  onClear: () => void;
}

const History = ({ history, onPick, onClear }: HistoryProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={[s.uf1, s.plr(16)]}>
    <View style={[s.udr, s.uac, s.ujb, s.h(48)]}>
      <Text role="heading" style={[s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
        历史搜索
      </Text>
      {history.length > 0 && (
        <Button
          accessibilityLabel="清除历史搜索"
          onPress={onClear}
          style={[s.w(44), s.h(44), s.mr(-12), s.uac, s.ujc]}
        >
          <IconSvg type="orderDel" width={16} height={18} />
        </Button>
      )}
    </View>
    <View style={[s.udr, s.uWrap, { gap: 10 }]}>
      {history.map(text => (
        <Button
          key={text}
          onPress={() => onPick(text)}
          style={[s.h(36), s.plr(14), s.radiusA(18), s.ujc, s.bgColor(palette.page)]}
        >
          <Text style={[s.fSize(13), s.color(palette.body)]}>{text}</Text>
        </Button>
      ))}
    </View>
  </ScrollView>
);

interface SuggestionsProps {
  models: string[];
  typed: string;
  onPick: (model: string) => void;
}

const Suggestions = ({ models, typed, onPick }: SuggestionsProps) => (
  <FlatList
    keyboardShouldPersistTaps="handled"
    data={models.filter(model => splitAtMatch(model, typed))}
    // Several suppliers may have the same model.
    keyExtractor={(_, index) => `${index}`}
    ItemSeparatorComponent={() => <View style={[s.h_(1), s.ml(16), s.bgColor(palette.chip)]} />}
    renderItem={({ item: model }) => {
      const [before, match, after] = splitAtMatch(model, typed) ?? [];
      return (
        <Button onPress={() => onPick(model)} style={[s.h(46), s.plr(16), s.ujc]}>
          <Text style={[s.fSize(14), s.color(palette.ink)]}>
            {before}
            <Text style={[s.fWeight('500'), s.color(palette.accent)]}>{match}</Text>
            {after}
          </Text>
        </Button>
      );
    }}
  />
);

/** Search for products by model, with suggestions and earlier searches. */
export default function Search() {
  const iosheight = useStoreState(state => state.userModel.iosheight);
  const inFront = useLatest(useInFront());
  const [text, setText] = useState('');
  const [history, setHistory] = useState<string[]>([]);
  const suggestions = useSuggestions({ text, min: 3, load: loadSuggestions }, noSuggestions);

  useEffect(() => {
    readHistory().then(setHistory);
  }, []);

  async function search(keyword: string) {
    if (!keyword) return;
    setHistory(await addToHistory(keyword));
    NavigationService.navigate('SearchResult', { keyword });
  }

  /** Opens the product itself, unless the user has left the page meanwhile. */
  async function openModel(model: string) {
    setText('');
    setHistory(await addToHistory(model));
    const [product] = await whileBusy(
      ask(api.product_searchnd_POST, { _loading: true, keyword: model }),
    );
    if (!product) throw new ShownError('暂无商品', 'info');
    const { id, orgId, orgCode, agentKdvCode } = product;
    setProductPreview(product);
    if (inFront.current)
      NavigationService.navigate('GoodsDetail', { productId: id, orgId, orgCode, agentKdvCode });
  }

  return (
    <View style={[s.uf1, s.pt_(iosheight), s.bgColor('#fff')]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <SearchBox text={text} onChange={setText} onSearch={() => search(text)} />
      {text ? (
        <Suggestions
          models={suggestions.answer.map(({ zzprdmodel }) => zzprdmodel)}
          typed={text}
          onPick={openModel}
        />
      ) : (
        <History
          history={history}
          onPick={pickedText => {
            setText('');
            return search(pickedText);
          }}
          onClear={async () => setHistory(await clearHistory())}
        />
      )}
    </View>
  );
}
