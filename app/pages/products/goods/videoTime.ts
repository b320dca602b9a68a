export const twoDigits = (count: number) => `${count}`.padStart(2, '0');

/** A video's time: "01:15", "60:00". */
export const videoTime = (seconds: number) => {
  // A video has no length until it is loaded.
  const wholeSeconds = Number.isFinite(seconds) ? Math.floor(seconds) : 0;
  return `${twoDigits(Math.floor(wholeSeconds / 60))}:${twoDigits(wholeSeconds % 60)}`;
};
