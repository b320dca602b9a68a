import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { createRef, type ReactElement, useState } from 'react';
import { TextInput } from 'react-native';
import { Text } from '../controls/Text';
import { NavigationService } from '../NavigationService';
import { session, setUserInfo, store } from '../store';
import { Detail, type DetailRef } from './Detail';
import { List, type ListRef } from './List';
import type { PageOf } from './usePages';

jest.mock('@react-navigation/native', () => {
  const navigation = { addListener: () => () => {} };
  return { ...jest.requireActual('@react-navigation/native'), useNavigation: () => navigation };
});

const show = (page: ReactElement) =>
  render(
    <NavigationContainer>
      <StoreProvider store={store}>{page}</StoreProvider>
    </NavigationContainer>,
  );

/** A back end that answers when the test says so, in any order. */
function slow<T>() {
  const asked: {
    with: unknown[];
    answer(value: T): Promise<void>;
    refuse(error: unknown): Promise<void>;
  }[] = [];
  const ask = (...question: unknown[]) =>
    new Promise<T>((resolve, reject) => {
      const settle = (how: () => void) => act(async () => how());
      asked.push({
        with: question,
        answer: value => settle(() => resolve(value)),
        refuse: error => settle(() => reject(error)),
      });
    });
  return { ask, asked };
}

function Quantity() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="数量" value={text} onChangeText={setText} />;
}

const rows = (...list: string[]) => ({ list, total: 25 });
const expired = { response: { status: 400 } };

beforeEach(() => {
  jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  setUserInfo({ sessionid: 'a session', ssoLoginToken: 'a token' });
});
afterEach(() => jest.restoreAllMocks());

