/** Where the user last pressed something, in points of the window. */
export const finger: { pageX?: number; pageY?: number } = {};
