/** Pages for developers. Release builds leave them out. */
export const devPages = {
  Gallery: { load: () => import('./Gallery'), title: '组件陈列' },
};
