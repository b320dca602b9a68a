const soon = () => import('../ComingSoon');

/** The tab bar's pages, in its order. */
export const homeTabs = {
  home: { load: soon },
  task: { load: soon },
  procurement: { load: soon },
  Renovation: { load: soon },
  me: { load: soon },
};
