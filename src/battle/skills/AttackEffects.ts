/*
 * Plays the effects that accompany an attack and puts each where its table entry wants it: on the
 * caster, on the targets, in the middle of a side or on the whole screen. Effects on units go
 * through the unit's view, those of a side go to the field, and those of the screen are sent as an
 * event. One effect is treated apart by its name, because it runs across the field and must be
 * sorted by depth among the units while it lives.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { BattleStateMgr, EffectPos } from '../BattleStateMgr';
import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import { FRAMES } from '../play/animationEvents';
import type { battle3dPlay } from '../play/battle3dPlay';
import { run } from '../play/pace';
import type { ActingView, EffectSpineInfo, OnEnd, OnEvent } from '../play/roles';
import { EFFECT_PATH } from '../views/SpineView';
import { asEffect } from './HitEffects';

/** This one travels from the unit to the row of its target. */
const TRAVELLING = '21516_skill1_atk1';

/** What lights up around the one who acts, and where it aims. */
export class AttackEffects {
  constructor(private readonly play: battle3dPlay) {}

  playAttackEffect(step: BattleStepRecord, body: SkillBody, row: SkillRow): void {
    const { teamId } = body;
    for (const entry of BattleStateMgr.parseAttackEffect(row)) {
      const effect = asEffect(entry);
      // Asked before the position, so this effect travels whatever position its row gives.
      if (effect.spineName === TRAVELLING) this.play_21516_skill1_atk(body, effect);
      else if (entry.pos === EffectPos.caster) this.actor(step, body)?.playAttackEffect(effect, true);
      else if (entry.pos === EffectPos.enemies) this.playTeamAttackEffect(teamId, 3 - teamId, effect);
      else if (entry.pos === EffectPos.targets) this.onTargets(body, effect);
      else if (entry.pos === EffectPos.team) this.playTeamAttackEffect(teamId, teamId, effect);
      else this.onScreen(teamId, effect);
    }
  }

  /** Casters of EX skills show no effects of their own. */
  private actor({ skill, reinforceSkill }: BattleStepRecord, { id }: SkillBody): ActingView | null | undefined {
    // A normal skill takes the view of a unit on the field, a reinforcing one that of the
    // reinforcement. Any other step gives nothing, and the caller then skips the effect.
    const { units } = this.play;
    if (skill) return units.view(id);
    return reinforceSkill && units.heroReinforceMap.get(id)?.view;
  }

  private onTargets({ teamId, defHeroInfoArr = [], defIdArr = [] }: SkillBody, effect: EffectSpineInfo): void {
    const { units, fight } = this.play;
    // The Set gives a target that is listed for several hits the effect only once. Without hit
    // details the plain ids of the targets serve.
    const ids = defHeroInfoArr.length > 0 ? new Set(defHeroInfoArr.map(({ id }) => id)) : defIdArr;
    // A target can be on the caster's own side, so its team is compared for each one.
    for (const id of ids) units.view(id)?.playAttackEffect(effect, fight?.getHeroTeamIdById(id) === teamId);
  }

  private onScreen(teamId: number, { spineName, animName }: EffectSpineInfo): void {
    const path = EFFECT_PATH + spineName;
    EventManager.Event.emit(EventKeyEnum.battleTopSpine, {
      path,
      animName,
      loop: false,
      cbEnd: null,
      filpX: teamId === 2,
    });
  }

  /** In the middle of a side. */
  playTeamAttackEffect(
    flipTeam: number,
    centreTeam: number,
    { down, ...effect }: EffectSpineInfo,
    onEvent?: OnEvent | null,
    onEnd?: OnEnd | null,
  ): void {
    // `down` only chooses between the two layers and is taken out of what is passed on.
    const { _areaAtkRoot, _areaAtkRootB } = this.play.$ui;
    this.play.playFieldEffect({
      ...effect,
      parent: down ? _areaAtkRootB : _areaAtkRoot,
      at: FormationCfg.getTeamCenter3DPos(centreTeam),
      flip: flipTeam === 2,
      onEvent,
      onEnd,
    });
  }

  /** Drawn among the units, for it runs between them. */
  private play_21516_skill1_atk(body: SkillBody, { spineName, animName }: EffectSpineInfo): void {
    const { play } = this;
    const from = play.units.getHero(body.id);
    // Without a target the effect still plays, but stays where it began.
    const target = body.defHeroInfoArr?.[0];
    if (!from) return;
    const { depthAtkSpineNodes } = play.order;
    // Both callbacks below use `node`, so they must not run before this call has returned.
    const node = play.playFieldEffect({
      parent: play.$ui._mechaRoot,
      at: from.position,
      flip: body.teamId === 2,
      spineName,
      animName,
      onEvent: (_, { name, stringValue }) => {
        const to = name.trim() === 'move4' && target && play.units.getPositionById(target.id);
        // Only the depth changes: from z 2 to a target at z -1 it travels by -3. The event's text
        // is the time in frames, and an unreadable one counts as 0.
        if (to) run(tween(node).by((Number.parseFloat(stringValue) || 0) / FRAMES, { z: to.z - from.z }));
      },
      // Takes out exactly the node that is added below; a finished effect left in the list would
      // still be sorted.
      onEnd: () => depthAtkSpineNodes.splice(depthAtkSpineNodes.indexOf(node), 1),
    });
    // From here on the effect is sorted by depth together with the units.
    depthAtkSpineNodes.push(node);
  }
}
