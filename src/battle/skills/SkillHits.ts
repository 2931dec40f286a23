/*
 * Turns the hits of a skill's animation into numbers, reactions and delayed ticks on the units'
 * views. A hit is matched to a segment or a percentage, then goes target by target through one
 * private path that splits the loss over armour, shields and hit points. How far a target has been
 * shown is written on its own record, so hits must come in order and not twice. Hits named in
 * CLOSING also start the gains and losses that follow.
 */
import { logger } from '@/core/Logger';
import type { SkeletonEvent } from '@/engine';
import type { BattleStepRecord, DamageShare, SkillBody, SkillTarget } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';
import type { HeroDamageInfo, UnitView } from '../play/roles';
import { isMultiSegment, layLoss, lossWithin, type Pool, partOf, type Span, takeShare, withShares } from './damage';
import { HitEffects } from './HitEffects';
import { TeamPools } from './TeamPools';

/** The hits at which units catch up with the play state. */
const CLOSING = ['hit_end', 'combo', 'missile_end'];
/** Real seconds between the numbers that follow a hit. */
const TICK = 0.1;
const FORBIDDEN = '5_battleForbidCure';

/** How a loss shows by what takes it. */
const FLAGS = {
  hpArmor: 'bArmor',
  hpShield: 'bShield',
  lifeShield: 'bLifeShield',
  atkShield: 'bAtkShield',
  hp: 'isBuffDamage',
} as const;

/**
 * The keys of SkillTarget that hold lists of numbers; `-?` keeps undefined out of the resulting
 * union.
 */
type ListKey = {
  [K in keyof SkillTarget]-?: NonNullable<SkillTarget[K]> extends number[] ? K : never;
}[keyof SkillTarget];

interface AfterHit {
  losses: readonly (readonly [ListKey, Pool])[];
  gains: ListKey;
}

const ON_TARGET: AfterHit = {
  losses: [
    ['defSubHpShieldArr', 'hpShield'],
    ['defSubHpArmorArr', 'hpArmor'],
    ['defSubLifeShieldArr', 'lifeShield'],
    ['defSubAtkShieldArr', 'atkShield'],
    ['defSubHpArr', 'hp'],
  ],
  gains: 'defAddHpArr',
};
/**
 * These lists stand on the targets' records though the actor is the one who changes, so showTick
 * adds them up over the targets.
 */
const ON_ACTOR: AfterHit = {
  losses: [
    ['atkSubHpShieldArr', 'hpShield'],
    ['atkSubLifeShieldArr', 'lifeShield'],
    ['atkSubAtkShieldArr', 'atkShield'],
    ['atkSubHpArmorArr', 'hpArmor'],
    ['atkSubHpArr', 'hp'],
  ],
  gains: 'atkAddHpArr',
};

/** Shows the changes of a report on the units, hit by hit. */
export class SkillHits {
  readonly effects: HitEffects;
  readonly pools: TeamPools;

  constructor(private readonly play: battle3dPlay) {
    this.effects = new HitEffects(play);
    this.pools = new TeamPools(play);
  }

  // ---- A hit of an animation

  /** A "combo" shows a whole segment, any other hit the fraction that its text says. */
  playHitHeros(step: BattleStepRecord, body: SkillBody, row: SkillRow, event: SkeletonEvent, hitIndex: number): void {
    if (event.name.trim() === 'combo') {
      const segments = isMultiSegment(body) ? body.c_defSegmentArr : null;
      // What only leaves something on them hits nobody, and lights them up all the same.
      if (segments?.some((targets) => targets.length > 0)) {
        logger.log(this, `--------多段伤害，第${hitIndex + 1}段`);
        // An index past the last segment shows nothing, and the return keeps the hit from being
        // dealt by percentage as well. Segments carry amounts of their own, hence the full 100.
        const targets = segments[hitIndex];
        if (targets) this.defHeroInfoArrDeal(step, body, targets, 100, row, 'combo', hitIndex);
        return;
      }
      if (!isMultiSegment(body)) logger.error(this, '-----spine事件为多段伤害，战报hitNum字段有误。');
    }
    this.playShipHeroHitEffect(step, body, row, event, hitIndex);
  }

  /** Ships have no segments. */
  playShipHeroHitEffect(
    step: BattleStepRecord,
    body: SkillBody,
    row: SkillRow,
    { name, stringValue }: SkeletonEvent,
    hitIndex: number,
  ): void {
    const { defHeroInfoArr: targets = [] } = body;
    if (targets.length === 0) this.effects.playHitEffectByDefIdArr(body, row, hitIndex);
    // "0.25" gives 25. Text that is no number gives 0, an empty span: no amounts show, but the
    // reaction still plays and a closing hit still starts what follows.
    const percent = (Number.parseFloat(stringValue) || 0) * 100;
    this.defHeroInfoArrDeal(step, body, targets, percent, row, name.trim(), hitIndex);
  }

