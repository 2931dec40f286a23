import type { LearnAttrEntry } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/player/PropertyMgr';
import { pilotHelper } from '../pilot/pilotHelper';

/** The kit's `LearntRows` has so many. */
const ROWS = [0, 1, 2];

/** Shows what a driver has learnt, each attribute beside the most that a study can give of it. */
export function showLearnt($ui: Record<string, Node>, learnt: readonly LearnAttrEntry[] = [], name = ''): void {
  const { PropertyMgr } = Invoke;
  for (const row of ROWS) {
    const entry = learnt[row];
    const node = $ui[`_img_pro${name}${row}`];
    node.active = entry !== undefined;
    if (!entry) continue;
    const { id, value } = entry;
    const key = PropertyMgr.toLowerCase(id);
    const most = pilotHelper.getPilotLearnMax(id);
    $ui[`_img_bar${name}${row}`].$ProgressBar.progress = most > 0 ? Math.min(1, value / most) : 1;
    $ui[`_txt_name${name}${row}`].$i18nLabel.init(PropertyMgr.getPropertyText(key));
    $ui[`_txt_attr${name}${row}`].$Label.string = PropertyMgr.getDatasByAttrRate(key, value);
  }
}
