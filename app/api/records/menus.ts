/** What the back end says of one slot; its place in the answer tells which. */
export interface TabBarItem {
  url?: string;
  name?: string;
  iconUrlPathInfo?: string;
  iconUrlSelectedPathInfo?: string;
  font?: string;
  fontSelected?: string;
}
