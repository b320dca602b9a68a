import type { Line } from '../tour.journey';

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
