/** Heights of the drawer below the route, in points. */
export const drawer = { closed: 100, open: 320 };

interface Window {
  width: number;
  height: number;
}

/** The height that is left for the route, which the logistics' page needs to know. */
export const routeHeight = (open: boolean, { width, height }: Window, android: boolean) =>
  height - (open ? 320 : 110) - 169 - 49 + (android ? (30 * width) / 375 : 0);
