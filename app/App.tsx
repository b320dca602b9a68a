import { LogBox } from 'react-native';
import { Tabbar } from './business/menus/Tabbar';
import { Root } from './core/Root';
import { loadPage, register } from './core/router/registry';
import { devPages, pages, road, tabs } from './pages/registry';

// Warnings stand in the console; over the page they would cover what is being built.
if (__DEV__) LogBox.ignoreAllLogs();

const allPages = { ...pages, ...devPages };

register(allPages, road);
// Its code is here already: it is drawn at once.
loadPage(tabs.home);

export function App() {
  return <Root pages={allPages} tabs={tabs} Tabbar={Tabbar} />;
}
