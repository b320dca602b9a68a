export const sections = {
  product: '商品',
  evaluate: '评价',
  parameter: '参数',
  introduction: '产品介绍',
} as const;

export type Section = keyof typeof sections;

interface Place {
  y: number;
  height: number;
}

/** Where each section stands in the page; those that it lacks are missing. */
export type Places = Partial<Record<Section, Place>>;

const order = Object.keys(sections) as Section[];

const shownIn = (places: Places) => order.filter(section => places[section]);

/** Height of the bar that covers the top of the page once it scrolls, under the status bar. */
export const barHeight = 96;

/** The section under the bar; nothing in the gap between two. */
export function sectionAt(places: Places, offset: number, statusBar: number): Section | undefined {
  const top = offset + statusBar + barHeight;
  const [first] = shownIn(places);
  if (first && top < (places[first]?.height ?? 0)) return first;
  return shownIn(places).find(section => {
    const { y, height } = places[section] as Place;
    return top + 1 >= y && top < y + height;
  });
}

export const offsetOf = (places: Places, section: Section, statusBar: number) =>
  section === 'product' ? 0 : (places[section]?.y ?? 0) - statusBar - barHeight;

/** The small player: armed above, shown below the first screen, and spent once it was closed. */
export type Mini = 'unarmed' | 'armed' | 'shown' | 'spent';

const firstScreen = 200;

export function miniAt(was: Mini, offset: number, hasVideo: boolean): Mini {
  const below = offset > firstScreen;
  if (was === 'shown') return below ? was : 'armed';
  if (was === 'spent' || offset < firstScreen) return was;
  return below && hasVideo && was === 'armed' ? 'shown' : 'armed';
}
