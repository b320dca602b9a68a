/** Waits for something that isn't visible on the page, for instance that a back end has received data. */
export async function waitUntil<T>(check: () => T): Promise<NonNullable<T>> {
  for (let tries = 0; tries < 300; tries++) {
    const result = check();
    if (result) return result;
    await new Promise(done => setTimeout(done, 50));
  }
  throw new Error(`The condition never became true: ${check}`);
}