  /** Applies what nobody acts out. */
  passiveDefHeroInfoDeal(step: BattleStepRecord, body: SkillBody): void {
    const { defHeroInfoArr: targets = [] } = body;
    for (const target of targets) this._defHeroInfoDeal(step, body, target, 100, 'hit_end', 0);
    this.atkSubAddHp(step, body, targets, 'hit_end');
  }

  private defHeroInfoArrDeal(
    step: BattleStepRecord,
    body: SkillBody,
    targets: readonly SkillTarget[],
    percent: number,
    row: SkillRow,
    hitName: string,
    hitIndex: number,
  ): void {
    for (const target of targets) this.defHeroInfoDeal(step, body, target, percent, row, '', hitName, hitIndex);
    this.atkSubAddHp(step, body, targets, hitName);
  }

  // ---- A hit on one target

  defHeroInfoDeal(
    step: BattleStepRecord,
    body: SkillBody,
    target: SkillTarget,
    percent: number,
    row: SkillRow,
    hitEffect: string,
    hitName: string,
    hitIndex: number,
  ): void {
    this.effects.playHitEffect(body, target, row, hitEffect, hitIndex);
    this._defHeroInfoDeal(step, body, target, percent, hitName, hitIndex);
  }

  private _defHeroInfoDeal(
    step: BattleStepRecord,
    body: SkillBody,
    target: SkillTarget,
    wanted: number,
    hitName: string,
    hitIndex: number,
  ): void {
    const { play } = this;
    const view = play.units.view(target.id);
    if (!view) return;
    const isActor = target.id === body.id;
    const isClosing = CLOSING.includes(hitName);
    // A segment's records start at 0, while other hits go on from what takeShare has stored on the
    // target. A gain of 200 with hits of 30 and 70 percent gives spans 0 to 30 and 30 to 100,
    // showing 60, then 200 - 60 = 140.
    const { span, hp } = isMultiSegment(body)
      ? { span: { from: 0, to: wanted }, hp: partOf(target.hp, wanted) }
      : takeShare(target, wanted, (message) => {
          logger.error(this, `${message}${step.index}, ${body.skillId}, ${play.units.getHeroId(body.id)}`);
        });
    const isShown = span.to > span.from;
    this.react(view, body, target);
    this.showLoss(view, target, span);
    if (isShown && hp > 0) {
      logger.log(this, '--------技能加血:', hp);
      view.playDamage({ hp });
    }
    // A gain is checked at once, a loss only on a closing hit. The actor is left out, as in
    // checkSkillHp.
    if (!isActor && (isClosing || (isShown && hp > 0))) view.checkMechaDie();
    if (target.bForbidCure) view.playCustomText(FORBIDDEN);
    // showShare takes from the side's pools, so a hit with an empty span must not reach it.
    if (isShown) for (const share of target.shareDefHeroInfoArr ?? []) this.showShare(share, target, span);
    if (!isClosing) return;
    this.showAfterHit(target.id, [target], ON_TARGET);
    // modifyHp.hitCount counts segments from 1: combo hit 0 is segment 1, and the other closing
    // names stand for segment 1 too.
    this.playAfterModifyHp(body, hitName === 'combo' ? hitIndex + 1 : 1);
  }

  /**
   * One target that shares damage with itself keeps the hit animation from all targets of the
   * body. Losses of the actor itself, or with bForbidCure, play none either.
   */
  private react(view: UnitView, { id, defHeroInfoArr = [] }: SkillBody, target: SkillTarget): void {
    const sharesItself = ({ id: own, shareDefHeroInfoArr = [] }: SkillTarget) =>
      shareDefHeroInfoArr.some((share) => share.id === own);
    const isHurt = target.hp < 0 && !target.bForbidCure && target.id !== id;
    if (isHurt && !defHeroInfoArr.some(sharesItself)) view.playHitAnim();
    if (target.hp <= 0 && target.bMiss) view.playMiss();
  }

  private showLoss(view: UnitView, target: SkillTarget, span: Span): void {
    const { teamId, bHpCache, bCritHit, restrain } = target;
    if (target.bSacerd && target.hp < 0) {
      // Goes past the layers and the side's pools as one number. Both ends of a span are floored
      // so that the parts add up: -5 shows -3 for 0 to 50 and -2 for 50 to 100.
      show(view, { hp: lossWithin(target.hp, span), bSacerd: 1, restrain });
      return;
    }
    // layLoss also notes on the target what its layers have taken, so it may run only once for a
    // hit. When the changes sum to a gain it gives zeros, which show drops.
    const { hp, ...protection } = layLoss(target, span);
    for (const pool of ['hpArmor', 'hpShield', 'lifeShield', 'atkShield'] as const) {
      this.lose(view, teamId, pool, protection[pool]);
    }
    show(view, { hp, bHpCache, bCritHit, restrain });
  }

