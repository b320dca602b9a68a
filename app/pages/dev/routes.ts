/** Pages for looking at what the app is made of; release builds leave them out. */
export const devPages = {
  Gallery: { load: () => import('./Gallery'), title: '组件陈列' },
};
