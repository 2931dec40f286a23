import { Invoke } from '@/core/services';
import { pvpColstarCfgMgr as cfg } from '@/modes/pvp_cross/star_map/pvpColstarCfgMgr';
import { pvpColstarData as war } from '@/modes/pvp_cross/star_map/pvpColstarData';
import { giving, type Sample } from './sample';

/** The player has read the guide, and the first team stands at the front. */
function takePart(done: () => void): void {
  Invoke.userData.getUserInfo().userColstarData!.bStrategyReward = true;
  war.checkFirstEnter(() => {
    const [from] = front();
    const { userId } = Invoke.userData.getUserInfo();
    const teamMap = { 0: { strongPointId: from } };
    war.mergeData({ mapDataMap: { userGameDataMap: { [userId!]: { teamMap } } } }, false);
    done();
  });
}

/** A point of the player's camp, and one beside it on which others stand. */
function front(): number[] {
  const isOwn = (id: number): boolean => war.isFriendly(war.getPointCampId(id));
  const ways = cfg.getAllPointIds().flatMap((from) => cfg.getPointConnect(from).map(({ id: to }) => [from, to]));
  const open = ways.filter(([from, to]) => isOwn(from) && !cfg.isCamp(from) && !isOwn(to));
  return open.find(([, to]) => war.getPointTeamCount(to) > 0) ?? open[0] ?? [];
}

export const onStarMap: Sample = { prepare: () => takePart(() => {}), settle: 2 };

const crowded = (): number | undefined =>
  cfg
    .getAllPointIds()
    .find((id) => !cfg.isCamp(id) && !war.isFriendly(war.getPointCampId(id)) && war.getPointTeamCount(id));

/** With room for more. */
const quiet = (): number | undefined => {
  const own = cfg.getAllPointIds().filter((id) => !cfg.isCamp(id) && war.isFriendly(war.getPointCampId(id)));
  return own.sort((a, b) => war.getPointTeamCount(a) - war.getPointTeamCount(b))[0];
};

const PLACES = { own: quiet, next: () => front()[1], enemy: crowded };

/** For screens about a point: one of the camp's, one beside it that can be attacked, or one on which enemies stand. */
export const atPoint = (place: keyof typeof PLACES): Sample => ({
  give: (node) => takePart(() => node.isValid && giving(PLACES[place]())(node)),
  settle: 5,
});