describe('a list', () => {
  function list() {
    const { ask, asked } = slow<PageOf<string>>();
    const ref = createRef<ListRef<string>>();
    show(
      <List<string>
        ref={ref}
        getData={ask}
        renderItem={row => <Text>{row}</Text>}
        footer={() => <Text>新增</Text>}
      />,
    );
    const reload = (terms: object) => act(async () => void ref.current?.reload({ ...terms }));
    const layout = { width: 375, height: 600 };
    fireEvent(screen.getByTestId('rows'), 'layout', { nativeEvent: { layout } });
    const grow = (height: number) =>
      fireEvent(screen.getByTestId('rows'), 'contentSizeChange', 375, height);
    return { ref, reload, asked, grow, shown: () => ref.current?.getListData() };
  }

  test('shows the answer to the newest question, whichever comes last', async () => {
    const { reload, asked, shown } = list();
    await reload({ status: 'all' });
    await reload({ status: 'paid' });
    await asked[1]?.answer(rows('paid'));
    await asked[0]?.answer(rows('all'));
    expect(shown()).toEqual(['paid']);
    expect(asked[1]?.with).toEqual([1, 10, { status: 'paid' }]);
  });

  test('a record that cannot be drawn leaves the others standing, until it is whole again', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const ref = createRef<ListRef<{ id: number; lines?: string[] }>>();
    let lines: string[] | undefined;
    const getData = async () => ({
      list: [
        { id: 1, lines: ['洗衣机'] },
        { id: 2, lines },
      ],
      total: 2,
    });
    show(
      <List
        ref={ref}
        getData={getData}
        renderItem={row => <Text>{(row.lines as string[])[0]}</Text>}
      />,
    );
    await act(async () => ref.current?.reload());
    expect(screen.getByText('洗衣机')).toBeTruthy();
    expect(screen.getByText(/无法显示/)).toBeTruthy();
    lines = ['冰箱'];
    await act(async () => ref.current?.reload());
    expect(screen.getByText('冰箱')).toBeTruthy();
  });

  test('a retry asks exactly what failed, and keeps the rows before it; what stands below stays', async () => {
    const { ref, reload, asked, grow } = list();
    await reload({ status: 'all' });
    await asked[0]?.answer(rows('a', 'b'));
    grow(100);
    await asked[1]?.refuse(new Error('网络异常'));
    expect(screen.getByText('新增')).toBeTruthy();
    fireEvent.press(screen.getByText('网络异常'));
    expect(asked[2]?.with).toEqual([2, 10, { status: 'all' }]);
    await asked[2]?.answer(rows('c'));
    expect(ref.current?.getListData()).toEqual(['a', 'b', 'c']);
  });

  test('asks for more until half a window is left below what is seen', async () => {
    const { reload, asked, grow } = list();
    await reload({});
    await asked[0]?.answer(rows('a'));
    grow(500);
    await asked[1]?.answer(rows('b'));
    grow(1000);
    expect(asked).toHaveLength(2);
    const nativeEvent = {
      contentOffset: { y: 200 },
      contentSize: { height: 1000 },
      layoutMeasurement: { height: 600 },
    };
    fireEvent.scroll(screen.getByTestId('rows'), { nativeEvent });
    expect(asked).toHaveLength(3);
  });

  test('asks for more though other rows are as high as those before them', async () => {
    const { reload, asked, grow } = list();
    await reload({ status: 'all' });
    await asked[0]?.answer(rows('a'));
    grow(100);
    await reload({ status: 'paid' });
    await asked[2]?.answer(rows('b'));
    await waitFor(() => expect(asked[3]?.with).toEqual([2, 10, { status: 'paid' }]));
  });

  test('asked again, it shows as many rows as before, all at once', async () => {
    const { ref, reload, asked, grow, shown } = list();
    await reload({ status: 'all' });
    await asked[0]?.answer({ list: ['a'], totalPage: 3 });
    grow(100);
    await asked[1]?.answer({ list: ['b'], totalPage: 3 });
    await act(async () => void ref.current?.renew());
    await asked[2]?.answer({ list: ['A'], totalPage: 3 });
    expect(shown()).toEqual(['a', 'b']);
    await asked[3]?.answer({ list: ['B'], totalPage: 3 });
    expect(shown()).toEqual(['A', 'B']);
    expect(asked.map(({ with: [page] }) => page)).toEqual([1, 2, 1, 2]);
    expect(asked[3]?.with[2]).toEqual({ status: 'all' });
  });

  test('passes over pages that the phone has emptied, and ends where no more follow', async () => {
    const { reload, asked, grow, shown } = list();
    await reload({});
    await asked[0]?.answer({ list: [], more: true });
    await asked[1]?.answer({ list: ['a'], more: true });
    grow(100);
    await asked[2]?.answer({ list: ['b'], more: false });
    grow(200);
    expect(shown()).toEqual(['a', 'b']);
    expect(asked.map(question => question.with[0])).toEqual([1, 2, 3]);
  });

  test.each([
    ['by their ids', [{ id: 1, stock: 5 }, { id: 2 }], [{ id: 2 }, { id: 1, stock: 4 }]],
    ['by what they hold', [{ name: 'a' }, { name: 'b' }], [{ name: 'b' }, { name: 'a' }]],
  ])('what is typed stays with its record: told apart %s', async (_, before, after) => {
    const { ask, asked } = slow<PageOf<object>>();
    const ref = createRef<ListRef<object>>();
    show(<List ref={ref} getData={ask} renderItem={() => <Quantity />} />);
    await act(async () => void ref.current?.reload());
    await asked[0]?.answer({ list: before, totalPage: 1 });
    fireEvent.changeText(screen.getAllByLabelText('数量')[0] as never, '7');
    await act(async () => void ref.current?.reload());
    await asked[1]?.answer({ list: after, totalPage: 1 });
    expect(screen.getAllByLabelText('数量').map(({ props }) => props.value)).toEqual(['', '7']);
  });

  test.each([
    [{ list: ['a'] }, 'getData方法没有返回total字段'],
    [{ total: 0 }, 'getData方法没有返回list字段'],
  ])('an answer of %j is told as a fault of the screen', async (answer, message) => {
    const { reload, asked } = list();
    await reload({});
    await asked[0]?.answer(answer as PageOf<string>);
    expect(screen.getByText(message)).toBeTruthy();
  });
});

describe('a detail page', () => {
  function detail() {
    const { ask, asked } = slow<string>();
    const ref = createRef<DetailRef<string>>();
    show(<Detail<string> ref={ref} getData={ask} render={record => <Text>{record}</Text>} />);
    return { ref, asked };
  }

  test('drops the answer to an older question, also a late failure', async () => {
    const { ref, asked } = detail();
    await act(async () => void ref.current?.reload());
    await asked[1]?.answer('new');
    await asked[0]?.refuse(new Error('late'));
    expect(screen.getByText('new')).toBeTruthy();
  });

  test('a refused login leads to the sign-in page, and a new session loads the page', async () => {
    const { asked } = detail();
    await asked[0]?.refuse(expired);
    expect(NavigationService.navigate).toHaveBeenCalledWith('Login');
    expect(session().ssoLoginToken).toBe('');
    expect(screen.getByText('请登录')).toBeTruthy();
    await act(async () => setUserInfo({ sessionid: 'another' }));
    await asked[1]?.answer('the order');
    expect(screen.getByText('the order')).toBeTruthy();
  });
});
