/**
 * Runs in the page: finds texts that are a mistake, such as "undefined", even if they are only read aloud
 * or typed in; "busy" while something is loading.
 */
export function wrongText(): string | undefined {
  const parts = [...document.querySelectorAll<HTMLElement>('#root *')].filter(part =>
    part.checkVisibility({ visibilityProperty: true, opacityProperty: true }),
  );
  const isSeen = (part: HTMLElement) => part.getBoundingClientRect().top < innerHeight;
  if (parts.some(part => part.role === 'progressbar' && isSeen(part))) return 'busy';
  const names = ['aria-label', 'alt', 'placeholder'];
  const texts = parts.flatMap(part => [
    ...([...part.childNodes].some(node => node.nodeType === 3) ? [part.textContent] : []),
    ...names.map(name => part.getAttribute(name)),
    part instanceof HTMLInputElement || part instanceof HTMLTextAreaElement ? part.value : '',
  ]);
  const odd = /undefined|NaN|Invalid Date|(?<![A-Za-z])null(?![A-Za-z])|\[object /;
  const found = texts.filter(text => text && odd.test(text));
  return found.length ? `reads "${[...new Set(found)].join('", "')}"` : undefined;
}
