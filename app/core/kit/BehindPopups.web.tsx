/** Browsers skip the page by themselves while a dialog is open. */
export { Fragment as BehindPopups } from 'react';
