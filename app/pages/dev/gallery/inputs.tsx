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

const wait = () => new Promise(done => setTimeout(done, 800));

const Open = ({ label, run }: { label: string; run: () => unknown }) => (
  <Button style={[s.minh(40), s.ujc]} onPress={run}>
    <Text style={s.color(palette.accent)}>{label}</Text>
  </Button>
);

function PickedRegion() {
  const [region, setRegion] = useState<Regions>();
  const [shown, setShown] = useState(false);
  const ask = async (question?: Parameters<typeof pickRegion>[0]) =>
    setRegion((await pickRegion({ value: region, ...question })) ?? region);
  return (
    <>
      <Text>{region ? regionNames(region, ' ') : '请选择'}</Text>
      <Open label="四级地区" run={() => ask({ unfinished: '请选择完整地址' })} />
      <Open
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
      <Open label="注册用" run={() => ask({ value: {}, load: registrationRegions, levels: 3 })} />
      <Open label="旧接口" run={() => setShown(true)} />
      <FourthLevelAddressSelection
        visible={shown}
        addressLength={2}
        callBack={({ province, city }) => {
          setShown(false);
          Toast.info([province.name, city.name].join('-'));
        }}
      />
    </>
  );
}

function Lines() {
  const [text, setText] = useState('周海');
  return (
    <>
      <Entry value={text} onChange={setText} placeholder="账号" />
      <PasswordEntry value={text} onChange={setText} placeholder="密码" />
    </>
  );
}

function Code({ failing }: { failing?: boolean }) {
  const [code, setCode] = useState('');
  const send = async () => {
    await wait();
    if (failing) throw new ShownError('短信发送过于频繁');
  };
  return <CodeField value={code} onChange={setCode} send={send} />;
}

const sought = {
  place: '详细地址',
  supplier: '供应商',
  bank: '开户行',
  product: '意向产品',
  home: '户型',
  way: '跟进方式',
};

function Found({ kind }: { kind: keyof typeof sought }) {
  const [text, setText] = useState('');
  const [open, setOpen] = useState(false);
  const pick = (name: string, picked: boolean) => {
    if (!picked) return;
    setText(name);
    setOpen(false);
  };
  const panel = { isShow: open, style: s.top(44) };
  return (
    <View style={[s.minh(44), open && s.minh(300)]}>
      <TextInput
        value={text}
        placeholder={sought[kind]}
        onChangeText={typed => {
          setText(typed);
          setOpen(typed.length > (kind === 'place' ? 3 : 0));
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
          onChange={(found, picked) => found && pick(found.name, picked)}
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

export const Inputs = () => (
  <>
    <Section title="Region">
      <PickedRegion />
    </Section>
    <Section title="Entry and PasswordEntry">
      <Lines />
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
    <Section title="Suggestions: whatever fits, or all that is usual">
      {(Object.keys(sought) as (keyof typeof sought)[]).map(kind => (
        <Found key={kind} kind={kind} />
      ))}
    </Section>
  </>
);
