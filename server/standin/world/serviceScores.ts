/*
 * Keeps one rating row for each pair of dealer and service provider, and lets the dealer fill it
 * in once. Rows are seeded for dealers that have repairs, and a row without scores is one that
 * still waits for its rating.
 */
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import './repairs';

interface ProviderRating {
  customerId: number;
  serverName: string;
  enterpriseKdv: string;
  /** Six scores joined by commas, and a comment. */
  scoreArray: string | null;
  textArray: string | null;
}

declare module './' {
  interface World {
    judged: ProviderRating[];
  }
}

export const questions = [
  ...['上门及时率(满分20)', '安装质量(满分20)', '维修质量(满分20)'],
  ...['服务态度(满分20)', '着装规范(满分10)', '收费透明(满分10)'],
  '您还有哪些意见和建议？',
];

const providers = ['青岛恒信家电服务有限公司', '崂山安达维修中心', '胶东顺捷安装队'];

export function rateProvider(
  world: World,
  customerId: number,
  enterpriseKdv: string,
  scores: number[],
  text: string,
) {
  const rating = world.judged.find(
    storedRating =>
      storedRating.customerId === customerId && storedRating.enterpriseKdv === enterpriseKdv,
  );
  // A pair without a row is refused just like one that already has scores.
  if (!rating || rating.scoreArray) return refuse('该服务商已评价');
  Object.assign(rating, { scoreArray: scores.join(','), textArray: text });
}

// The set gives a dealer with several repairs only one group of rows. Index 0 is already rated,
// the others are open.
addToWorld('judged', world =>
  [...new Set(world.repairs.map(({ customerId }) => customerId))].flatMap(id =>
    providers.map((serverName, index) => ({
      customerId: id,
      serverName,
      enterpriseKdv: `FW80${index + 1}`,
      scoreArray: index ? null : '18,16,20,15,10,8',
      textArray: index ? null : '上门准时，讲解清楚。',
    })),
  ),
);
