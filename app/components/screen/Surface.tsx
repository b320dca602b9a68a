import type { ComponentProps } from 'react';
import { Button } from '../../core/controls/Button';

/**
 * Takes the taps on a whole area that holds buttons of its own. One of those must do the same, for
 * keyboards and screen readers don't find it.
 */
export const Surface = (props: ComponentProps<typeof Button>) => (
  <Button {...props} role="none" accessible={false} focusable={false} />
);
