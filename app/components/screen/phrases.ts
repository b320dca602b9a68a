type Part = string | number | false | null | undefined;

/** phrase`批次${batch}`: nothing where a part of it isn't there; a 0 is. */
export const phrase = (texts: TemplateStringsArray, ...parts: Part[]) =>
  parts.every(part => part || part === 0) ? String.raw({ raw: texts }, ...parts) : '';

const joining =
  (mark: string) =>
  (...parts: Part[]) =>
    parts.filter(Boolean).join(mark);

/** "BCD-258/白": what there is of several parts of a name. */
export const joined = joining('/');
/** "李惠-13900000000" */
export const dashed = joining('-');
/** Several notes in one line. */
export const spaced = joining('  ');
