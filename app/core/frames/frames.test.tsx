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

/** A back end whose requests the test answers, in any order. */
function slowBackEnd<T>() {
  const requests: {
    with: unknown[];
    answer(value: T): Promise<void>;
    refuse(error: unknown): Promise<void>;
  }[] = [];
  const ask = (...question: unknown[]) =>
    new Promise<T>((resolve, reject) => {
      const settle = (settleNow: () => void) => act(async () => settleNow());
      requests.push({
        with: question,
        answer: value => settle(() => resolve(value)),
        refuse: error => settle(() => reject(error)),
      });
    });
  return { ask, requests };
}

function Quantity() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="数量" value={text} onChangeText={setText} />;
}

const rows = (...list: string[]) => ({ list, total: 25 });
const refusedLogin = { response: { status: 400 } };

beforeEach(() => {
  jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  setUserInfo({ sessionid: 'a session', ssoLoginToken: 'a token' });
});
afterEach(() => jest.restoreAllMocks());

describe('List', () => {
  function list() {
    const { ask, requests } = slowBackEnd<PageOf<string>>();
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
    return { ref, reload, requests, grow, shown: () => ref.current?.getListData() };
  }

  test('ignores late answers to earlier requests', async () => {
    const { reload, requests, shown } = list();
    await reload({ status: 'all' });
    await reload({ status: 'paid' });
    await requests[1]?.answer(rows('paid'));
    await requests[0]?.answer(rows('all'));
    expect(shown()).toEqual(['paid']);
    expect(requests[1]?.with).toEqual([1, 10, { status: 'paid' }]);
  });

  test('shows a message instead of a row that fails to render', async () => {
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

  test('retries only the page that failed, and keeps the rows before it', async () => {
    const { ref, reload, requests, grow } = list();
    await reload({ status: 'all' });
    await requests[0]?.answer(rows('a', 'b'));
    grow(100);
    await requests[1]?.refuse(new Error('网络异常'));
    expect(screen.getByText('新增')).toBeTruthy();
    fireEvent.press(screen.getByText('网络异常'));
    expect(requests[2]?.with).toEqual([2, 10, { status: 'all' }]);
    await requests[2]?.answer(rows('c'));
    expect(ref.current?.getListData()).toEqual(['a', 'b', 'c']);
  });

  test('keeps what was changed in its rows while more were loading', async () => {
    const { ref, reload, requests, grow, shown } = list();
    await reload({});
    await requests[0]?.answer(rows('a'));
    grow(100);
    act(() => ref.current?.setListData(['2 × a']));
    await requests[1]?.answer(rows('b'));
    expect(shown()).toEqual(['2 × a', 'b']);
  });

  test('loads more while less than half a window of rows is left', async () => {
    const { reload, requests, grow } = list();
    await reload({});
    await requests[0]?.answer(rows('a'));
    grow(500);
    await requests[1]?.answer(rows('b'));
    grow(1000);
    expect(requests).toHaveLength(2);
    const nativeEvent = {
      contentOffset: { y: 200 },
      contentSize: { height: 1000 },
      layoutMeasurement: { height: 600 },
    };
    fireEvent.scroll(screen.getByTestId('rows'), { nativeEvent });
    expect(requests).toHaveLength(3);
  });

  test('loads more even if new rows are as high as the previous ones', async () => {
    const { reload, requests, grow } = list();
    await reload({ status: 'all' });
    await requests[0]?.answer(rows('a'));
    grow(100);
    await reload({ status: 'paid' });
    await requests[2]?.answer(rows('b'));
    await waitFor(() => expect(requests[3]?.with).toEqual([2, 10, { status: 'paid' }]));
  });

  test('renew: loads as many rows as before, and shows them together', async () => {
    const { ref, reload, requests, grow, shown } = list();
    await reload({ status: 'all' });
    await requests[0]?.answer({ list: ['a'], totalPage: 3 });
    grow(100);
    await requests[1]?.answer({ list: ['b'], totalPage: 3 });
    await act(async () => void ref.current?.renew());
    await requests[2]?.answer({ list: ['A'], totalPage: 3 });
    expect(shown()).toEqual(['a', 'b']);
    await requests[3]?.answer({ list: ['B'], totalPage: 3 });
    expect(shown()).toEqual(['A', 'B']);
    expect(requests.map(({ with: [page] }) => page)).toEqual([1, 2, 1, 2]);
    expect(requests[3]?.with[2]).toEqual({ status: 'all' });
  });

  test('renew: requests nothing while the user has to sign in', async () => {
    const { ref, reload, requests } = list();
    await reload({});
    await requests[0]?.refuse(refusedLogin);
    await act(async () => void ref.current?.renew());
    expect(requests).toHaveLength(1);
    await act(async () => setUserInfo({ sessionid: 'another' }));
    await act(async () => void ref.current?.renew());
    expect(requests).toHaveLength(3);
  });

  test('loads the next page at once if the app has omitted all rows of a page', async () => {
    const { reload, requests, grow, shown } = list();
    await reload({});
    await requests[0]?.answer({ list: [], more: true });
    await requests[1]?.answer({ list: ['a'], more: true });
    grow(100);
    await requests[2]?.answer({ list: ['b'], more: false });
    grow(200);
    expect(shown()).toEqual(['a', 'b']);
    expect(requests.map(question => question.with[0])).toEqual([1, 2, 3]);
  });

  test.each([
    ['records with ids', [{ id: 1, stock: 5 }, { id: 2 }], [{ id: 2 }, { id: 1, stock: 4 }]],
    ['records without ids', [{ name: 'a' }, { name: 'b' }], [{ name: 'b' }, { name: 'a' }]],
  ])('keeps typed text with its record after a reload: %s', async (_, before, after) => {
    const { ask, requests } = slowBackEnd<PageOf<object>>();
    const ref = createRef<ListRef<object>>();
    show(<List ref={ref} getData={ask} renderItem={() => <Quantity />} />);
    await act(async () => void ref.current?.reload());
    await requests[0]?.answer({ list: before, totalPage: 1 });
    fireEvent.changeText(screen.getAllByLabelText('数量')[0] as never, '7');
    await act(async () => void ref.current?.reload());
    await requests[1]?.answer({ list: after, totalPage: 1 });
    expect(screen.getAllByLabelText('数量').map(({ props }) => props.value)).toEqual(['', '7']);
  });

  test.each([
    [{ list: ['a'] }, 'getData方法没有返回total字段'],
    [{ total: 0 }, 'getData方法没有返回list字段'],
  ])('names the field that the answer %j lacks', async (answer, message) => {
    const { reload, requests } = list();
    await reload({});
    await requests[0]?.answer(answer as PageOf<string>);
    expect(screen.getByText(message)).toBeTruthy();
  });
});

describe('Detail', () => {
  function detail() {
    const { ask, requests } = slowBackEnd<string>();
    const ref = createRef<DetailRef<string>>();
    show(<Detail<string> ref={ref} getData={ask} render={record => <Text>{record}</Text>} />);
    return { ref, requests };
  }

  test('ignores late answers and failures of earlier requests', async () => {
    const { ref, requests } = detail();
    await act(async () => void ref.current?.reload());
    await requests[1]?.answer('new');
    await requests[0]?.refuse(new Error('late'));
    expect(screen.getByText('new')).toBeTruthy();
  });

  test('opens the sign-in page after a refused login, and loads again afterwards', async () => {
    const { requests } = detail();
    await requests[0]?.refuse(refusedLogin);
    expect(NavigationService.navigate).toHaveBeenCalledWith('Login');
    expect(session().ssoLoginToken).toBe('');
    expect(screen.getByText('请登录')).toBeTruthy();
    await act(async () => setUserInfo({ sessionid: 'another' }));
    await requests[1]?.answer('the order');
    expect(screen.getByText('the order')).toBeTruthy();
  });

  test('reload: requests nothing while the user has to sign in', async () => {
    const { ref, requests } = detail();
    await requests[0]?.refuse(refusedLogin);
    await act(async () => void ref.current?.reload());
    expect(requests).toHaveLength(1);
  });
});
