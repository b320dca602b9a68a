/** Browsers know by themselves that a dialog stands before everything else. */
export { Fragment as Behind } from 'react';
