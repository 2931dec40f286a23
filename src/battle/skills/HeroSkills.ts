/*
 * Shows a unit's skill from its announcement to the moment when the unit is home again. Sounds,
 * effects and barrages start first, then the unit's animation, whose events trigger movement,
 * aiming, camera and hits. A skill without missiles is over when its animation ends; one with
 * missiles is over when they have landed and the unit has walked back. Either way the caller's
 * callback must be reached, also when data is missing, because the battle waits for it. Between
 * steps, deaths and revivals are waited for in a similar way, but with a time limit.
 */
import { sample } from 'es-toolkit';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Node, SkeletonEvent, Vec3 } from '@/engine';
import { BattleData } from '../BattleData';
import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import type { MaskSpine } from '../field/battle3dMask';
import { FRAMES, parseShake } from '../play/animationEvents';
import type { battle3dPlay } from '../play/battle3dPlay';
import { type Done, whenAll } from '../play/flow';
import { within } from '../play/pace';
import type { UnitView } from '../play/roles';
import { EFFECT_PATH } from '../views/SpineView';
import { figureCell } from '../views/unitTables';
import { AnimationHits } from './AnimationHits';
import { launchBarrage } from './barrages';
import { playDamageTotal } from './damage';
import { Missiles, missileOf } from './Missiles';
import { moveOf } from './moves';
import { playMissileEffect21407skill1, RETURNING } from './returningMissile';
import { ShareDefence } from './ShareDefence';

/**
 * Gives the events sent from here their argument types, so that senders and listeners are checked
 * against each other.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.battle_playPilotSpine]: [teamId: number, driverId: number];
    [Event.battle3d_playHeroEffect]: [teamId: number, spineName: string];
    [Event.battle3dMask_fadeInMask]: [seconds: number];
    [Event.battle3dMask_fadeOutMask]: [seconds: number];
    [Event.battle3dMask_PlaySpine]: [spine: MaskSpine];
  }
}

declare module '@/core/tables' {
  interface DriverRow {
    /** Voices for unique skills and for EX skills, parted by commas; empty or "0" for none. */
    sound: string;
    sound_ex: string;
  }
}

/** The animation of each kind of skill, and the bones that it aims with. */
const ACTIONS: Record<string, readonly [animName: string, aim: 'bones0' | 'bones1' | 'bones2' | 'bones3']> = {
  normalSkill: ['skill0', 'bones0'],
  activeSkill: ['skill1', 'bones1'],
  uniqueSkill: ['skill2', 'bones2'],
  exSkill: ['skill3', 'bones3'],
};
/** Its active skill looks one way before it, and another behind it. */
const TURNING = '21502';

/** Seconds home for who has had no way to go. */
const BACK = 0.2;
/** Seconds of the battle after which it goes on without a unit that doesn't answer. */
const PATIENCE = 5;

/** A skill that is being shown. */
interface SkillPlayContext {
  step: BattleStepRecord;
  body: SkillBody;
  row: SkillRow;
  /**
   * The unit's own node; its position is compared with home to see whether a way back is needed.
   */
  node: Node;
  view: UnitView;
  /**
   * Counts the hits of this one animation, so it is made anew for each skill.
   */
  hits: AnimationHits;
  /** How long the way to the target was. */
  moveTime: number;
  /** Everybody else steps back for it. */
  isGreat: boolean;
  /**
   * Names of the events that have come so far; at the end they show whether the aiming events were
   * missing.
   */
  triggerEventMap: Set<string>;
  /**
   * Handed on by `end`, which must therefore be reached once on each path.
   */
  cbEnd: Done;
}

/**
 * Narrows the type as well: after it the name is a string that is neither empty nor "0".
 */
const isNamed = (effect: string | undefined): effect is string => !!effect && effect !== '0';
/**
 * A missing or unreadable number counts as 0, so a faulty event text leads to a time of 0 and not
 * to NaN.
 */
const numberIn = (text: string | undefined): number => Number.parseFloat(text ?? '') || 0;

/** Plays what units do: their animations, whose events do all the rest. */
export class HeroSkills {
  private readonly missiles: Missiles;
  private readonly shares: ShareDefence;

  constructor(private readonly play: battle3dPlay) {
    this.missiles = new Missiles(play);
    this.shares = new ShareDefence(play);
  }

  playToShareDefHero(body: SkillBody): void {
    this.shares.playToShareDefHero(body);
  }

  playBackShareDefHero(body: SkillBody, done: Done): void {
    this.shares.playBackShareDefHero(body, done);
  }

  // ---- A skill

