import type { Line } from '../tour.journey';

export default [
  ['NewChannelProReturn', { type: 'home' }],
  ['PurchaseReturn'],
  ['ChannelReturnList', { type: 'findReturnOrderLike' }, 'agent'],
  ['ReturnDetailsXS', ({ returns }) => ({ id: returns[0]?.id })],
  ['ReturnDetailsCG', ({ returns }) => ({ id: returns[1]?.id }), 'fx'],
] satisfies Line[];
