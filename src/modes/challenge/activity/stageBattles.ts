import { battleModes, type Settlement } from '@/battle/battleModes';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { isPrescribing } from '@/formation/prescribedUnits';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { sendMsg } from '@/timed/activityRequests';
import type { ActivityType } from '@/timed/activityTypes';

/** What the server is asked for. */
const MODE = { battle: 1, settle: 2 };

/**
 * Fights the stages of a kind of activity, which line-ups and battles know by the same record, and leads back to the
 * activity:
 *
 *     stageBattles(BATTLE_SCENE.STORY, ActivityType.plotChallenge, 'activityStory');
 */
export function stageBattles(
  scene: BATTLE_SCENE,
  type: ActivityType,
  record: 'activityStory' | 'activityInfinite',
  fought?: () => void,
): void {
  battleModes[scene] = {
    start({ [record]: stage, battleData }, failed) {
      // Line-ups of units that the stage lends are saved nowhere: the server is told.
      const lent = isPrescribing(scene) ? { battleData: battleData[0] } : {};
      sendMsg(type, { ...stage!, mode: MODE.battle, ...lent }, () => {}, failed, true);
    },

    end({ mapId, place }, settled, failed) {
      const args = { activityId: place[record]!.activityId, mode: MODE.settle, mapId };
      const answered = ({ result }: { result: Settlement }): void => {
        settled(result);
        fought?.();
      };
      sendMsg<Settlement>(type, args, answered, failed);
    },

    back({ [record]: stage }, _settlement, done) {
      ActivityHelper.openUIByActivityId(stage!.activityId);
      done();
    },
  };
}
