/**
 * Counts animation frames and writes the rate into an element fixed over the page. The variable
 * holds the element on show and also tells the counting loop whether to go on.
 */
let box: HTMLElement | null = null;

/** Shows over the game how many frames a second the page gets. */
export function showStatistics(isShown: boolean): void {
  // Showing twice keeps the first element, and hiding without one does nothing.
  if (!isShown || box || typeof document === 'undefined') {
    if (!isShown) {
      box?.remove();
      box = null;
    }
    return;
  }
  const shown = document.createElement('div');
  Object.assign(shown.style, { position: 'fixed', left: '8px', bottom: '8px', color: '#0f0', font: '14px monospace' });
  document.body.append(shown);
  box = shown;
  let frames = 0;
  let since = performance.now();
  const count = (now: number): void => {
    // Compares with its own element and not with null: after a quick hide and show, the old loop
    // ends and leaves the counting to the new one.
    if (box !== shown) return;
    requestAnimationFrame(count);
    frames++;
    if (now - since < 1000) return;
    // Divides by the time that really passed: 90 frames in 1500 ms give 60.
    shown.textContent = `${Math.round((frames * 1000) / (now - since))} fps`;
    [frames, since] = [0, now];
  };
  requestAnimationFrame(count);
}
