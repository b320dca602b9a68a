import { JSDOM } from 'jsdom';
import { chartPage } from './chartPage';

const pie = (name: string) => ({
  animation: false,
  series: [{ type: 'pie', radius: '40%', data: [{ name, value: 1 }] }],
});

/** The page as a phone runs it. Without a layout engine every box is as large as it is told. */
function shown(html: string) {
  const { window } = new JSDOM(html, {
    runScripts: 'dangerously',
    beforeParse({ HTMLElement, HTMLCanvasElement }) {
      HTMLCanvasElement.prototype.getContext = () => null;
      for (const side of ['clientWidth', 'clientHeight'])
        Object.defineProperty(HTMLElement.prototype, side, { value: 600 });
    },
  });
  return window.document;
}

test('the page draws a chart by itself, and markup in a label is text', () => {
  const page = shown(chartPage(pie('</script><img src=x>')));
  expect(page.querySelector('svg')?.textContent).toContain('</script><img src=x>');
  expect(page.querySelector('img')).toBeNull();
});
