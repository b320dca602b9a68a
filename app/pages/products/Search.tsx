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
import { forgetHistory, readHistory, remember } from './search/history';
import { marked } from './search/marked';

interface Suggested {
  zzprdmodel: string;
}

const none: Suggested[] = [];
const suggest = (key: string): Promise<Suggested[]> =>
  ask(api.rest_productKeywordsNewnd_POST, { key });

interface BoxProps {
  text: string;
  onChange: (text: string) => void;
  onSearch: () => void;
}

const Box = ({ text, onChange, onSearch }: BoxProps) => (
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
  onForget: () => void;
}

const History = ({ history, onPick, onForget }: HistoryProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={[s.uf1, s.plr(16)]}>
    <View style={[s.udr, s.uac, s.ujb, s.h(48)]}>
      <Text role="heading" style={[s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
        历史搜索
      </Text>
      {history.length > 0 && (
        <Button
          accessibilityLabel="清除历史搜索"
          onPress={onForget}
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

interface FoundProps {
  models: string[];
  typed: string;
  onPick: (model: string) => void;
}

const Found = ({ models, typed, onPick }: FoundProps) => (
  <FlatList
    keyboardShouldPersistTaps="handled"
    data={models.filter(model => marked(model, typed))}
    // Several suppliers may have the same model.
    keyExtractor={(_, place) => `${place}`}
    ItemSeparatorComponent={() => <View style={[s.h_(1), s.ml(16), s.bgColor(palette.chip)]} />}
    renderItem={({ item: model }) => {
      const [before, match, after] = marked(model, typed) ?? [];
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

/** Finds products by their models. */
export default function Search() {
  const iosheight = useStoreState(state => state.userModel.iosheight);
  const inFront = useLatest(useInFront());
  const [text, setText] = useState('');
  const [history, setHistory] = useState<string[]>([]);
  const suggestions = useSuggestions({ text, min: 3, load: suggest }, none);

  useEffect(() => {
    readHistory().then(setHistory);
  }, []);

  async function search(wanted: string) {
    if (!wanted) return;
    setHistory(await remember(wanted));
    NavigationService.navigate('SearchResult', { keyword: wanted });
  }

  /** Leads to the product itself, unless the user has gone elsewhere meanwhile. */
  async function openModel(model: string) {
    setText('');
    setHistory(await remember(model));
    const [found] = await whileBusy(
      ask(api.product_searchnd_POST, { _loading: true, keyword: model }),
    );
    if (!found) throw new ShownError('暂无商品', 'info');
    const { id, orgId, orgCode, agentKdvCode } = found;
    setProductPreview(found);
    if (inFront.current)
      NavigationService.navigate('GoodsDetail', { productId: id, orgId, orgCode, agentKdvCode });
  }

  return (
    <View style={[s.uf1, s.pt_(iosheight), s.bgColor('#fff')]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <Box text={text} onChange={setText} onSearch={() => search(text)} />
      {text ? (
        <Found
          models={suggestions.answer.map(({ zzprdmodel }) => zzprdmodel)}
          typed={text}
          onPick={openModel}
        />
      ) : (
        <History
          history={history}
          onPick={picked => {
            setText('');
            return search(picked);
          }}
          onForget={async () => setHistory(await forgetHistory())}
        />
      )}
    </View>
  );
}
