import { TimeTool } from '@/core/TimeTool';
import type { Node } from '@/engine';
import { countdown } from '@/ui/widgets/countdown';
import { huntRules } from './huntRules';

/** Keeps a label at how long somebody has been waiting for others; nobody does so beyond the period. */
export function showWaitingTime(label: Node, since: number): void {
  const { endTime } = huntRules.getTimeInfo();
  const words = (left: number) => ({ str: '9_hunt_118', params: [TimeTool.getStrHHmmss(endTime - left - since)] });
  countdown(label, endTime, { words });
}
