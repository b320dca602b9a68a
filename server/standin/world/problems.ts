import { type Fields, refuse } from '../kit';
import { remember, type World } from './';

/** Something that a dealer raised with the maker, as it was sent. */
interface Problem extends Fields {
  id: number;
  /** The account that raised it. */
  by: string;
}

declare module './' {
  interface World {
    problems: Problem[];
  }
}

remember('problems', () => []);

export function raiseProblem(world: World, by: string, fields: Fields) {
  if (!fields.custProblemCategoryId) refuse('请选择问题类型');
  const id = world.nextId();
  world.problems.push({ ...fields, id, by });
  return id;
}
