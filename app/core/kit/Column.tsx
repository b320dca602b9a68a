/** Only wide browser windows need a column. */
export { Fragment as Column } from 'react';
