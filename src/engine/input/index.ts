export { makeTouchEvent, NodeTouchEvent, routeOf, TouchCapture, TouchPoint, TouchType } from './event';
export { drag, press, tap, typeInto } from './hand';
export { KeyEvent, pressKey } from './keys';
export { DRAG_DISTANCE, touchInput } from './touches';
