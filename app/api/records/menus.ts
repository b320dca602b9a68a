/** One slot of the tab bar; its place in the answer says which. */
export interface TabBarItem {
  url?: string;
  name?: string;
  iconUrlPathInfo?: string;
  iconUrlSelectedPathInfo?: string;
  font?: string;
  fontSelected?: string;
}
