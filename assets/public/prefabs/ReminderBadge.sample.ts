/*
 * Previews the badge with a count of 12.
 */
import { ReminderBadge } from '@/player/ReminderBadge';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(ReminderBadge)!.setReminder(12));
