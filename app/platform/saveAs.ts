/** Downloads the file at an address with the browser. */
export function saveAs(address: string, name: string) {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  // Some browsers know no downloads and open it instead: not over this page.
  link.target = '_blank';
  link.rel = 'noopener';
  link.click();
}
