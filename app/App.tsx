import { LogBox } from 'react-native';
import './api';
import { Tabbar } from './business/menus/Tabbar';
import { Root, startUp } from './core/Root';
import { register } from './core/router/registry';
import { devPages, pages, tabs } from './pages/registry';

// Warnings stand in the console; over the page they would cover what is being built.
if (__DEV__) LogBox.ignoreAllLogs();

const allPages = { ...pages, ...devPages };

register(allPages);
startUp(tabs.home);

export default function App() {
  return <Root pages={allPages} tabs={tabs} Tabbar={Tabbar} />;
}
