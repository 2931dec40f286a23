export { makeTouchEvent, NodeTouchEvent, TouchCapture, TouchPoint, TouchType } from './event';
export { drag, press, tap } from './hand';
export { DRAG_DISTANCE, touchInput } from './touches';
