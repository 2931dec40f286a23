/*
 * Switches the popup on for the preview, because its root node starts inactive.
 */
import { sample } from '../../../../tools/preview/sample';

/**
 * Nothing else is filled in here; the component gets no data from this sample.
 */
export default sample((node) => {
  node.active = true;
});
