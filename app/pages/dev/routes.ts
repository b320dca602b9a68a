/** Pages for developers. Release builds leave them out. */
export const devPages = {
  /** 组件陈列 */
  Gallery: { load: () => import('./Gallery'), title: '组件陈列' },
};
