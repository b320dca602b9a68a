import type { ComponentProps } from 'react';
import { Button } from '../../core/controls/Button';

/**
 * A large touch area that contains buttons. Keyboards and screen readers skip it, so one of the buttons must
 * do what a press on the area does.
 */
export const Surface = (props: ComponentProps<typeof Button>) => (
  <Button {...props} role="none" accessible={false} focusable={false} />
);
