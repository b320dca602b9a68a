let linkTime = Number.NEGATIVE_INFINITY;

function ask(event: Event) {
  if (performance.now() - linkTime > 1000) event.preventDefault();
}

/** Lets the browser ask before it closes or reloads the app. Returns a function that ends this. */
export function askBeforeUnload() {
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}

/** Call this before opening a link like "tel:1". Browsers would ask then, too, although the app stays open. */
export function allowLink() {
  linkTime = performance.now();
}
