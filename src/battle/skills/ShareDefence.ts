/*
 * Moves units that take over damage in front of the hero they cover, then sends them back to their
 * own places. Both directions pick the movers through `stepping`, so whoever went out is also
 * considered for the way home. Positions come from `units`, not from anything remembered here.
 */
import type { DamageShare, SkillBody } from '../BattleStepRecord';
import { buffRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';
import { type Done, whenAll } from '../play/flow';

const STEP = 0.05;
/** The mark of buffs whose carriers share from where they stand. */
const STAYS = 1;

/** Those who take damage for others step in front of them. */
export class ShareDefence {
  constructor(private readonly play: battle3dPlay) {}

  playToShareDefHero({ defHeroInfoArr = [] }: SkillBody): void {
    for (const target of defHeroInfoArr) {
      const home = this.play.units.getHero(target.id) && this.play.units.getPositionById(target.id);
      if (!home) continue;
      // A copy, so the hero's own position is untouched: one unit along x, to the right for team 1
      // and to the left for team 2.
      const to = { ...home, x: home.x + (target.teamId === 1 ? 1 : -1), z: home.z + 0.001 };
      for (const { id } of this.stepping(target)) {
        const view = this.play.units.view(id);
        view?.playMove(STEP, to, () => view.playShareAnim());
      }
    }
  }

  playBackShareDefHero({ defHeroInfoArr = [] }: SkillBody, done: Done): void {
    const { units, fight } = this.play;
    // A set, because one unit may cover several targets but should walk home once.
    const ids = new Set(defHeroInfoArr.flatMap((target) => this.stepping(target).map(({ id }) => id)));
    // Units without a view or already dead are left out.
    const back = [...ids].filter((id) => units.view(id) && !fight?.isDieMecha(id));
    whenAll(
      back,
      (id, home) => {
        const view = units.view(id)!;
        view.playAnimationIdle();
        view.playMove(STEP, units.getPositionById(id)!, home);
      },
      done,
    );
  }

  private stepping({ id, shareDefHeroInfoArr = [] }: SkillBody['defHeroInfoArr'][number]): DamageShare[] {
    // A share held by the target itself needs no step either.
    const stays = ({ buffId }: DamageShare) => buffRow(buffId)?.getValFromColName('special')?.includes(STAYS);
    return shareDefHeroInfoArr.filter((share) => share.id !== id && !stays(share));
  }
}
