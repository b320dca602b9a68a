import type { Message } from '../message';

/** What the dealer has to do. */
export interface ToDo extends Message {
  createDateStr?: string;
  /** How far it is, in the words of whoever gave it. */
  taskStatus?: string;
}
