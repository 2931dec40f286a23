/*
 * Opens the pass for a fixed activity id through its base panel.
 */
import { ActivityPanel } from '@/activities/framework/ActivityPanel';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(ActivityPanel)!.setActivityId(5421));
