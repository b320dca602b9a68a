/*
 * Shows region pickers, text entries and suggestion fields, each working against its own local
 * state. A small component around each control holds the value and passes it back in with a
 * setter, so nothing entered outlives the sheet. Newer pickers are called and awaited, while the
 * older one and the suggestion panels are opened by a flag and answer through a callback. Sending
 * a code is imitated with a timer and needs no server.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  AddressDetailDialog,
  Button,
  CodeField,
  CountedInput,
  Entry,
  FollowType,
  PasswordEntry,
  palette,
  pickRegion,
  type Regions,
  regionNames,
  registrationRegions,
  SearchHouseType,
  SearchProduct,
  ShownError,
  AtomicStyles as s,
  Text,
  TextInput,
  Toast,
} from '../../../ComponentLibrary';
import { FourthLevelAddressSelection, HotSearch, SelectBank } from '../../../library';
import { Section } from './Section';

/**
 * Takes 800 ms so that the busy state of a control that sends lasts long enough to see.
 */
const wait = () => new Promise(done => setTimeout(done, 800));

const OpenButton = ({ label, run }: { label: string; run: () => unknown }) => (
  <Button style={[s.minh(40), s.ujc]} onPress={run}>
    <Text style={s.color(palette.accent)}>{label}</Text>
  </Button>
);

/**
 * Opens the same picker with different options, next to the older component that is shown by a
 * flag. All the calls of `pickRegion` write to one region, so the text above the buttons shows the
 * latest answer.
 */
function PickedRegion() {
  const [region, setRegion] = useState<Regions>();
  const [isOpen, setIsOpen] = useState(false);
  // `options` is spread after `value`, so a caller that passes `value: {}` starts empty although a
  // region is already held. An answer of null or undefined keeps the old region.
  const ask = async (options?: Parameters<typeof pickRegion>[0]) =>
    setRegion((await pickRegion({ value: region, ...options })) ?? region);
  return (
    <>
      <Text>{region ? regionNames(region, ' ') : '请选择'}</Text>
      <OpenButton label="四级地区" run={() => ask({ incompleteMessage: '请选择完整地址' })} />
      <OpenButton
        label="补全收货地址"
        run={() =>
          ask({
            title: '请选择收货地址',
            note: '收货地址省市区数据存在缺失，请补全后再点击“提交订单”',
            confirm: '请选择完整的四级地址',
            value: {},
          })
        }
      />
      <OpenButton
        label="注册用"
        run={() => ask({ value: {}, load: registrationRegions, levels: 3 })}
      />
      <OpenButton label="旧接口" run={() => setIsOpen(true)} />
      <FourthLevelAddressSelection
        visible={isOpen}
        addressLength={2}
        callBack={({ province, city }) => {
          // The flag is owned here, so the dialog stays open unless this callback lowers it. Only
          // province and city are read; 山东省 and 青岛市 give "山东省-青岛市".
          setIsOpen(false);
          Toast.info([province.name, city.name].join('-'));
        }}
      />
    </>
  );
}

/**
 * Both fields share one text, so typing in either changes the other and the plain field reveals
 * what the password field holds.
 */
function Entries() {
  const [text, setText] = useState('周海');
  return (
    <>
      <Entry value={text} onChange={setText} placeholder="账号" />
      <PasswordEntry value={text} onChange={setText} placeholder="密码" />
    </>
  );
}

/**
 * The refusal is thrown after the wait, so `CodeField` meets it as a rejected promise in the
 * middle of sending, as it would with a real request.
 */
function Code({ failing }: { failing?: boolean }) {
  const [code, setCode] = useState('');
  const send = async () => {
    await wait();
    if (failing) throw new ShownError('短信发送过于频繁');
  };
  return <CodeField value={code} onChange={setCode} send={send} />;
}

/**
 * The keys are also the kinds of suggestion field. `Inputs` makes one field for each key, but a
 * new key also needs its own panel in `SuggestionField`, or it gets a bare input.
 */
const placeholders = {
  place: '详细地址',
  supplier: '供应商',
  bank: '开户行',
  product: '意向产品',
  home: '户型',
  way: '跟进方式',
};

/**
 * Combines a text input with the one panel that fits `kind`. The panels for home and way get no
 * search text: typing opens them but does not narrow what they offer.
 */
function SuggestionField({ kind }: { kind: keyof typeof placeholders }) {
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  // A call with `picked` false changes nothing, so the typed text and the open panel stay. Panels
  // whose callback has no such flag pass true themselves.
  const pick = (name: string, picked: boolean) => {
    if (!picked) return;
    setText(name);
    setIsOpen(false);
  };
  // The offset of 44 equals the height of the input, which puts the panel right below it. While it
  // is open the container grows to at least 300 to make room.
  const panel = { isShow: isOpen, style: s.top(44) };
  return (
    <View style={[s.minh(44), isOpen && s.minh(300)]}>
      <TextInput
        value={text}
        placeholder={placeholders[kind]}
        onChangeText={newText => {
          setText(newText);
          // A place needs more than three characters and other kinds need one: "市北区" keeps the
          // address panel closed and a fourth character opens it. Clearing the text closes any
          // panel.
          setIsOpen(newText.length > (kind === 'place' ? 3 : 0));
        }}
        style={[s.h(44), s.fSize(14)]}
      />
      {kind === 'place' && (
        <AddressDetailDialog {...panel} params={{ searchstr: text }} onChange={pick} />
      )}
      {kind === 'supplier' && (
        <HotSearch
          {...panel}
          requestType={2}
          params={{ searchKeyWord: text }}
          searchstr={text}
          onChange={(result, picked) => result && pick(result.name, picked)}
        />
      )}
      {kind === 'bank' && (
        <SelectBank {...panel} params={{ id: text }} onChange={({ name }) => pick(name, true)} />
      )}
      {kind === 'product' && (
        <SearchProduct {...panel} params={{ searchstr: text }} onChange={pick} />
      )}
      {kind === 'home' && <SearchHouseType {...panel} onChange={({ name }) => pick(name, true)} />}
      {kind === 'way' && <FollowType {...panel} onChange={({ name }) => pick(name, true)} />}
    </View>
  );
}

function Message() {
  const [text, setText] = useState('');
  return <CountedInput value={text} onChange={setText} max={20} placeholder="请填写您的留言~" />;
}

/**
 * The second `CountedInput` holds 19 characters with a `max` of 19, so it shows the full state at
 * once. Its `onChange` does nothing, which keeps it that way.
 */
export const Inputs = () => (
  <>
    <Section title="Region">
      <PickedRegion />
    </Section>
    <Section title="Entry and PasswordEntry">
      <Entries />
    </Section>
    <Section title="CodeField: sent, refused, disabled">
      <Code />
      <Code failing />
      <CodeField value="" onChange={() => {}} send={wait} disabled />
    </Section>
    <Section title="CountedInput">
      <Message />
      <CountedInput
        value="已经写满了二十个字的留言内容不能再多啦"
        onChange={() => {}}
        max={19}
        style={s.mt(8)}
      />
    </Section>
    <Section title="Suggestions: matching records, or common values">
      {(Object.keys(placeholders) as (keyof typeof placeholders)[]).map(kind => (
        <SuggestionField key={kind} kind={kind} />
      ))}
    </Section>
  </>
);
