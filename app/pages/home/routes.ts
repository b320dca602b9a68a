import * as Home from './Home';

const soon = () => import('../ComingSoon');

/** The tab bar's pages, in its order. */
export const homeTabs = {
  // Part of the start itself: every other page comes when it is opened.
  home: { load: async () => Home },
  task: { load: () => import('./Task') },
  procurement: { load: soon },
  Renovation: { load: () => import('./Renovation') },
  me: { load: () => import('../accounts/MineTab') },
};

export const homeRoutes = {
  rt: { load: () => import('./DesignPage'), headerShown: false },
};
