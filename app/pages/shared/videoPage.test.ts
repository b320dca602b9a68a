import { videoPage } from './videoPage';

test('videoPage: escapes the URL', () => {
  expect(videoPage('https://x.test/"><script>a.mp4?b=1&c=2')).toContain(
    '<video src="https://x.test/&quot;&gt;&lt;script&gt;a.mp4?b=1&amp;c=2" controls',
  );
});
