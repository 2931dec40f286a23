import { virtualRankHelper } from '@/activities/festival/panels/virtualRankHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { RankRewardBand } from '@/rankings/rankList';
import { activityRows } from '@/timed/activityRows';
import { ActivityType } from '@/timed/activityTypes';
import { combatRankHelper, type RankTask } from './combatRankHelper';

/** What the screens of a ranking have to know of its activity. */
interface RankKind {
  red: Red;
  getTasks(activityId: number): RankTask[];
  getBands(activityId: number): readonly RankRewardBand[];
  /** The text keys of a score, alone and as a caption. */
  score: string;
  caption: string;
}

const combat: RankKind = {
  red: Red.combatRankTask,
  getTasks: combatRankHelper.getTasks,
  getBands: (activityId) => activityRows(activityId, 'event_rank_power'),
  score: '5_pveMine_15',
  caption: '1_carrier_10042',
};

const points: RankKind = {
  red: Red.VIRTUALRANK,
  getTasks: virtualRankHelper.getTasks,
  getBands: (activityId) => activityRows(activityId, 'event_vd_rank'),
  score: '11_activity166',
  caption: '11_activity165',
};

export const rankKindOf = (type?: ActivityType): RankKind => (type === ActivityType.virtualRanking ? points : combat);
