import type { Line } from '../tour.journey';

export default [
  ['ReturnDetailsXS', ({ returns }) => ({ id: returns[0]?.id })],
  ['ReturnDetailsCG', ({ returns }) => ({ id: returns[1]?.id }), 'fx'],
] satisfies Line[];
