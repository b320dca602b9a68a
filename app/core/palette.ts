/** The app's colours, by what they are for. Pictures, charts and rare tags bring their own. */
export const palette = {
  /** Things that can be pressed, or are chosen. */
  accent: '#00AAA6',
  /** Main text, secondary text, and explanations. */
  ink: '#262626',
  body: '#4E5969',
  muted: '#6B7785',
  /** What can't be used now, and placeholders. */
  faint: '#A9AEB8',
  idle: '#C9CDD4',
  /** Prices and errors. */
  alert: '#D9161C',
  /** Things that wait for a decision. */
  waiting: '#FF7D00',
  /** Behind cards, within them, and between their rows. */
  page: '#F5F6F8',
  panel: '#F7F8FA',
  chip: '#F2F3F5',
  line: '#E5E6EB',
};
