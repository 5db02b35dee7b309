/** The elements that hold the open windows, the topmost last. */
const windowLayers: HTMLElement[] = [];

/** Only the topmost visible window takes focus and touches, or the app if there is none. */
function updateInertLayers() {
  const layers = [document.getElementById('root'), ...windowLayers.filter(({ hidden }) => !hidden)];
  for (const [index, layer] of layers.entries()) layer?.toggleAttribute('inert', index < layers.length - 1);
}

/** A hidden window keeps its content, and leaves focus and touches to the others. */
export function setLayerHidden(layer: HTMLElement, isHidden: boolean) {
  if (layer.hidden === isHidden) return;
  layer.hidden = isHidden;
  layer.style.display = isHidden ? 'none' : 'flex';
  updateInertLayers();
}

const isField = (element: Element) => element.matches('input, textarea');

/** Lays a new window's element above all others; returns the function that removes it. */
export function addLayer(element: HTMLElement) {
  const previousFocus = document.activeElement;
  element.style.cssText = 'position:fixed;inset:0;display:flex;z-index:1;outline:none';
  element.tabIndex = -1;
  document.body.append(element);
  windowLayers.push(element);
  updateInertLayers();
  // The focus moves after this render, because focus listeners may cause another one.
  queueMicrotask(() => {
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  });
  return () => {
    windowLayers.splice(windowLayers.indexOf(element), 1);
    element.remove();
    updateInertLayers();
    queueMicrotask(() => {
      // A focused field would bring its keyboard up again.
      if (previousFocus instanceof HTMLElement && !isField(previousFocus)) previousFocus.focus({ preventScroll: true });
    });
  };
}
