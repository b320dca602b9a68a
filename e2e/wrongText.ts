/**
 * Runs in the page. Finds texts like "undefined", also in fields and in labels for screen readers. Returns
 * "busy" while something is loading.
 */
export function wrongText(): string | undefined {
  const elements = [...document.querySelectorAll<HTMLElement>('#root *')].filter(element =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }),
  );
  const isInWindow = (element: HTMLElement) => element.getBoundingClientRect().top < innerHeight;
  if (elements.some(element => element.role === 'progressbar' && isInWindow(element)))
    return 'busy';
  const names = ['aria-label', 'alt', 'placeholder'];
  const texts = elements.flatMap(element => [
    ...([...element.childNodes].some(node => node.nodeType === 3) ? [element.textContent] : []),
    ...names.map(name => element.getAttribute(name)),
    element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement
      ? element.value
      : '',
  ]);
  const mistakes = /undefined|NaN|Invalid Date|(?<![A-Za-z])null(?![A-Za-z])|\[object /;
  const wrongTexts = texts.filter(text => text && mistakes.test(text));
  return wrongTexts.length ? `reads "${[...new Set(wrongTexts)].join('", "')}"` : undefined;
}
