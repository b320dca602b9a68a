import type { AxiosRequestConfig } from 'axios';

/** What a back end sends; whoever asks knows its shape. */
// biome-ignore lint/suspicious/noExplicitAny: hundreds of answers, each typed where it is read
export type Answer = any;

/** A field as an endpoint declares it: only declared fields are ever sent. */
export interface EndpointField {
  name: string;
  required: boolean;
}

/** What an endpoint is, apart from the values of one call. */
export interface RequestTemplate {
  method: 'GET' | 'POST';
  /** Behind the host; path parameters stand in braces, fixed query text as it is. */
  path: string;
  params: string[];
  query: EndpointField[];
  /** "list": the body is the list given as the field `array`. */
  body: 'none' | 'form' | 'json' | 'list';
  fields: EndpointField[];
  /** Sends every field that it is given, for relays whose operations declare their own. */
  open?: boolean;
}

export interface RequestOptions extends Omit<AxiosRequestConfig, 'headers' | 'params'> {
  /** Session headers are added where these have none. */
  headers?: Record<string, string>;
  /** The answer is a bare value: hand it over unchecked. */
  notJson?: boolean;
  /** The answer may be a web page, in which nobody looks. */
  page?: boolean;
  /** Nobody waits for the answer: the user isn't told when none comes. */
  quiet?: boolean;
  /** An ended login is the caller's business: the user isn't led to the sign-in page. */
  keepsSession?: boolean;
  /** A text that this makes of the answer refuses it. */
  verification?: (answer: Answer) => string | undefined | null | false | 0;
}

/** A file as one part of a multipart form. */
export interface FilePart {
  uri: string;
  type: string;
  name: string;
}
