import './api';
import { Tabbar } from './components/biz/Tabbar';
import { Root, startUp } from './core/Root';
import { devPages, pages, tabs } from './pages/registry';

const allPages = { ...pages, ...devPages };

startUp(tabs.home);

export default function App() {
  return <Root pages={allPages} tabs={tabs} Tabbar={Tabbar} />;
}
