/** Milliseconds that a lost graphics context has to come back. */
const PATIENCE = 5000;

/**
 * Takes away what the page says while it loads. It covers the game again once there is nothing to draw that on: nobody
 * shall play blind.
 */
export function sayWhenBlind(canvas: HTMLCanvasElement, words: Element): void {
  words.remove();
  let timer: ReturnType<typeof setTimeout> | undefined;
  canvas.addEventListener('webglcontextlost', () => {
    timer = setTimeout(() => document.body.append(words), PATIENCE);
  });
  canvas.addEventListener('webglcontextrestored', () => {
    clearTimeout(timer);
    words.remove();
  });
}
