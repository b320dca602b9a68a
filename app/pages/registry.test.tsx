import { act, render, screen, waitFor } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { Linking, Text } from 'react-native';
import { backend, signIn } from '../../test/backend';
import { Provider } from '../core/kit';
import { NavigationService, navigator } from '../core/NavigationService';
import { onPushClicked } from '../core/pushTarget';
import { Router } from '../core/router/Router';
import { setUserInfo, store } from '../core/store';
import { useBackgroundTasks } from './home/home/useBackgroundTasks';
import { areaPages } from './registry';

const Home = () => {
  useBackgroundTasks();
  return <Text>首页</Text>;
};

test.each([
  ['ToDoList', { oneId: '101001', oneName: '待办' }],
  ['SalesOpportunityDetail', { userId: 1, id: 2 }],
])('a clicked notification opens %s again, above a form', async (page, payload) => {
  await signIn(backend());
  setUserInfo({ firstNotification: true });
  store.getActions().systemModel.querySuccess({ preloading: false, splashVisible: false });
  // A link has started the app, so the home tab is below another page.
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('mychat://ProblemFeedback');
  render(
    <StoreProvider store={store}>
      <Provider>
        <Router
          pages={areaPages}
          tabs={{ home: { load: async () => ({ default: Home }) } }}
          Tabbar={() => null}
        />
      </Provider>
    </StoreProvider>,
  );
  await screen.findByText('首页', { includeHiddenElements: true });
  const click = () => act(() => onPushClicked(JSON.stringify(payload)));
  await click();
  act(() => NavigationService.navigate('ProblemCreation'));
  await click();
  await waitFor(() => {
    const names = navigator.getRootState()?.routes.map(({ name }) => name);
    expect(names).toEqual(['MainTab', 'ProblemFeedback', page, 'ProblemCreation', page]);
  });
});
