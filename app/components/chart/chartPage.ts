import script from './page?script';

const style = '*{margin:0;padding:0}html,body,#main{width:100%;height:100%}';
const viewport =
  'width=device-width, initial-scale=1, maximum-scale=1, minimum-scale=1, user-scalable=no';

/** An HTML page that draws the chart. "<" is escaped, so no text can close the script element. */
export const chartPage = (option: object) =>
  `<!DOCTYPE html><html><head><meta charset="UTF-8"><title>ECharts</title>` +
  `<meta name="viewport" content="${viewport}"><style>${style}</style></head>` +
  `<body><div id="main"></div><script type="application/json" id="option">` +
  `${JSON.stringify(option).replace(/</g, '\\u003c')}</script>` +
  `<script>${script}</script></body></html>`;
