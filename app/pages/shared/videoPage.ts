const marks: Record<string, string> = {
  '&': '&amp;',
  '"': '&quot;',
  "'": '&#39;',
  '<': '&lt;',
  '>': '&gt;',
};
const attribute = (text: string) => text.replace(/[&"'<>]/g, mark => marks[mark] ?? '');

/**
 * A black page on which the video at the address plays, muted, with the player's own controls. Other
 * people name the address: what is no video stays unseen.
 */
export const videoPage = (address: string) => `<!DOCTYPE html>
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
<div><video src="${attribute(address)}" controls controlslist="nodownload" autoplay muted playsinline></video></div>
</body>
</html>`;
