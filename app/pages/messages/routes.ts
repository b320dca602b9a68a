export const messageRoutes = {
  ProblemCreation: { load: () => import('./ProblemCreation'), headerShown: false },
};
