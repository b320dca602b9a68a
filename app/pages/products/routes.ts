/** The catalogue. */
export const productRoutes = {
  ProductMall: { load: () => import('./ProductMall'), headerShown: false },
  Search: { load: () => import('./Search'), headerShown: false },
  SearchResult: { load: () => import('./SearchResult'), headerShown: false },
};