  playHeroSkill(step: BattleStepRecord, body: SkillBody, done: Done): void {
    const { play } = this;
    // A passive skill has no animation: its results are dealt at once and the step goes on.
    if (body.bPassiveSkill) {
      play.hits.passiveDefHeroInfoDeal(step, body);
      done();
      return;
    }
    // A skin can bring a skill of its own. Without a fight the id from the record is used.
    const skillId = play.fight?.replaceSkinSkillId(body.id, body.skillId) ?? body.skillId;
    const row = Invoke.Config.getRowInfo('C_skillActive', 'id', skillId, true);
    const [view, node] = [play.units.view(body.id), play.units.getHero(body.id)];
    const who = `${step.index},  skillId:${skillId},  heroId:${play.units.getHeroId(body.id)}`;
    const kind = step.exSkill ? 'ex技能 ' : '';
    // Without row, view or node nothing can be shown, but `done` is still called, or the battle
    // would stop here.
    if (!row || !view || !node) {
      logger.error(this, `${kind}playHeroSkill 获取配置失败 index:${who}`);
      done();
      return;
    }
    logger.log(this, `${kind}playHeroSkill 机体释放技能 index:${who},  action:${row.action}`);
    // These three don't wait for one another; only the animation started last receives `done`.
    this.announce(body, row, view);
    play.attackEffects.playAttackEffect(step, body, row);
    launchBarrage(play, body, row, view);
    this.playMechaSkill(step, body, row, node, view, done);
  }

  /** The pilot speaks, and the screen shows who does something great. */
  private announce({ id, teamId }: SkillBody, { action }: SkillRow, view: UnitView): void {
    const driverId = this.play.fight?.getHeroData(id)?.driverId;
    const voices = { uniqueSkill: 'sound', exSkill: 'sound_ex' } as const;
    // The cast only satisfies the compiler. For other actions the column is undefined, and no
    // voice is looked up.
    const column = voices[action as 'uniqueSkill'];
    if (driverId && column) {
      const names = Invoke.Config.getRowAttr('driver', 'id', driverId, column, true, true);
      // One voice of the list is picked at random: "a, b" plays either a or b, trimmed of its
      // blank.
      if (isNamed(names ?? '')) AudioMgr.getInstance().playDubberSound(sample(names!.split(',')).trim());
    }
    if (action !== 'uniqueSkill') return;
    if (driverId) EventManager.Event.emit(Event.battle_playPilotSpine, teamId, driverId);
    EventManager.Event.emit(Event.battle3d_playHeroEffect, teamId, view.getSpineName());
  }

  private playMechaSkill(
    step: BattleStepRecord,
    body: SkillBody,
    row: SkillRow,
    node: Node,
    view: UnitView,
    cbEnd: Done,
  ): void {
    const { play } = this;
    // EX skills count as great whatever action their row names.
    const isGreat = row.action === 'uniqueSkill' || !!step.exSkill;
    const hits = new AnimationHits(play, step, body, row);
    const triggerEventMap = new Set<string>();
    const ctx: SkillPlayContext = {
      step,
      body,
      row,
      node,
      view,
      hits,
      moveTime: BACK,
      isGreat,
      triggerEventMap,
      cbEnd,
    };
    // The head bar and the following summon are hidden here, and `end` brings both back.
    view.setHeadBarActive(false);
    play.spotlight.setOpacityFollowSummon(body.id, 0);
    // What is dimmed here has to be undone on each way out: the mask when the animation ends or is
    // missing, the other units in `end`.
    if (isGreat) {
      play.spotlight.fadeOutOtherHero(step, body);
      EventManager.Event.emit(Event.battle3dMask_fadeInMask, 0.4);
    }
    this.playMaskSpine(row.skillBG, 2, body);
    this.playMaskSpine(row.skillLight, 3, body);
    const animName = this.animationOf(body, row, view);
    // An action without an animation sends no events, so nothing else would ever end the skill.
    // The mask is lifted and the step is closed here.
    if (!animName) {
      if (isGreat) EventManager.Event.emit(Event.battle3dMask_fadeOutMask, 0.1);
      this.end(ctx);
      return;
    }
    // Both callbacks do nothing once the play is no longer valid, since an animation can outlast
    // the battle it belongs to.
    view.playMechaSkill(
      animName,
      (_, event) => play.isValid && this.onMechaSkillEvent(ctx, event),
      () => play.isValid && this.onMechaSkillEventEnd(ctx),
    );
    if (isGreat) play.spotlight.setAllHerosVisableShadow(false);
    // From here the missiles decide when the skill is over, and the end of the animation no longer
    // does.
    if (row.missile) this.playMissileEffect(ctx, animName);
    this.addAnimationAim(ctx);
  }

  private playMaskSpine(effect: string, playLayer: number, { teamId }: SkillBody): void {
    if (!isNamed(effect)) return;
    const spinePath = EFFECT_PATH + effect;
    const bFlip = teamId === 2;
    EventManager.Event.emit(Event.battle3dMask_PlaySpine, { spinePath, animName: 'skill2', playLayer, bFlip });
  }

