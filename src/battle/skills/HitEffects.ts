/*
 * Plays the effects that appear where an action hits, on single units or in the middle of a side.
 * Unless a missile brings its own effect, `playAll` reads the entries of the skill's row for the
 * given hit index and sends each by its position to the caster, the targets or a team. Nothing is
 * kept between calls.
 */
import { FormationCfg } from '@/formation/FormationCfg';
import { BattleStateMgr, EffectPos, type SkillEffectEntry } from '../BattleStateMgr';
import type { SkillBody, SkillTarget } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';
import type { EffectSpineInfo } from '../play/roles';
import { effectScale } from '../views/unitTables';

export const asEffect = ({ spine, anim, down }: SkillEffectEntry): EffectSpineInfo => ({
  spineName: spine,
  animName: anim,
  down,
});

/** What lights up where an action hits. */
export class HitEffects {
  constructor(private readonly play: battle3dPlay) {}

  /** A missile brings its own effect, `hitEffect`. */
  playHitEffect(body: SkillBody, target: SkillTarget, row: SkillRow, hitEffect: string, hitIndex: number): void {
    // An empty `hitEffect` falls back to the entries of the row.
    if (hitEffect) this.onUnit(body, target.id, { spineName: hitEffect, animName: 'skill0' });
    else this.playAll(body, row, hitIndex, [target.id], target.teamId);
  }

  /** Of an action that touches units without changing them. */
  playHitEffectByDefIdArr(body: SkillBody, row: SkillRow, hitIndex: number): void {
    // Teams are 1 and 2, so `3 - teamId` gives the other one: 3 - 1 = 2, 3 - 2 = 1.
    this.playAll(body, row, hitIndex, body.defIdArr ?? [], 3 - body.teamId);
  }

  /**
   * `ids` matters just to entries at the targets; caster and team entries play once each, however
   * many ids come in.
   */
  private playAll(body: SkillBody, row: SkillRow, hitIndex: number, ids: readonly number[], otherTeam: number): void {
    for (const entry of BattleStateMgr.parseHitEffectByHitIndex(row, hitIndex)) {
      const effect = asEffect(entry);
      if (entry.pos === EffectPos.caster) this.onUnit(body, body.id, effect);
      else if (entry.pos === EffectPos.enemies) this.playTeamHitEffect(body.teamId, otherTeam, effect);
      else if (entry.pos === EffectPos.targets) for (const id of ids) this.onUnit(body, id, effect);
      else if (entry.pos === EffectPos.team) this.playTeamHitEffect(body.teamId, body.teamId, effect);
    }
  }

  private onUnit({ teamId }: SkillBody, id: number, effect: EffectSpineInfo): void {
    const { units, fight } = this.play;
    // A unit without a view is skipped. The flag is true when the unit hit belongs to the acting
    // side.
    units.view(id)?.playHitEffect(effect, fight?.getHeroTeamIdById(id) === teamId);
  }

  /** In the middle of a side. */
  private playTeamHitEffect(flipTeam: number, centreTeam: number, { down, ...effect }: EffectSpineInfo): void {
    const { _areaHitRoot, _areaHitRootB } = this.play.$ui;
    this.play.playFieldEffect({
      ...effect,
      parent: down ? _areaHitRootB : _areaHitRoot,
      at: FormationCfg.getTeamCenter3DPos(centreTeam),
      flip: flipTeam === 1,
      stretch: effectScale(effect.spineName),
    });
  }
}
