import type { Line } from '../tour.journey';

export default [
  ['ChannelDistributionReport', {}, 'agent'],
  ['Marketreport'],
  ['PurchaseReport'],
  ['Repertoryreport'],
  ['StoreSalesReport'],
  // Under these numbers the operation centre opens its figures.
  ...Array.from({ length: 12 }, (_, at): Line => ['reportFormDetails', { type: `${at + 1}` }]),
] satisfies Line[];
