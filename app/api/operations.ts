import type { Declared, Words } from './endpoints';

/** A record with these fields: `Plain<'orgId* remark'>`. "*" marks required ones. */
export type Plain<Names extends string> = Declared<Names, unknown>;

/** The field of operations that return one page of a list. */
export interface Paged {
  page: { pageNo: number; pageSize: number; sortName?: string; sortOrder?: string };
}

interface Names {
  fields: string;
  terms: string;
}

/** A function of a back end that has a single address for all of its functions. */
export interface Operation<Fields = unknown, Answer = unknown> extends Names {
  /** Never set; they only carry types. */
  sent?: Fields;
  answer?: Answer;
}

interface OperationLine<Fields> extends Operation<Fields> {
  /** Adds fields that contain records: `takes<{ salesOrder: RetailOrder }>()`. */
  takes<Records>(): OperationLine<Fields & Records>;
  /** Sets the type of the whole answer, as far as the app reads it. */
  gives<Answer>(): Operation<Fields, Answer>;
}

const line = <Fields>(names: Names): OperationLine<Fields> => ({
  ...names,
  takes: <Records>() => line<Fields & Records>(names),
  gives: () => names,
});

/** Declares an operation: `operation('id* remark').gives<{ data: Store }>()`. Reports also have terms. */
export const operation = <Fields extends string = '', Terms extends string = ''>(
  fields?: Fields,
  terms?: Terms,
) =>
  line<Plain<Fields> & { terms?: { [Name in Words<Terms>]?: unknown } }>({
    fields: fields ?? '',
    terms: terms ?? '',
  });

/** Declares an operation that returns one page of the rows that match its terms. */
export const listOperation = <Terms extends string>(terms: Terms) =>
  operation('', terms).takes<Paged>();

export type FieldsFor<Declaration> = Declaration extends Operation<infer Fields> ? Fields : never;
export type AnswerOf<Declaration> =
  Declaration extends Operation<unknown, infer Answer> ? Answer : never;
