/** The phones' own URL class is too coarse for this: it takes "https://a@b" to be at "a". */
const web = /^(https?):\/\/(?:[^/?#\\]*@)?([^/?#\\@\s]+)(?=[/?#]|$)/i;

/** "https://portal.example" of any address there; nothing for what is no web address. */
export function originOf(address = ''): string | undefined {
  const [, scheme, host] = web.exec(address.trim()) ?? [];
  if (!scheme || !host) return undefined;
  const bare = host.toLowerCase().replace(scheme.toLowerCase() === 'https' ? /:443$/ : /:80$/, '');
  return `${scheme.toLowerCase()}://${bare}`;
}

export const isWebAddress = (address: string) => !!originOf(address);

/** A page may have led elsewhere by the time that a script reaches it. */
export const onlyAtOrigin = (origin: string, script: string) =>
  `if (location.origin === ${JSON.stringify(originOf(origin) ?? '')}) { ${script}\n }; true;`;
