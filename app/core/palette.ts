/** The app's colours, by what they are for. Pictures, charts and rare tags bring their own. */
export const palette = {
  /** What can be pressed, or is chosen. */
  accent: '#00AAA6',
  /** What is read first, what comes beside it, and what explains it. */
  ink: '#262626',
  body: '#4E5969',
  muted: '#86909C',
  /** What can't be used now, or stands in for what is missing. */
  faint: '#A9AEB8',
  idle: '#C9CDD4',
  /** Money, and what is wrong. */
  alert: '#D9161C',
  /** What waits for somebody. */
  waiting: '#FF7D00',
  /** Behind cards, within them, and between their rows. */
  page: '#F5F6F8',
  panel: '#F7F8FA',
  chip: '#F2F3F5',
  line: '#E5E6EB',
};
