/** Empty: the name is reserved for the messenger's icon. */
export const ImIcon = {};
