type Part = string | number | false | null | undefined;

/** phrase`批次${batch}`: nothing where a part of it isn't there; a 0 is. */
export const phrase = (texts: TemplateStringsArray, ...parts: Part[]) =>
  parts.every(part => part || part === 0) ? String.raw({ raw: texts }, ...parts) : '';

/** Only these, so that the compiler finds a forgotten mark. */
type Mark = '' | ' ' | '  ' | '/' | '-' | ' - ' | ' | ' | ' -> ' | '，' | '\n' | '\n\n';

/** "BCD-258/白": what there is of several parts, with a mark between them. */
export const joined = (mark: Mark, ...parts: Part[]) => parts.filter(Boolean).join(mark);
