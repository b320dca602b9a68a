// Of a union, these have the parts of all its types.
export type KeyOf<Type> = Type extends unknown ? keyof Type : never;
type ValueOf<Type, Name> = Type extends unknown
  ? Name extends keyof Type
    ? Type[Name]
    : never
  : never;
type ItemOf<Type> = Type extends readonly (infer Item)[] ? Item : never;
type RecordIn<Type> = Type extends readonly unknown[] ? never : Type extends object ? Type : never;

/** One record type with the fields of all types of a union. */
export type Merged<Union> = { [Name in KeyOf<Union>]?: ValueOf<Union, Name> };

/** Appears in the compiler's messages about fields that their operation or endpoint doesn't declare. */
interface Undeclared<Name> {
  undeclared: Name;
}

/**
 * One type for all records of a union, because separate ones would accept each other's fields. The names of
 * filters' terms are only known at runtime, so they are accepted here.
 */
type CheckedRecord<Sent, Declared> = [Sent] extends [never]
  ? never
  : {
      [Name in KeyOf<Sent> & string]?: Name extends KeyOf<Declared>
        ? Checked<ValueOf<Sent, Name>, ValueOf<Declared, Name>>
        : string extends Name
          ? unknown
          : Undeclared<Name>;
    };

type CheckedList<Sent, Declared> = Sent extends readonly (infer Item)[]
  ? readonly Checked<Item, ItemOf<Declared>>[]
  : Exclude<Sent, object>;

type Checked<Sent, Declared> = unknown extends Declared
  ? unknown
  : CheckedList<Sent, Declared> | CheckedRecord<RecordIn<Sent>, Declared>;

/**
 * Refuses undeclared fields, also inside records and lists. The compiler itself overlooks those that come from
 * a variable, a function or a spread. Values that are declared as `unknown` can be anything.
 */
export type OnlyDeclared<Sent, Declared> = Sent & Declared & Checked<Sent, Declared>;

/** The arguments of a call: the fields are required if some of them are. */
export type Arguments<Fields, Sent, Options> = object extends Fields
  ? [fields?: OnlyDeclared<Sent, Fields>, options?: Options]
  : [fields: OnlyDeclared<Sent, Fields>, options?: Options];
