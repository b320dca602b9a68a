/*
 * Lists the main tabs for the tour, with home opened in three ways.
 */
import type { Line } from '../visitEveryPage';

export default [
  ['home'],
  ['home', {}, 'none'],
  ['home', {}, 'store'],
  ['task', {}, 'grid'],
  ['procurement'],
  ['procurement', {}, 'none'],
  ['Renovation'],
  ['rt', { id: 501 }],
] satisfies Line[];
