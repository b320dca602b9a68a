/** The URL class of phones isn't good enough: it takes "a" for the host of "https://a@b". */
const webAddress = /^(https?):\/\/(?:[^/?#\\]*@)?([^/?#\\@\s]+)(?=[/?#]|$)/i;

/** The origin of a web address: "https://portal.example". Undefined for other addresses. */
export function originOf(address = ''): string | undefined {
  const [, scheme, host] = webAddress.exec(address.trim()) ?? [];
  if (!scheme || !host) return undefined;
  const normalHost = host
    .toLowerCase()
    .replace(scheme.toLowerCase() === 'https' ? /:443$/ : /:80$/, '');
  return `${scheme.toLowerCase()}://${normalHost}`;
}

export const isWebAddress = (address: string) => !!originOf(address);

/** Checks the origin in the page, which may have opened another site before the script runs. */
export const onlyAtOrigin = (origin: string, script: string) =>
  `if (location.origin === ${JSON.stringify(originOf(origin) ?? '')}) { ${script}\n }; true;`;
