/** Hides the start picture, which `index.html` shows while the app is loading. */
export const hideWelcome = () => {
  const welcome = document.getElementById('welcome-animation');
  if (welcome) welcome.style.display = 'none';
};
