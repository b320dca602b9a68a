import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { isInFront } from '../../core/inFront';
import type { MeasurablePart } from '../../core/kit/reveal';

/** Of the page that a part stands in: brings it into sight. */
export const RevealContext = createContext<(part: MeasurablePart) => unknown>(() => {});

interface Question {
  label: string;
  page?: string;
  show: () => unknown;
}

/** All that open forms ask. */
const questions = new Set<Question>();

/** For the part of a form that asks this: gives its `ref`. */
export function useQuestion(label?: string) {
  const part = useRef<ViewInstance>(null);
  const reveal = use(RevealContext);
  const page = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!label) return;
    const question = { label, page, show: () => reveal(part.current) };
    questions.add(question);
    return () => void questions.delete(question);
  }, [label, page, reveal]);
  return part;
}

/** Brings the question that a message names into sight, unless several have that name. */
export function showQuestionIn(message: string) {
  const named = [...questions]
    .filter(({ label, page }) => isInFront(page) && message.includes(label))
    .sort((one, other) => other.label.length - one.label.length);
  const [question, next] = named;
  if (question && question.label !== next?.label) question.show();
}
