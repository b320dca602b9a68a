import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { isInFront } from '../../core/inFront';
import type { MeasurablePart } from '../../core/kit/reveal';

/** Scrolls the surrounding page until this part is visible. */
export const RevealContext = createContext<(part: MeasurablePart) => unknown>(() => {});

interface Target {
  label: string;
  /** The field's key, if it is a field. */
  field?: PropertyKey;
  page?: string;
  show: () => unknown;
}

/** The fields and cards of all open forms. */
const targets = new Set<Target>();

/** Registers a part of a form for `scrollToFault`. Returns the `ref` for its view. */
export function useScrollTarget(label = '', field?: PropertyKey) {
  const part = useRef<ViewInstance>(null);
  const reveal = use(RevealContext);
  const page = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!label && !field) return;
    const target = { label, field, page, show: () => reveal(part.current) };
    targets.add(target);
    return () => void targets.delete(target);
  }, [label, field, page, reveal]);
  return part;
}

/**
 * Scrolls to the part with this field or, if there is none, to the one whose label is in the message. Does
 * nothing if several parts have that label.
 */
export function scrollToFault(message: string, field?: PropertyKey) {
  const visibleTargets = [...targets].filter(({ page }) => isInFront(page));
  const [best, next] = visibleTargets
    .filter(({ label }) => label && message.includes(label))
    .sort((one, other) => other.label.length - one.label.length);
  const labelledTarget = best?.label === next?.label ? undefined : best;
  (
    visibleTargets.find(other => field !== undefined && other.field === field) ?? labelledTarget
  )?.show();
}
