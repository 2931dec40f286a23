import type { Vec2 } from '../core/values';
import { view } from '../core/view';
import { TouchPoint } from '../input/event';
import { pressKey } from '../input/keys';
import { touchInput } from '../input/touches';
import { isTyping } from './textInput';

const secondsOf = ({ timeStamp }: Event): number => timeStamp / 1000;

/** Turns the pointers over the canvas into touches of the layout, and the page's keys into key events. */
export function listenToInput(canvas: HTMLCanvasElement): void {
  canvas.style.touchAction = 'none';
  let area = canvas.getBoundingClientRect();

  /** From a place on the page to layout units and to pixels of the canvas, both from its lower left corner. */
  const placesAndTime = (event: PointerEvent): [layout: Vec2, window: Vec2, time: number] => {
    const x = event.clientX - area.left;
    const y = area.bottom - event.clientY;
    const width = area.width || 1;
    const height = area.height || 1;
    return [
      { x: (x * view.width) / width, y: (y * view.height) / height },
      { x: (x * canvas.width) / width, y: (y * canvas.height) / height },
      secondsOf(event),
    ];
  };

  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0) return;
    const endsTyping = isTyping();
    // Whoever hears the touch must find the typed text complete.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    area = canvas.getBoundingClientRect();
    TouchPoint.scale = Math.min(1, area.height / view.height);
    canvas.setPointerCapture(event.pointerId);
    touchInput.press(event.pointerId, ...placesAndTime(event));
    // Whoever puts the keyboard away beside a dialog would lose the text if that closed it.
    if (endsTyping) touchInput.spareGround(event.pointerId);
  });
  canvas.addEventListener('pointermove', (event) => {
    // Browsers keep the moves of a frame back; some don't tell them one by one.
    const moves = event.getCoalescedEvents?.() ?? [];
    for (const move of moves.length > 0 ? moves : [event]) touchInput.move(event.pointerId, ...placesAndTime(move));
  });
  canvas.addEventListener('pointerup', (event) => touchInput.release(event.pointerId, ...placesAndTime(event)));
  // Browsers send a mouse after each finger. It would take the focus from the text field that the finger has opened.
  canvas.addEventListener('mousedown', (event) => isTyping() && event.preventDefault());
  canvas.addEventListener('pointercancel', (event) => touchInput.cancel(event.pointerId, secondsOf(event)));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  window.addEventListener('blur', (event) => touchInput.cancelAll(secondsOf(event)));

  window.addEventListener('keydown', (event) => {
    if (event.target === document.body || event.target === canvas) pressKey(event.code, event.repeat);
  });
}
