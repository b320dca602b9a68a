/** Downloads the file at an address with the browser. */
export function saveAs(address: string, name: string) {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  // Some browsers can't download and open the file instead. It mustn't replace the app.
  link.target = '_blank';
  link.rel = 'noopener';
  link.click();
}
