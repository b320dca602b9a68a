import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { createRef, type ReactElement } from 'react';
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
    show(<List<string> ref={ref} getData={ask} renderItem={row => <Text>{row}</Text>} />);
    const reload = (terms: object) => act(async () => void ref.current?.reload({ ...terms }));
    return { ref, reload, asked, shown: () => ref.current?.getListData() };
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

  test('a retry asks exactly what failed, and keeps the rows before it', async () => {
    const { ref, reload, asked } = list();
    await reload({ status: 'all' });
    await asked[0]?.answer(rows('a', 'b'));
    fireEvent(screen.getByTestId('rows'), 'onEndReached');
    await asked[1]?.refuse(new Error('网络异常'));
    fireEvent.press(screen.getByText('网络异常'));
    expect(asked[2]?.with).toEqual([2, 10, { status: 'all' }]);
    await asked[2]?.answer(rows('c'));
    expect(ref.current?.getListData()).toEqual(['a', 'b', 'c']);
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