  private animationOf(body: SkillBody, { action }: SkillRow, view: UnitView): string | undefined {
    // All other units take the animation that belongs to the action; an unknown action gives
    // undefined, which the caller handles.
    if (view.getSpineName() !== TURNING || action !== 'activeSkill') return ACTIONS[action]?.[0];
    const { units } = this.play;
    const target = body.defHeroInfoArr?.[0] && units.getHero(body.defHeroInfoArr[0].id);
    // Positive means in front, seen from the unit's own side. For team 1 at x -3 and a target at x
    // -5 it is -2, so the target is behind and "skill1" plays. Team 2 looks the other way, hence
    // the changed sign. Without a target it is 0, which counts as in front.
    const ahead = target ? (target.x - units.getHero(body.id)!.x) * (body.teamId === 1 ? 1 : -1) : 0;
    return ahead < 0 ? 'skill1' : 'skill3';
  }

  /** Everybody is back in place, and the step is over. */
  private end(ctx: SkillPlayContext): void {
    const { body, view, isGreat, cbEnd } = ctx;
    const { spotlight } = this.play;
    // The animation may not lead home, or home may have changed.
    if (!this.isHome(ctx)) view.playBack(BACK, this.homeOf(ctx));
    // The way home above isn't waited for: the bar is back and the step may go on while the unit
    // still walks.
    view.setHeadBarActive(true);
    spotlight.setOpacityFollowSummon(body.id, 255);
    // After a great skill the callback goes along with the fading in of the others; otherwise the
    // step ends at once.
    if (isGreat) spotlight.fadeInOtherHero(body, cbEnd);
    else cbEnd();
  }

  // ---- What its animation tells

  /** By the event's name, with its text. The others are common to all who act. */
  private readonly events: Record<string, (ctx: SkillPlayContext, text: string) => void> = {
    play_ani({ view }, text) {
      logger.log(this, 'play_ani', text);
      // Several effects are parted by "|", their fields by commas: "a,b,1|c,d" plays animation b
      // of a below the unit and d of c above it.
      for (const item of text.split('|')) {
        const [spineName = '', animName = '', down] = item.split(',').map((part) => part.trim());
        view.playAttackEffect({ spineName, animName, down: down === '1' ? 1 : 0 }, true);
      }
    },
    // Without a time of its own the move takes as long as was worked out for the way; "move3"
    // brings its time in frames.
    move: (ctx) => this.playMove(ctx),
    move3: (ctx, frames) => this.playMove(ctx, { eventName: 'move3', stringValue: frames }),
    // The way back takes as long as the way there, or the default if there was none. "back2"
    // passes 0 seconds and "back3" its own frames.
    back1: (ctx) => this.playBack(ctx, ctx.moveTime),
    back2: (ctx) => this.playBack(ctx, 0),
    back3: (ctx, frames) => this.playBack(ctx, numberIn(frames) / FRAMES, 'back3'),
    shift: () => this.play.effects.advance(),
    shake3({ view, body }, text) {
      const shake = parseShake(text);
      if (shake) view.shake(shake.duration, shake.minR, shake.maxR);
      else logger.error(this, `eventName=shake3 stringValue = err  skillId:${body.skillId}`, text);
    },
    shoot_start: (_, text) => {
      // The text is frames and target, the latter counted from 1 and passed on counted from 0:
      // "30,2" aims at index 1. A missing, unreadable or zero target means the first.
      const [frames, target = '1'] = text.split(',');
      // The larger of the two speeds shortens the turn: at 2 it takes half the time.
      const speed = Math.max(BattleData.timeScale, BattleData.timeScale1);
      this.play.aim.startBoneRotate(numberIn(frames) / FRAMES / speed, (Number.parseInt(target, 10) || 1) - 1);
    },
    shoot_end: ({ view }, frames) => {
      // Following the target must stop before the bones turn back, or both would set their
      // rotation.
      this.play.aim.bStartBoneRotate = this.play.bAddAnimationAim = false;
      view.playBoneRotateToSrc(numberIn(frames) / FRAMES);
    },
  };

  private onMechaSkillEvent(ctx: SkillPlayContext, event: SkeletonEvent): void {
    const { play } = this;
    const name = event.name.trim();
    // Noted before anything handles it, so events without a handler here are counted too.
    ctx.triggerEventMap.add(name);
    play.camera.setSpineCameraEvent(ctx.body, event);
    play.onAnimationEvent(event, ctx.body);
    // The table holds only what is peculiar to skills; other names are passed over, since the
    // calls before and after look at each event themselves.
    this.events[name]?.(ctx, event.stringValue ?? '');
    // Hits come last, after the movement or effect that the same event may have started.
    ctx.hits.onEvent(event);
  }

