/*
 * Opens the app's dialogs in two ways. Most are functions that return a promise, and their answer
 * is shown in a toast once the user has finished; the older masks are always rendered and become
 * visible through a prop. Below them are a text that opens when it is too long and a piece of
 * rendered HTML. The data is chosen to reach special cases, such as options that are disabled or
 * refused and a request that fails before it succeeds.
 */
import { useState } from 'react';
import {
  alert,
  askForm,
  Button,
  choose,
  chooseSeveral,
  confirm,
  type Field,
  MaskMultiSelect,
  MultiSelectText,
  notice,
  palette,
  prompt,
  RenderHtml,
  ShownError,
  AtomicStyles as s,
  showImages,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import { sleep } from '../../../core/CommonUtils';
import { ConfirmModel, GotItMask, MaskSelect, MessageMask } from '../../../library';
import { Section } from './Section';

/**
 * The remainders are 0, 1, 2, 0, so the first and last city can be chosen, and the two between
 * them are disabled by a truthy number.
 */
const cities = ['北京', '南京', '上海', '广州'].map((name, code) => ({
  name,
  code,
  disabled: code % 3,
}));
const jobs = [{ name: '全部' }, { name: '导购' }, { name: '店长', isNotCanSelect: 1 }];
/**
 * Ten characters repeated 16 times give 160, enough to test the limit of four lines.
 */
const longText = '华东大区上海分公司，'.repeat(16);
/**
 * The SVG uses single quotes so that the address fits into the double-quoted `src` given to
 * `RenderHtml`. Pass a colour by name: the `#` of a hex colour would start a fragment and cut the
 * address short.
 */
const picture = (colour: string) =>
  `data:image/svg+xml;utf8,<svg xmlns='http://www.w3.org/2000/svg' width='40' height='30'><rect width='40' height='30' fill='${colour}'/></svg>`;

const warehouses = [
  { key: 1, name: '崂山仓', code: 'LS01' },
  { key: 2, name: '胶州仓', code: 'JZ02' },
];
const fields: Field<{ name: string; phone: string }>[] = [
  { label: '提货人', key: 'name', kind: 'text', required: '请输入提货人' },
  { label: '手机号', key: 'phone', kind: 'phone' },
];

/** Fails the first time, like a bad connection. */
function failFirst() {
  // The flag belongs to one call of `failFirst`. The dialogs call it while opening, so each
  // opening fails once again, and a second attempt in the same dialog succeeds.
  let hasFailed = false;
  return async () => {
    await sleep(600);
    if (!hasFailed) {
      hasFailed = true;
      throw new ShownError('网络繁忙，请重试');
    }
  };
}

/**
 * Each value is a function, so a dialog and its options are created only on a press. The keys
 * become the button labels and must differ.
 */
const dialogs: Record<string, () => Promise<unknown>> = {
  confirm: () => confirm('确定取消订单？'),
  notice: () => notice({ title: '提示', content: '已提交，请等待审核' }),
  alert: () => alert('新版本', '请更新', [{ text: '以后' }, { text: '更新' }]),
  choose: () => choose('请选择', ['拍照', '从相册选择']),
  'choose, refused and searched': () =>
    choose('仓库', warehouses, {
      // The text that is searched joins both fields, as in "崂山仓LS01", so a warehouse can be found
      // by name or by code.
      search: ({ name, code }) => name + code,
      // A returned text is the reason for refusing the row; undefined accepts it.
      refuse: ({ name }) => (name === '崂山仓' ? '该仓库已停用' : undefined),
    }),
  chooseSeveral: () => chooseSeveral('采购类型', ['应急采购', '常规采购', '活动采购']),
  // `check` works the other way round from a yes or no: an empty text means the input is fine, and
  // any other text is the complaint to show.
  prompt: () => prompt('驳回原因', { check: text => (text ? '' : '请输入驳回原因') }),
  'prompt, accepted the second time': () => prompt('验证码', { accept: failFirst() }),
  askForm: () =>
    askForm('提货信息', { fields, initial: { name: '', phone: '' }, send: failFirst() }),
  showImages: () => showImages([picture('teal'), picture('orange')]),
};

const OpenButton = ({ label, run }: { label: string; run: () => unknown }) => (
  <Button style={[s.minh(40), s.ujc]} onPress={run}>
    <Text style={s.color(palette.accent)}>{label}</Text>
  </Button>
);

/**
 * One name says which mask is open, so two can never be open together, and an empty name closes
 * them all. The names in the button list must match the comparisons below exactly, or a button
 * would open nothing.
 */
function Masks() {
  const [openMask, setOpenMask] = useState('');
  // Starts as an empty object, which means that no city is selected yet. `setCity` alone does not
  // hide the mask; only `close` does.
  const [city, setCity] = useState({});
  const close = () => setOpenMask('');
  return (
    <>
      {['MaskSelect', 'MaskMultiSelect', 'MessageMask', 'ConfirmModel', 'GotItMask'].map(name => (
        <OpenButton key={name} label={name} run={() => setOpenMask(name)} />
      ))}
      <MaskSelect
        visible={openMask === 'MaskSelect'}
        title="城市"
        list={cities}
        name="name"
        code="code"
        isSearch
        selectedObj={city}
        callback={setCity}
        onClose={close}
      />
      <MaskMultiSelect
        visible={openMask === 'MaskMultiSelect'}
        title="岗位"
        list={jobs}
        closeCallBack={close}
      />
      <MessageMask
        visible={openMask === 'MessageMask'}
        title="提示"
        content="确定删除吗？"
        onCancel={close}
        onConfirm={close}
      />
      <ConfirmModel
        show={openMask === 'ConfirmModel'}
        text="确认删除销售机会?"
        onCancel={close}
        onConfirm={close}
      />
      <GotItMask visible={openMask === 'GotItMask'} message="请选择是。" closeMask={close} />
    </>
  );
}

/**
 * The answer is turned into JSON so that an empty text, null and an object look different in the
 * toast.
 */
export const Popups = () => (
  <>
    <Section title="Functions that return an answer">
      {Object.entries(dialogs).map(([name, open]) => (
        <OpenButton
          key={name}
          label={name}
          run={async () => Toast.info(JSON.stringify(await open()))}
        />
      ))}
    </Section>
    <Section title="Shown by a prop">
      <Masks />
    </Section>
    <Section title="MultiSelectText: long, empty, disabled">
      <MultiSelectText title="管理仓库" required content={longText} numLines={4} showBorder />
      <MultiSelectText title="通知" numLines={4} />
      <MultiSelectText title="待办" numLines={4} disabled />
    </Section>
    <Section title="RenderHtml">
      <RenderHtml html={`<p>满<b>减</b></p><img src="${picture('teal')}">`} />
    </Section>
  </>
);
