/*
 * Opens activity 5420 through ActivityPanel, rather than naming the page's own class.
 */
import { ActivityPanel } from '@/timed/ActivityPanel';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(ActivityPanel)!.setActivityId(5420));
