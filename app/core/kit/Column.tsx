/** A phone's window is the column. */
export { Fragment as Column } from 'react';
