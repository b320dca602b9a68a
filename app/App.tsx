import './api';
import { Root, startUp } from './core/Root';
import { Tabbar } from './pages/home/Tabbar';
import { devPages, pages, tabs } from './pages/registry';

const allPages = { ...pages, ...devPages };

startUp();

export default function App() {
  return <Root pages={allPages} tabs={tabs} Tabbar={Tabbar} />;
}
