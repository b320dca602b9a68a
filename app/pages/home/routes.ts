export const homeRoutes = {
  rt: { load: () => import('./DesignPage'), headerShown: false },
};
