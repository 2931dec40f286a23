import { Invoke } from '@/core/services';
import { HOUR } from '@/core/TimeTool';
import type { Node } from '@/engine';
import type { ActivityInfo } from './activityTypes';

/** The last part of a ranking, in which it is decided. */
const LAST_HOUR = HOUR;
const FORMAT = 'YYYY/MM/DD HH:mm';

/** Says whether a ranking is in its first phase or in its last hour, and from when to when that lasts. */
export function showPhase(label: Node, { startTime = [], endTime = [] }: ActivityInfo): void {
  const { userData } = Invoke;
  const end = userData.getActivityTime(endTime);
  const turn = end - LAST_HOUR;
  const isLast = userData.getServerTime() >= turn;
  const span = isLast ? [turn, end] : [userData.getActivityTime(startTime), turn];
  const text = span.map((time) => userData.getServerMomentBy(time).format(FORMAT)).join(' ~ ');
  label.$i18nLabel.init(isLast ? '11_activity19' : '11_activity18', [text]);
}
