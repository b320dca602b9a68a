import type { AxiosRequestConfig } from 'axios';

/** A back end's answer; the caller knows its shape. */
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
  /** Follows the host; path parameters are in braces, fixed query text is written out. */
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
  /** The answer may be a web page, whose content isn't read. */
  page?: boolean;
  /** A background request: the user isn't told when no answer comes. */
  quiet?: boolean;
  /** The caller handles an ended login: the sign-in page isn't opened. */
  keepsSession?: boolean;
  /** Refuses an answer by returning the reason as a text. */
  verification?: (answer: Answer) => string | undefined | null | false | 0;
}

/** A file as one part of a multipart form. */
export interface FilePart {
  uri: string;
  type: string;
  name: string;
}
