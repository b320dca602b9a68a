import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, lazy, Suspense } from 'react';
import { Spinner } from '../frames/parts';

// biome-ignore lint/suspicious/noExplicitAny: each screen knows its own params
type Screen = ComponentType<any>;

/** One route of the app. Its screen is loaded when the route is first opened. */
export interface Page {
  load: () => Promise<{ default: Screen }>;
  /** The header's text; the route's name without one. */
  title?: string;
  /** False for screens that draw their own header. */
  headerShown?: boolean;
  options?: NativeStackNavigationOptions;
  /** The path of links to it; the route's name without one. */
  path?: string;
  /** True for pages that pay, sign or show an address given as a param: no link may open them. */
  inside?: boolean;
}

export type Pages = Record<string, Page>;

const screens = new Map<Page, Screen>();

/** The route's component, the same at every draw. */
export function screenOf(page: Page): Screen {
  const made = screens.get(page);
  if (made) return made;
  const Loaded = lazy(page.load);
  const Screen = (props: object) => (
    <Suspense fallback={<Spinner />}>
      <Loaded {...props} />
    </Suspense>
  );
  screens.set(page, Screen);
  return Screen;
}