  private onMechaSkillEventEnd(ctx: SkillPlayContext): void {
    const { play } = this;
    const { body, row, isGreat, triggerEventMap } = ctx;
    // Asked for only when the unit had bones to aim with. A missing event gives a warning and
    // doesn't hold up the skill.
    if (play.bCheckShootEvent) {
      for (const name of ['shoot_start', 'shoot_end']) {
        if (!triggerEventMap.has(name)) logger.warn(this, `-----缺少事件：${name}.`, body.skillId);
      }
    }
    play.camera.reset();
    EventManager.Event.emit(Event.battle3dMask_fadeOutMask, 0.1);
    if (isGreat) play.spotlight.setAllHerosVisableShadow(true);
    // The landing of the missiles checks the hit points and ends the skill. Going on here would do
    // both twice and call the callback twice.
    if (row.missile) return;
    play.hits.checkSkillHp(body);
    this.end(ctx);
  }

  // ---- There and back

  private playMove(ctx: SkillPlayContext, event: { eventName: string; stringValue: string } | null = null): void {
    const { step, body, row, view } = ctx;
    view.setHeadBarActive(false);
    const move = moveOf(this.play, step, body, row);
    // Without a way to go the unit stays, and the time for the way back keeps its default.
    if (!move) return;
    // The time worked out for the way is kept even if the event brings its own, so a later "back1"
    // uses this one.
    ctx.moveTime = move.seconds;
    view.playMove(event ? numberIn(event.stringValue) / FRAMES : move.seconds, move.to, null, event);
  }

  /** Who shoots goes home after the last hit, whatever the animation says. */
  private playBack(ctx: SkillPlayContext, seconds: number, eventName?: string): void {
    // A unit that is home already isn't sent again, so a second back event does no harm.
    if (!ctx.row.missile && !this.isHome(ctx)) ctx.view.playBack(seconds, this.homeOf(ctx), null, eventName);
  }

  private homeOf({ body }: SkillPlayContext): Vec3 {
    // Asked anew each time instead of being remembered at the start, because the unit's place can
    // change during the skill. The unit must still have one.
    return this.play.units.getPositionById(body.id)!;
  }

  private isHome(ctx: SkillPlayContext): boolean {
    const [{ x, y, z }, home] = [ctx.node, this.homeOf(ctx)];
    // Compared exactly: the smallest difference counts as being away and leads to another way
    // home.
    return x === home.x && y === home.y && z === home.z;
  }

  // ---- Weapons

  private addAnimationAim({ body, row, view }: SkillPlayContext): void {
    const column = ACTIONS[row.action]?.[1];
    // Without a target there is nothing to aim at, and the table isn't asked for bones.
    const bones = column && body.defHeroInfoArr?.length && figureCell(view.getSpineName(), column);
    if (!bones) return;
    // False if the skeleton has none of these bones. The check for the aiming events is switched
    // on regardless, since the table asks for aiming.
    this.play.bAddAnimationAim = view.addAnimationAim(bones);
    this.play.bCheckShootEvent = true;
  }

  private playMissileEffect(ctx: SkillPlayContext, animName: string): void {
    const { step, body, row, view } = ctx;
    // Shared by all kinds of missiles. The step ends only when the unit is back, but the hit
    // points are checked right away, while it still walks.
    const land = (): void => {
      playDamageTotal(body, 'missile_end', 0);
      view.playBack(ctx.moveTime, this.homeOf(ctx), () => this.end(ctx));
      this.play.hits.checkSkillHp(body);
    };
    const missile = missileOf(row, body);
    // Without a missile to fly the landing follows at once; otherwise the skill would never end.
    if (!missile) land();
    else if (view.getSpineName() === RETURNING && row.action === 'activeSkill') {
      playMissileEffect21407skill1(this.play, { step, body, row, missile }, view, land);
    } else this.missiles.fire({ step, body, row, missile, shooter: view, animName }, land);
  }

  // ---- Between steps

  /** Arrivals, deaths and revivals are shown to their end. */
  checkAllMechaDie(done: Done): void {
    const { play } = this;
    // Made before anything is waited for, so the time limit covers the arrivals as well as the
    // answers. When it runs out, an error is logged and the battle goes on.
    const next = within(play.node, PATIENCE, () => logger.error(this, '-------------------回调超时'), done);
    // The units are listed only when this runs, after the arrivals, so those who have just come
    // are asked too.
    const check = () =>
      whenAll([...play.units.mechaMap.values()], ({ view }, answered) => view.checkMechaDie(answered), next);
    play.units.arrivals.whenOver(check);
  }
}
