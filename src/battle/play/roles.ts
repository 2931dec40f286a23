import type { Component, Node, SkeletonEvent, TrackEntry, Vec2, Vec3 } from '@/engine';
import type { BattleUnitData } from '../BattleInfo';
import type { Flag } from '../BattleStepRecord';
import type { MissileRow } from '../battleTables';
import type { Done } from './flow';

export type { Done };

// What the players of battles and the views on their field do for one another.

export type OnEvent = (entry: TrackEntry, event: SkeletonEvent) => void;
/** Called without an entry when nothing was played. */
export type OnEnd = (entry?: TrackEntry) => void;

/** A unit on the field; `heroData` is the play state's own entry. */
export interface UnitViewEntry<View = UnitView> {
  mecha: Node;
  view: View;
  heroData: BattleUnitData;
}

// ---- Views

/** An effect from "$bundleBattle/spine/effectSpine/". */
export interface EffectSpineInfo {
  spineName: string;
  animName: string;
  /** Drawn below the unit. */
  down?: boolean | 0 | 1;
}

/** One change of a unit's hit points, of one of its shields or of its armour. Losses are negative. */
export interface HeroDamageInfo {
  hp: number;
  /** The play state has it already: it is only shown. */
  bHpCache?: Flag;
  bCritHit?: Flag;
  isBuffDamage?: Flag;
  bSacerd?: Flag;
  bShield?: Flag;
  bLifeShield?: Flag;
  bAtkShield?: Flag;
  bArmor?: Flag;
  /** What is left after the change, where it is known. */
  surplusHp?: number;
  surplusHpShield?: number;
  surplusLifeShield?: number;
  surplusAtkShield?: number;
  surplusHpArmor?: number;
  /** 1 or 2: the mark of the counter-relation. */
  restrain?: number;
}

/** What every view that can act has in common. */
export interface ActingView extends Component {
  /** Called whenever the skeleton is there, also when it was before; never within the caller's own turn. */
  setSpineLoadSuccCb(loaded: Done): void;
  playAttackEffect(effect: EffectSpineInfo, isSameTeam: boolean, onEvent?: OnEvent | null, onEnd?: OnEnd | null): void;
  setMuzzlePos(missile: MissileRow): void;
  getMuzzleWorldPos(): Vec3;
}

/** The view of a hero, a monster, a summoned unit or the caster of an EX skill. */
export interface UnitView extends ActingView {
  init(
    camera3d: Node,
    uiCanvas: Node,
    heroData: BattleUnitData,
    hpShield: number,
    hpArmor: number,
    lifeShield: number,
    atkShield: number,
  ): void;

  getSpineName(): string;
  getSpineScale(): number;
  /** `kind` 1 and 2 lie somewhere about it. */
  getHitWorldPosition(kind?: number): Vec3;
  getBoneWorldPosition(bone: string): Vec3;

  playStart(done: Done, teamId: number): void;
  playMove(
    seconds: number,
    to: Vec3,
    done?: Done | null,
    move?: { eventName: string; stringValue: string } | null,
  ): void;
  playBack(seconds: number, to: Vec3, done?: Done | null, eventName?: string): void;
  playShareAnim(): void;
  shake(seconds: number, minR: number, maxR: number): void;

  playAnimationIdle(): void;
  playMechaSkill(animName: string, onEvent: OnEvent, onEnd: OnEnd): void;
  playHitEffect(effect: EffectSpineInfo, isSameTeam: boolean): void;
  /** Bone names, parted by commas; whether there is one to aim with. */
  addAnimationAim(bones: string): boolean;
  /** `ratio` is 0 at the beginning of the turn and 1 at its end. */
  updateBoneRotate(target: Vec2, ratio: number): void;
  playBoneRotateToSrc(seconds: number, done?: Done | null): void;

  setOpacity(alpha: number): void;
  setVisableShadow(visible: boolean): void;
  fadeInHero(seconds: number): void;
  fadeOutHero(seconds: number, hide?: boolean): void;

  setHeadBarActive(active: boolean): void;
  updateHp(): void;
  playDamage(damage: HeroDamageInfo): void;
  playHitAnim(): void;
  playMiss(): void;
  /** A text key. */
  playCustomText(text: string): void;
  /** Catches up with the play state, and shows a death or a revival to its end. */
  checkMechaDie(done?: Done | null): void;

  addBuff(buffId: number, uniqueId: number): void;
  delBuff(buffId: number, uniqueId: number): void;
  playBuffEffect(buffId: number, uniqueId: number): void;
}

/** The view of a support unit. */
export interface SupportView extends ActingView {
  initHeroInfo(heroData: BattleUnitData): void;
  playAnimation(animName: string, loop: boolean, onEvent?: OnEvent | null, onEnd?: OnEnd | null): void;
}
