/** On phones, the system shows and hides the start picture. */
export const hideWelcome = () => {};
