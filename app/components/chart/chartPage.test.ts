import { JSDOM } from 'jsdom';
import { chartPage } from './chartPage';

const pie = (name: string) => ({
  animation: false,
  series: [{ type: 'pie', radius: '40%', data: [{ name, value: 1 }] }],
});

/** Runs the page like a phone. jsdom has no layout, so every element gets the same size. */
function renderPage(html: string) {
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

test('chartPage: draws the chart, with markup in labels as text', () => {
  const page = renderPage(chartPage(pie('</script><img src=x>')));
  expect(page.querySelector('svg')?.textContent).toContain('</script><img src=x>');
  expect(page.querySelector('img')).toBeNull();
});
