import type { AxiosRequestConfig } from 'axios';

/** The answer of a back end. The caller knows its type. */
// biome-ignore lint/suspicious/noExplicitAny: there are hundreds of answers, which are typed where they are used
export type Answer = any;

/** A declared field of an endpoint. Other fields are never sent. */
export interface EndpointField {
  name: string;
  required: boolean;
}

/** An endpoint without the values of a request. */
export interface RequestTemplate {
  method: 'GET' | 'POST';
  /** The path after the host. Path parameters are in braces, and a fixed query is part of the path. */
  path: string;
  params: string[];
  query: EndpointField[];
  /** "list": the body is the list in the field `array`. */
  body: 'none' | 'form' | 'json' | 'list';
  fields: EndpointField[];
  /** Sends all fields, for relays whose operations declare their own. */
  open?: boolean;
}

export interface RequestOptions extends Omit<AxiosRequestConfig, 'headers' | 'params'> {
  /** These replace the session headers with the same name. */
  headers?: Record<string, string>;
  /** The answer is a simple value, which is returned unchecked. */
  notJson?: boolean;
  /** The answer may be a web page. Its content is ignored. */
  page?: boolean;
  /** A request in the background: users see no message if it gets no answer. */
  quiet?: boolean;
  /** The caller handles the end of the login, so the sign-in page isn't opened. */
  keepsSession?: boolean;
  /** Checks the answer. Returns the reason if it must be refused. */
  verification?: (answer: Answer) => string | undefined | null | false | 0;
}

/** A file in a multipart form. */
export interface FilePart {
  uri: string;
  type: string;
  name: string;
}
