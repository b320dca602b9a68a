const soon = () => import('../ComingSoon');

/** The tab bar's pages, in its order. */
export const homeTabs = {
  home: { load: () => import('./Home') },
  task: { load: () => import('./Task') },
  procurement: { load: soon },
  Renovation: { load: soon },
  me: { load: soon },
};
