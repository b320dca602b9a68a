const entities: Record<string, string> = {
  '&': '&amp;',
  '"': '&quot;',
  "'": '&#39;',
  '<': '&lt;',
  '>': '&gt;',
};
const escapeAttribute = (text: string) =>
  text.replace(/[&"'<>]/g, character => entities[character] ?? '');

/**
 * A black page that plays a video, muted and with the player's controls. The URL isn't trusted: it's
 * escaped, and only used as the source of a video.
 */
export const videoPage = (url: string) => `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
* { margin: 0; padding: 0; }
html, body { width: 100%; height: 100%; background: #000; }
body { display: flex; align-items: center; justify-content: center; }
div { width: 100%; height: 60%; }
video { width: 100%; height: 100%; }
video::-internal-media-controls-download-button { display: none; }
</style>
</head>
<body>
<div><video src="${escapeAttribute(url)}" controls controlslist="nodownload" autoplay muted playsinline></video></div>
</body>
</html>`;