  /** Shows what a unit takes for the target. */
  private showShare(share: DamageShare, { bCritHit }: SkillTarget, span: Span): void {
    const view = this.play.units.view(share.id);
    if (!view) return;
    const part = (change = 0) => lossWithin(change, span);
    if (share.bSacerd && share.hp < 0) show(view, { hp: part(share.hp), bSacerd: 1 });
    else show(view, { hp: part(share.hp), bCritHit: share.bCritHit || bCritHit });
    // What the side takes is gone for the hits to come.
    if (share.hpShield) share.hpShield = this.pools.playTeamShield(share.teamId, share.hpShield);
    if (share.hpArmor) share.hpArmor = this.pools.playTeamArmor(share.teamId, share.hpArmor);
    // Parts are cut from what the side let through: with -100 on the shield and 40 in the side's
    // pool, -60 is left, and a hit from 0 to 50 shows -30.
    for (const pool of ['hpShield', 'lifeShield', 'atkShield', 'hpArmor'] as const) {
      show(view, { hp: part(share[pool]), [FLAGS[pool]]: 1 });
    }
  }

  /** A loss of one of a unit's pools; the side's own takes its part first. */
  private lose(view: UnitView, teamId: number, pool: Pool, loss: number): void {
    const { pools } = this;
    // Only hpShield and hpArmor have a pool of the side; other losses stay whole. A shield loss of
    // -50 against 30 in the side's pool leaves -20 for the unit.
    let rest = loss;
    if (pool === 'hpShield') rest = pools.playTeamShield(teamId, loss);
    else if (pool === 'hpArmor') rest = pools.playTeamArmor(teamId, loss);
    show(view, { hp: Math.floor(rest), [FLAGS[pool]]: 1 });
  }

  // ---- What follows a hit

  /** What the one who acts gains and loses by hitting these targets. */
  atkSubAddHp(step: BattleStepRecord, body: SkillBody, targets: readonly SkillTarget[], hitName: string): void {
    if (step.skill && CLOSING.includes(hitName)) this.showAfterHit(body.id, targets, ON_ACTOR);
  }

  private showAfterHit(id: number, targets: readonly SkillTarget[], { losses, gains }: AfterHit): void {
    const lists = [...losses.map(([list]) => list), gains];
    // The longest list sets the number of ticks; the leading 0 covers an empty list of targets,
    // where Math.max alone would give -Infinity.
    const ticks = Math.max(0, ...targets.flatMap((target) => lists.map((list) => target[list]?.length ?? 0)));
    for (let tick = 0; tick < ticks; tick++) {
      this.play.scheduleOnce(() => this.showTick(id, targets, { losses, gains }, tick), (tick + 1) * TICK);
    }
  }

  private showTick(id: number, targets: readonly SkillTarget[], { losses, gains }: AfterHit, tick: number): void {
    const { units, fight } = this.play;
    const view = units.view(id);
    if (!view) return;
    // Signs in the lists don't matter, as losses are negated below. Two targets with [10, 20] and
    // [5] show 15 in tick 0 and 20 in tick 1.
    const sum = (list: ListKey) => targets.reduce((total, target) => total + Math.abs(target[list]?.[tick] ?? 0), 0);
    for (const [list, pool] of losses) this.lose(view, fight?.getHeroTeamIdById(id) ?? 0, pool, -sum(list));
    show(view, { hp: sum(gains), isBuffDamage: 1 });
  }

  /** Changes of hit points that land with this segment. */
  private playAfterModifyHp(body: SkillBody, segment: number): void {
    const steps = body.c_afterModifyHp ?? [];
    const isDue = ({ modifyHp }: BattleStepRecord) => modifyHp?.hitCount === segment;
    const due = steps.filter(isDue);
    if (due.length === 0) return;
    // Taken off the body before playing, because a closing hit calls this once for each target and
    // the steps must not play again.
    body.c_afterModifyHp = steps.filter((step) => !isDue(step));
    for (const step of due) this.play.effects.playBuffAndOther(step);
  }

  /** Once nothing more lands, everybody shows what is left of them. */
  checkSkillHp({ id, defHeroInfoArr }: SkillBody): void {
    const ids = withShares(defHeroInfoArr).map((one) => one.id);
    for (const one of new Set(ids)) if (one !== id) this.play.units.view(one)?.checkMechaDie();
  }
}

/**
 * Drops 0 and undefined, so callers can pass every pool without asking whether it lost anything.
 */
function show(view: UnitView, change: HeroDamageInfo): void {
  if (change.hp) view.playDamage(change);
}
