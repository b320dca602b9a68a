/** "07" */
export const two = (count: number) => `${count}`.padStart(2, '0');

/** Seconds as a video's time: "01:15", "60:00". */
export const clock = (seconds: number) => {
  // A film that is still being fetched has no length yet.
  const whole = Number.isFinite(seconds) ? Math.floor(seconds) : 0;
  return `${two(Math.floor(whole / 60))}:${two(whole % 60)}`;
};
