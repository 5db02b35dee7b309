/** Tells a page that it is shown inside the app. Pages that keep their query behind the "#" find it there too. */
export function withRequestPath(address: string) {
  const mark = address.indexOf('#');
  const cut = mark < 0 || address.includes('?', mark) ? address.length : mark;
  const page = address.slice(0, cut);
  const joint = page.includes('?') ? (page.endsWith('?') ? '' : '&') : '?';
  return `${page}${joint}requestPath=APP${address.slice(cut)}`;
}
