/** A tab of the tab bar. The answer lists all tabs in their order. */
export interface TabBarItem {
  url?: string;
  name?: string;
  iconUrlPathInfo?: string;
  iconUrlSelectedPathInfo?: string;
  font?: string;
  fontSelected?: string;
}
