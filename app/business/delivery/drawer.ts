/** The heights of the drawer below the route, and what the route's page takes each of them for. */
export const drawer = { low: 100, high: 320 };

interface Window {
  width: number;
  height: number;
}

/** How much room the drawer leaves to the route, as its page is told. */
export const roomAbove = (open: boolean, { width, height }: Window, android: boolean) =>
  height - (open ? 320 : 110) - 169 - 49 + (android ? (30 * width) / 375 : 0);
