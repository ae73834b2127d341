/** Screen readers say what is added here. It has to be there before. */
const log = document.createElement('div');
log.setAttribute('role', 'log');
log.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
document.body.append(log);

export const announce = (words: string) => {
  const line = document.createElement('p');
  line.textContent = words;
  log.append(line);
  setTimeout(() => line.remove(), 5000);
};
