/** Waits for something that isn't on the screen: that the back end has received or stored it. */
export async function waitUntil<T>(look: () => T): Promise<NonNullable<T>> {
  for (let tries = 0; tries < 300; tries++) {
    const found = look();
    if (found) return found;
    await new Promise(done => setTimeout(done, 50));
  }
  throw new Error(`It never came true: ${look}`);
}
