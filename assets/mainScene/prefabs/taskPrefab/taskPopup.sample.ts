/*
 * Opens the popup in previews by calling `setData(101)` on its component.
 */
import { taskPopup } from '@/tasks/taskPopup';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(taskPopup)!.setData(101));
