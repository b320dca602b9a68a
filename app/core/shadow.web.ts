import type { Shadow } from './shadow';

/**
 * A browser has one shadow property, so of several records only the last would show. Each sets its
 * part as a variable instead, and all the same sum of the parts.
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
