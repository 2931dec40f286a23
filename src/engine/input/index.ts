export { makeTouchEvent, NodeTouchEvent, TouchCapture, TouchPoint, TouchType } from './event';
export { DRAG_DISTANCE, touchInput } from './touches';
