import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { isInFront } from '../../core/inFront';
import type { MeasurablePart } from '../../core/kit/reveal';

/** Of the page that a part stands in: brings it into sight. */
export const RevealContext = createContext<(part: MeasurablePart) => unknown>(() => {});

interface Question {
  label: string;
  /** The field's key, if it is a field. */
  field?: PropertyKey;
  page?: string;
  show: () => unknown;
}

/** All that open forms ask. */
const questions = new Set<Question>();

/** For the part of a form that asks this: gives its `ref`. */
export function useScrollTarget(label?: string, field?: PropertyKey) {
  const part = useRef<ViewInstance>(null);
  const reveal = use(RevealContext);
  const page = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!label) return;
    const question = { label, field, page, show: () => reveal(part.current) };
    questions.add(question);
    return () => void questions.delete(question);
  }, [label, field, page, reveal]);
  return part;
}

/**
 * Scrolls to the question about a field; without a field, to the one whose label the message contains, unless
 * several have that label.
 */
export function scrollToFault(message: string, field?: PropertyKey) {
  const shown = [...questions].filter(({ page }) => isInFront(page));
  const [question, next] = shown
    .filter(({ label }) => message.includes(label))
    .sort((one, other) => other.label.length - one.label.length);
  const named = question?.label === next?.label ? undefined : question;
  (shown.find(other => field !== undefined && other.field === field) ?? named)?.show();
}
