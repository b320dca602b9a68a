import { chartIn } from './library';

// Runs inside the phones' web view, where the box is the whole window.
const [box, data] = ['main', 'option'].map(id => document.getElementById(id) as HTMLElement);
if (box && data) {
  const chart = chartIn(box);
  chart.show(JSON.parse(data.textContent ?? '{}'));
  window.addEventListener('load', chart.fit);
  window.addEventListener('resize', chart.fit);
}
