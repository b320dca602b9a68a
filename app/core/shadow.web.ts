import type { Shadow } from './shadow';

/**
 * Browsers have a single shadow property, so only the last of several styles would count. Each style
 * therefore sets its part as a CSS variable, and all set the same shadow that combines them.
 */
export const shadow = <S extends Shadow>(style: S): S =>
  ({
    ...('shadowColor' in style && { '--shadow-color': style.shadowColor }),
    ...('shadowOpacity' in style && { '--shadow-part': `${Number(style.shadowOpacity) * 100}%` }),
    ...('shadowRadius' in style && { '--shadow-blur': `${style.shadowRadius}px` }),
    ...(style.shadowOffset && {
      '--shadow-x': `${style.shadowOffset.width}px`,
      '--shadow-y': `${style.shadowOffset.height}px`,
    }),
    boxShadow:
      'var(--shadow-x, 0) var(--shadow-y, 0) var(--shadow-blur, 0) ' +
      'color-mix(in srgb, var(--shadow-color, #000) var(--shadow-part, 0%), transparent)',
  }) as unknown as S;
