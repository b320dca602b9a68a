/** Hides the picture that the page itself shows while the program arrives. */
export const hideWelcome = () => {
  const welcome = document.getElementById('welcome-animation');
  if (welcome) welcome.style.display = 'none';
};
