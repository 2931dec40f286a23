import { guildWarHelper } from './guildWarHelper';
import { warSetting } from './season';

/** The tasks of both phases: what peace has left to claim isn't lost with the war. */
export const warTaskGroups = (): number[] => [
  ...warSetting('gvg_peace_task_group'),
  ...warSetting('gvg_war_task_group'),
];

export const warTaskIds = (): number[] =>
  guildWarHelper.getTaskForType(warTaskGroups()).flatMap((rows) => rows.map(({ task_id }) => task_id));
