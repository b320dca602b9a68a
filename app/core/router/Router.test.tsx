import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { useState } from 'react';
import { Text } from '../controls/Text';
import { NavigationService, type Params, type RouteName } from '../NavigationService';
import { store } from '../store';
import { Router } from './Router';
import type { Pages } from './registry';

/** Shows its params, and how often it was pressed. */
function Record({ route }: { route: { params?: Params } }) {
  const [presses, setPresses] = useState(0);
  return (
    <Text onPress={() => setPresses(presses + 1)}>
      {`${route.params?.id} ${route.params?.colour ?? ''}${presses}`}
    </Text>
  );
}
const load = async () => ({ default: Record });
const pages: Pages = {
  Order: { load },
  Product: { load, recordOf: ({ id, colour }) => `${id} ${colour}` },
  Store: { load, recordOf: 'id' },
};

const open = (name: string, params?: Params) =>
  act(async () => NavigationService.open(name as RouteName, params));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

beforeEach(async () => {
  store.getActions().systemModel.querySuccess({ preloading: false, splashVisible: false });
  render(
    <StoreProvider store={store}>
      <Router pages={pages} tabs={{ home: { load } }} Tabbar={() => null} />
    </StoreProvider>,
  );
  await act(async () => {});
});

test('Router: resets an open page for another record, but not for the same one', async () => {
  await open('Order', { id: 'A' });
  await press('A 0');
  await open('Order');
  expect(screen.getByText('A 1')).toBeTruthy();
  await open('Order', { id: 'B' });
  expect(screen.getByText('B 0')).toBeTruthy();
});

test('recordOf: after a page has switched to another record, its first record opens in a new page', async () => {
  await open('Product', { id: 'A', colour: 'black' });
  await press('A black0');
  await act(async () => NavigationService.setParams({ colour: 'grey' }));
  expect(screen.getByText('A grey1')).toBeTruthy();
  await open('Product', { id: 'A', colour: 'black' });
  expect(screen.getByText('A black0')).toBeTruthy();
  await act(async () => NavigationService.goBack());
  expect(screen.getByText('A grey1')).toBeTruthy();
});

test('recordOf: can be the name of a param', async () => {
  await open('Store', { id: 'A', colour: 'black' });
  await press('A black0');
  await open('Store', { id: 'A', colour: 'grey' });
  expect(screen.getByText('A grey1')).toBeTruthy();
  await open('Store', { id: 'B' });
  await act(async () => NavigationService.goBack());
  expect(screen.getByText('A grey1')).toBeTruthy();
});
