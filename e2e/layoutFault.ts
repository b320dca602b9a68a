/**
 * Runs in the page: what keeps its user from reading or pressing what is there, also one who hears
 * the screen read out. It scrolls to reach every control, and leaves the page at its end: a second
 * look tells whether something hangs over that.
 */
export function layoutFault(): string | undefined {
  const seen = (part: Element) =>
    part.checkVisibility({ visibilityProperty: true, opacityProperty: true });
  const parts = [...document.querySelectorAll<HTMLElement>('#root *')].filter(seen);
  const box = (part: Element) => part.getBoundingClientRect();
  const above = (part: Element | null): Element[] =>
    part ? [part, ...above(part.parentElement)] : [];
  const scrolls = (part: Element) => /auto|scroll/.test(getComputedStyle(part).overflow);
  const short = (text: string) => text.trim().replace(/\s+/g, ' ').slice(0, 20);
  const named = '[aria-label], [alt], [placeholder]';
  const nameOf = (part: Element) =>
    [part, ...part.querySelectorAll(named)]
      .flatMap(one => ['aria-label', 'alt', 'placeholder'].map(name => one.getAttribute(name)))
      .concat(part.textContent)
      .find(text => text?.trim()) ?? '';
  /** Also says where something without a name is. */
  const call = (part: Element) => `"${short(above(part).map(nameOf).find(Boolean) ?? '')}"`;

  /** Scrolls as far as it goes, so that the control is in the middle of what it scrolls with. */
  function reach(control: Element) {
    for (const frame of above(control).filter(scrolls).reverse()) {
      const [inner, outer] = [box(control), box(frame)];
      frame.scrollTop += inner.top + inner.height / 2 - outer.top - outer.height / 2;
      frame.scrollLeft += inner.left + inner.width / 2 - outer.left - outer.width / 2;
    }
    const { left, top, width, height } = box(control);
    return [left + width / 2, top + height / 2] as const;
  }
  /** Carousels bring their controls in by themselves. */
  const slides = (part: Element) => {
    const { transform } = getComputedStyle(part);
    return transform !== 'none' && new DOMMatrix(transform).m41 !== 0;
  };

  /** The letters alone: their line may be higher or lower than they are. */
  function lettersOf(text: Node, { fontSize }: CSSStyleDeclaration) {
    const range = document.createRange();
    range.selectNodeContents(text);
    const size = Number.parseFloat(fontSize) * 0.8;
    return [...range.getClientRects()].map(
      ({ left, top, width, height }) => new DOMRect(left, top + (height - size) / 2, width, size),
    );
  }
  const folds = (part: Element) => {
    const { textOverflow, webkitLineClamp } = getComputedStyle(part);
    return textOverflow === 'ellipsis' || !/^(none|)$/.test(webkitLineClamp);
  };
  function cuts(part: Element) {
    const texts = [...part.childNodes].filter(node => node.nodeType === 3);
    const frames = texts.length ? above(part) : [];
    if (!frames.length || frames.some(folds)) return false;
    const end = frames.findIndex(scrolls);
    const rooms = frames
      .slice(0, end < 0 ? undefined : end)
      .filter(frame => /hidden|clip/.test(getComputedStyle(frame).overflow))
      .map(box);
    const letters = texts.flatMap(text => lettersOf(text, getComputedStyle(part)));
    // Text that is completely outside is folded away until the user opens it.
    return letters.some(({ left, right, top, bottom }) =>
      rooms.some(
        room =>
          left < room.right &&
          right > room.left &&
          top < room.bottom &&
          bottom > room.top &&
          (left < room.left - 2 ||
            right > room.right + 2 ||
            top < room.top - 1 ||
            bottom > room.bottom + 1),
      ),
    );
  }

  const found = parts.filter(cuts).map(part => `cuts off ${call(part)}`);
  const controls = parts.filter(part =>
    part.matches(
      'input:not([type=file]), textarea, button, a[href], [tabindex="0"], [role=slider], [role=switch]',
    ),
  );
  for (const control of controls) {
    const { width, height } = box(control);
    if (!width || !height) continue;
    if (!nameOf(control)) found.push(`has a control without a name near ${call(control)}`);
    if (control.ariaDisabled === 'true' || above(control).some(slides)) continue;
    const [x, y] = reach(control);
    const hit = document.elementFromPoint(x, y);
    if (!hit) found.push(`has ${call(control)} off the screen`);
    // Of the copies in a carousel one lies over the other.
    else if (!control.contains(hit) && !hit.contains(control) && call(hit) !== call(control))
      found.push(`has ${call(control)} under ${call(hit)}`);
  }
  return [...new Set(found)].join(', and ') || undefined;
}
