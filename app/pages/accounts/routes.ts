/** Signing in, the account itself, and those that the dealer looks after. */
export const accountRoutes = {
  Login: { load: () => import('./Login'), headerShown: false },
};
