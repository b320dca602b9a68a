import { LogBox } from 'react-native';
import { Tabbar } from './business/menus/Tabbar';
import { Root } from './core/Root';
import { loadPage, registerPages } from './core/router/registry';
import { areaPages, devPages, orderFlow, tabs } from './pages/registry';

// Warnings are only shown in the console, because a box with them would cover the page.
if (__DEV__) LogBox.ignoreAllLogs();

const allPages = { ...areaPages, ...devPages };

registerPages(allPages, orderFlow);
// The code of the home tab is already loaded, so the tab can be rendered at once.
loadPage(tabs.home);

export function App() {
  return <Root pages={allPages} tabs={tabs} Tabbar={Tabbar} />;
}
