import { LogBox } from 'react-native';
import { Tabbar } from './business/menus/Tabbar';
import { Root } from './core/Root';
import { loadPage, registerPages } from './core/router/registry';
import { areaPages, devPages, orderFlow, tabs } from './pages/registry';

// Warnings stand in the console; over the page they would cover what is being built.
if (__DEV__) LogBox.ignoreAllLogs();

const allPages = { ...areaPages, ...devPages };

registerPages(allPages, orderFlow);
// Its code is here already: it is drawn at once.
loadPage(tabs.home);

export function App() {
  return <Root pages={allPages} tabs={tabs} Tabbar={Tabbar} />;
}
