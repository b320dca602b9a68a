import type { ComponentProps } from 'react';
import { FormPage } from './FormScreen';

/**
 * A page with a form that costs money or moves goods. After an unknown result it can't be sent again. Links
 * must not fill it in, so its route needs `inside`.
 */
export const CostlyForm = <V extends object, Answer = unknown>(
  props: ComponentProps<typeof FormPage<V, Answer>>,
) => <FormPage neverResend {...props} />;
