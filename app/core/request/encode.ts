import { ShownError } from '../ShownError';
import type { EndpointField, RequestOptions, RequestTemplate } from './types';

export type Values = Record<string, unknown>;
type Body = FormData | Values | unknown[] | string | undefined;

const queryPair = (name: string, value: unknown) =>
  `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`;

const missingFields = (declared: EndpointField[], values: Values) =>
  declared.filter(field => field.required && values[field.name] === undefined);

/** Throws if a required field is missing. */
export function checkRequestParams(template: RequestTemplate, values: Values) {
  const names = [
    ...missingFields(template.query, values),
    ...missingFields(template.fields, values),
  ].map(field => field.name);
  if (template.body === 'list' && !values.array) names.push('array');
  if (names.length) throw new ShownError(`错误信息：缺少必须字段 ${names.join(',')}`);
}

/** In development, throws for names that `owner` doesn't declare. */
export function refuseOthers(owner: string, declared: Set<string>, values: Values) {
  if (process.env.NODE_ENV === 'production') return;
  const unknown = Object.keys(values).filter(
    name => values[name] !== undefined && !declared.has(name),
  );
  if (unknown.length) throw new Error(`${owner} declares no field ${unknown.join(', ')}`);
}

/** Undeclared fields would be omitted without a warning. */
export function refuseUndeclared(
  { path, params, query, fields, ...template }: RequestTemplate,
  values: Values,
) {
  if (template.open) return;
  const declared = new Set([...params, ...[...query, ...fields].map(field => field.name)]);
  if (template.body === 'list') declared.add('array');
  refuseOthers(path, declared, values);
}

/** The path with its parameters and its query. */
export function address(template: RequestTemplate, values: Values): string {
  const path = template.params.reduce((filled, name) => {
    const value = values[name];
    if (value === undefined) throw new ShownError(`路径参数 ${name} 不能为空`);
    return filled.replace(`{${name}}`, () => encodeURIComponent(String(value)));
  }, template.path);
  const query = template.query
    .filter(({ name }) => values[name] !== undefined && values[name] !== null)
    .map(({ name }) => queryPair(name, values[name]))
    .join('&');
  if (!query) return path;
  return path + (path.includes('?') ? '&' : '?') + query;
}

function multipart(fields: Values): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value as string | Blob);
  return form;
}

const isMultipart = (options: RequestOptions) =>
  Object.entries(options.headers ?? {}).some(
    ([name, value]) => name.toLowerCase() === 'content-type' && value === 'multipart/form-data',
  );

/** The request body with the declared fields, in the format of the back end. */
export function body(template: RequestTemplate, values: Values, options: RequestOptions): Body {
  if (template.method !== 'POST' || template.body === 'none') return undefined;
  if (template.body === 'list') return values.array as unknown[];
  const names = template.open ? Object.keys(values) : template.fields.map(field => field.name);
  const givenNames = names.filter(name => values[name] !== undefined);
  if (!givenNames.length) return undefined;
  const fields = Object.fromEntries(givenNames.map(name => [name, values[name]]));
  if (isMultipart(options)) return multipart(fields);
  if (template.body === 'json') return fields;
  return givenNames.map(name => queryPair(name, fields[name])).join('&');
}
