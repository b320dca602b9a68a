/** The colours of the app, by purpose. Pictures, charts and rare labels have their own. */
export const palette = {
  /** For buttons, links and selected things. */
  accent: '#00AAA6',
  /** Main text, secondary text, and explanations. */
  ink: '#262626',
  body: '#4E5969',
  muted: '#6B7785',
  /** For disabled controls and placeholders. */
  faint: '#A9AEB8',
  idle: '#C9CDD4',
  /** Prices and errors. */
  alert: '#D9161C',
  /** For things that need a decision. */
  waiting: '#FF7D00',
  /** The background of pages, of boxes in cards, and of chips, and the lines between rows. */
  page: '#F5F6F8',
  panel: '#F7F8FA',
  chip: '#F2F3F5',
  line: '#E5E6EB',
};
