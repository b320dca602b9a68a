/** Nothing yet: the name is kept for the messenger's icon. */
export const ImIcon = {};
