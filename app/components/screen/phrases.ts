type Part = string | number | false | null | undefined;

/** phrase`批次${batch}`: empty if a part is missing. 0 isn't missing. */
export const phrase = (texts: TemplateStringsArray, ...parts: Part[]) =>
  parts.every(part => part || part === 0) ? String.raw({ raw: texts }, ...parts) : '';

/** A fixed set, so that the compiler finds a forgotten separator. */
type Separator = '' | ' ' | '  ' | '/' | '-' | ' - ' | ' | ' | ' -> ' | '，' | '、' | '\n' | '\n\n';

/** Joins all parts that exist: "BCD-258/白". */
export const joined = (separator: Separator, ...parts: Part[]) =>
  parts.filter(Boolean).join(separator);
