import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { BackHandler } from 'react-native';
import { pressAt, press as tap } from '../../../test/gestures';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { Provider } from '../kit';
import { choose, chooseSeveral, confirm, notice, prompt } from './dialogs';
import { MaskMultiSelect } from './MaskMultiSelect';
import { MultiSelectText } from './MultiSelectText';

const draw = (popup?: ReactElement) => render(<Provider>{popup}</Provider>);
const press = (text: string) => fireEvent.press(screen.getByText(text));
const shown = (texts: string[]) => texts.filter(text => screen.queryByText(text));

/** Calls the newest listener, as phones do. */
function backKey() {
  const added = jest.mocked(BackHandler.addEventListener).mock.calls;
  act(() => void added.at(-1)?.[1]({ type: 'back', timeStamp: 0 }));
}

beforeEach(() => jest.spyOn(BackHandler, 'addEventListener'));
afterEach(() => jest.restoreAllMocks());

test("MaskMultiSelect: returns its ticks, and explains which items can't be ticked", () => {
  const closed = jest.fn();
  const list = [{ name: '导购' }, { name: '店长', isNotCanSelect: 1 }];
  draw(<MaskMultiSelect visible title="岗位" list={list} closeCallBack={closed} />);
  press('店长');
  expect(screen.getByText('店长岗位需要先创建档案，然后再绑定账号，请到PC端操作')).toBeTruthy();
  press('知道了');
  press('导购');
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(closed).toHaveBeenCalledWith([{ name: '导购', isCheck: true }, list[1]]);
});

test('MultiSelectText: collapses a long value', () => {
  const row = (props: object) => <MultiSelectText title="仓库" numLines={4} {...props} />;
  draw(row({ content: '很长' }));
  const value = () => screen.getByText('很长');
  fireEvent(value(), 'layout', { nativeEvent: { layout: { height: 120 } } });
  expect(value().props.numberOfLines).toBe(4);
  fireEvent(value(), 'layout', { nativeEvent: { layout: { height: 80 } } });
  fireEvent.press(screen.getByLabelText('展开'));
  expect(value().props.numberOfLines).toBe(0);
  expect(screen.getByLabelText('收起')).toBeTruthy();

  draw(row({ disabled: true }));
  expect(shown(['暂无数据', '清空'])).toEqual(['暂无数据']);
});

describe('dialogs', () => {
  test.each([
    ['confirm', () => confirm('删除？'), () => press('确定'), true],
    ['confirm', () => confirm('删除？'), () => press('取消'), false],
    ['confirm', () => confirm('删除？'), backKey, false],
    ['choose', () => choose('来自', ['拍照', '相册']), () => press('相册'), '相册'],
    ['choose', () => choose('来自', ['拍照', '相册']), backKey, undefined],
  ])('%s: returns the answer (%#)', async (_, ask, answer, expected) => {
    draw();
    let answered: Promise<unknown> | undefined;
    act(() => {
      answered = ask();
    });
    answer();
    expect(await answered).toBe(expected);
    expect(screen.queryByRole('button')).not.toBeOnTheScreen();
  });

  test.each<[string, () => Promise<unknown>, string]>([
    ['notice', () => notice('库存不足'), '知道了'],
    ['confirm', () => confirm('删除？'), '确定'],
    ['prompt', () => prompt('原因', { placeholder: '必填' }), '确定'],
    ['choose', () => choose('仓库', ['甲']), '甲'],
  ])("%s: isn't answered by a second tap on what has opened it", async (_, ask, answer) => {
    const answered = jest.fn();
    draw(
      <Button onPress={() => void ask().then(answered)}>
        <Text>打开</Text>
      </Button>,
    );
    await pressAt(10, '打开');
    await pressAt(10, answer);
    expect(answered).not.toHaveBeenCalled();
    await pressAt(200, answer);
    expect(answered).toHaveBeenCalled();
  });

  test('chooseSeveral: keeps the order of the options', async () => {
    draw();
    const options = ['a', 'b', 'c'].map((name, key) => ({ name, key }));
    let picked: Promise<unknown> | undefined;
    act(() => {
      picked = chooseSeveral('类型', options, { selected: options.slice(1, 2) });
    });
    press('c');
    press('a');
    press('b');
    press('确定(2)');
    expect(await picked).toEqual([options[0], options[2]]);
  });

  test('chooseSeveral: stays open without a required answer', () => {
    draw();
    act(() => void chooseSeveral('类型', ['a'], { required: '请选择类型' }));
    press('确定');
    expect(screen.getByText('请选择类型')).toBeTruthy();
    press('a');
    expect(screen.getByText('确定(1)')).toBeTruthy();
  });

  test('prompt: stays open until its text is accepted', async () => {
    draw();
    const accept = jest.fn().mockRejectedValueOnce(new Error('驳回失败')).mockResolvedValue('ok');
    let text: Promise<unknown> | undefined;
    act(() => {
      text = prompt('原因', {
        placeholder: '必填',
        check: typed => (typed ? '' : '请输入原因'),
        accept,
      });
    });
    await tap('确定');
    expect(screen.getByRole('alert')).toHaveTextContent('请输入原因');
    expect(accept).not.toHaveBeenCalled();
    const field = screen.getByPlaceholderText('必填');
    fireEvent.changeText(field, '破损');
    await tap('确定');
    expect(screen.getByText('驳回失败')).toBeTruthy();
    fireEvent(field, 'submitEditing');
    expect(await text).toBe('破损');
    expect(accept.mock.calls).toEqual([['破损'], ['破损']]);
  });

  test("choose: stays open after an option that can't be chosen", async () => {
    draw();
    let picked: Promise<unknown> | undefined;
    act(() => {
      picked = choose('仓库', ['甲', '乙'], {
        refuse: name => (name === '甲' ? '该仓库已停用' : undefined),
      });
    });
    await tap('甲');
    expect(screen.getByText('该仓库已停用')).toBeTruthy();
    await tap('乙');
    expect(await picked).toBe('乙');
  });

  test('confirm: waits until the app is rendered', async () => {
    const agreed = confirm('更新？');
    draw();
    press('确定');
    expect(await agreed).toBe(true);
  });
});
