const ask = (event: Event) => event.preventDefault();

/** Lets the browser ask before it closes or reloads the app. Returns a function that ends this. */
export function askBeforeUnload() {
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}
