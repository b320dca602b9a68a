/**
 * Runs in the page. Finds texts that are cut off, and controls that can't be pressed or have no name for
 * screen readers. It scrolls to every control and leaves the page at its end, so call it twice to also
 * find what covers the page there.
 */
export function layoutFault(): string | undefined {
  const isVisible = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true });
  const elements = [...document.querySelectorAll<HTMLElement>('#root *')].filter(isVisible);
  const box = (element: Element) => element.getBoundingClientRect();
  const withAncestors = (element: Element | null): Element[] =>
    element ? [element, ...withAncestors(element.parentElement)] : [];
  const canScroll = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflow);
  const shorten = (text: string) => text.trim().replace(/\s+/g, ' ').slice(0, 20);
  const namedSelector = '[aria-label], [alt], [placeholder]';
  const nameOf = (element: Element) =>
    [element, ...element.querySelectorAll(namedSelector)]
      .flatMap(labelled =>
        ['aria-label', 'alt', 'placeholder'].map(name => labelled.getAttribute(name)),
      )
      .concat(element.textContent)
      .find(text => text?.trim()) ?? '';
  /** Takes the name of an ancestor if the element has none. */
  const quoteName = (element: Element) =>
    `"${shorten(withAncestors(element).map(nameOf).find(Boolean) ?? '')}"`;

  /** Scrolls the control as close as possible to the middle. Returns its centre. */
  function scrollToMiddle(control: Element) {
    for (const scroller of withAncestors(control).filter(canScroll).reverse()) {
      const [inner, outer] = [box(control), box(scroller)];
      scroller.scrollTop += inner.top + inner.height / 2 - outer.top - outer.height / 2;
      scroller.scrollLeft += inner.left + inner.width / 2 - outer.left - outer.width / 2;
    }
    const { left, top, width, height } = box(control);
    return [left + width / 2, top + height / 2] as const;
  }
  /** Carousels move their slides with a transform, and scroll by themselves. */
  const isTranslated = (element: Element) => {
    const { transform } = getComputedStyle(element);
    return transform !== 'none' && new DOMMatrix(transform).m41 !== 0;
  };

  /** The letters without the space above and below them. */
  function letterBoxes(text: Node, { fontSize }: CSSStyleDeclaration) {
    const range = document.createRange();
    range.selectNodeContents(text);
    const size = Number.parseFloat(fontSize) * 0.8;
    return [...range.getClientRects()].map(
      ({ left, top, width, height }) => new DOMRect(left, top + (height - size) / 2, width, size),
    );
  }
  const endsInEllipsis = (element: Element) => {
    const { textOverflow, webkitLineClamp } = getComputedStyle(element);
    return textOverflow === 'ellipsis' || !/^(none|)$/.test(webkitLineClamp);
  };
  function isCutOff(element: Element) {
    const texts = [...element.childNodes].filter(node => node.nodeType === 3);
    const containers = texts.length ? withAncestors(element) : [];
    if (!containers.length || containers.some(endsInEllipsis)) return false;
    const scrollerIndex = containers.findIndex(canScroll);
    const clippingBoxes = containers
      .slice(0, scrollerIndex < 0 ? undefined : scrollerIndex)
      .filter(frame => /hidden|clip/.test(getComputedStyle(frame).overflow))
      .map(box);
    const letters = texts.flatMap(text => letterBoxes(text, getComputedStyle(element)));
    // Text that is completely outside is collapsed, not cut off.
    return letters.some(({ left, right, top, bottom }) =>
      clippingBoxes.some(
        clip =>
          left < clip.right &&
          right > clip.left &&
          top < clip.bottom &&
          bottom > clip.top &&
          (left < clip.left - 2 ||
            right > clip.right + 2 ||
            top < clip.top - 1 ||
            bottom > clip.bottom + 1),
      ),
    );
  }

  const faults = elements.filter(isCutOff).map(element => `cuts off ${quoteName(element)}`);
  const controls = elements.filter(element =>
    element.matches(
      'input:not([type=file]), textarea, button, a[href], [tabindex="0"], [role=slider], [role=switch]',
    ),
  );
  for (const control of controls) {
    const { width, height } = box(control);
    if (!width || !height) continue;
    if (!nameOf(control)) faults.push(`has a control without a name near ${quoteName(control)}`);
    if (control.ariaDisabled === 'true' || withAncestors(control).some(isTranslated)) continue;
    const [x, y] = scrollToMiddle(control);
    const topElement = document.elementFromPoint(x, y);
    if (!topElement) faults.push(`has ${quoteName(control)} off the screen`);
    // A carousel's copies cover each other.
    else if (
      !control.contains(topElement) &&
      !topElement.contains(control) &&
      quoteName(topElement) !== quoteName(control)
    )
      faults.push(`has ${quoteName(control)} under ${quoteName(topElement)}`);
  }
  return [...new Set(faults)].join(', and ') || undefined;
}
