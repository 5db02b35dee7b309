const grounds: HTMLElement[] = [];

/** Only the topmost window takes focus and touches, or the app while no window is open. */
function arrange() {
  const layers = [document.getElementById('root'), ...grounds.filter(({ hidden }) => !hidden)];
  for (const [index, layer] of layers.entries()) layer?.toggleAttribute('inert', index < layers.length - 1);
}

/** A hidden ground keeps its content, and leaves focus and touches to the others. */
export function hideGround(ground: HTMLElement, isHidden: boolean) {
  if (ground.hidden === isHidden) return;
  ground.hidden = isHidden;
  ground.style.display = isHidden ? 'none' : 'flex';
  arrange();
}

const isField = (element: Element) => element.matches('input, textarea');

/** Lays a window's ground above all others; returns the function that removes it. */
export function openGround(ground: HTMLElement) {
  const before = document.activeElement;
  ground.style.cssText = 'position:fixed;inset:0;display:flex;z-index:1;outline:none';
  ground.tabIndex = -1;
  document.body.append(ground);
  grounds.push(ground);
  arrange();
  // The focus moves after this render, because focus listeners may cause another one.
  queueMicrotask(() => {
    if (!ground.contains(document.activeElement)) ground.focus({ preventScroll: true });
  });
  return () => {
    grounds.splice(grounds.indexOf(ground), 1);
    ground.remove();
    arrange();
    queueMicrotask(() => {
      // A focused field would bring its keyboard up again.
      if (before instanceof HTMLElement && !isField(before)) before.focus({ preventScroll: true });
    });
  };
}
