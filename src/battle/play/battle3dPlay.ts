import { BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import {
  type Camera,
  component,
  type Node,
  type NodeData,
  Prefab,
  type SkeletonEvent,
  timers,
  type Vec3,
} from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import { Diza } from '@/ui/screens/Diza';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { BattleStateMgr } from '../BattleStateMgr';
import { actionOf, type BattleStepRecord, type SkillBody } from '../BattleStepRecord';
import type { PlayBattleData } from '../PlayBattleData';
import { AreaBuffs } from '../skills/AreaBuffs';
import { AttackEffects } from '../skills/AttackEffects';
import { BattleCamera } from '../skills/BattleCamera';
import { HeroSkills } from '../skills/HeroSkills';
import { ReinforceSkills } from '../skills/ReinforceSkills';
import { ShipSkills } from '../skills/ShipSkills';
import { SkillHits } from '../skills/SkillHits';
import { Spotlight } from '../skills/Spotlight';
import type { battle3dSpine, EffectSaveInfo } from '../views/battle3dSpine';
import { EFFECT_PATH } from '../views/SpineView';
import { continueWithNextWave } from '../waves';
import { playSoundByEvent, shakeByEvent } from './animationEvents';
import { BattleUnits, type HiddenTeams } from './BattleUnits';
import { DrawOrder } from './DrawOrder';
import { EffectSteps } from './EffectSteps';
import { FightOpenings } from './FightOpenings';
import { type Done, ended } from './flow';

import { after, within } from './pace';
import type { OnEnd, OnEvent } from './roles';
import { testSetPos } from './testSetPos';
import { WeaponAim } from './WeaponAim';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.battle_set_round]: [round: number];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dPlay: battle3dPlay;
  }
}

/** Where an effect stands. */
export interface EffectPlace {
  parent: Node;
  at: Vec3;
  /** Mirrored from side to side. */
  flip?: boolean;
  /** How much wider than usual it is. */
  stretch?: number;
}

export interface FieldEffect extends EffectPlace {
  /** In "$bundleBattle/spine/effectSpine/". */
  spineName: string;
  animName?: string;
  loop?: boolean;
  /** By which whoever made it finds it again. */
  saveInfo?: EffectSaveInfo;
  onEvent?: OnEvent | null;
  onEnd?: OnEnd | null;
}

/** Seconds of the battle's own time between steps. */
const AFTER_SHIP = 1.5;
const PAUSE = 0.2;
/** And those after which it goes on without a step that doesn't end. */
const PATIENCE = 30;

/** Real seconds between fights, and before the end is announced. */
const BETWEEN_FIGHTS = 1;
const BEFORE_END = 0.1;

/** Modes that count stars while a battle runs. */
const STARS = [BATTLE_SCENE.PVE_PLANE, BATTLE_SCENE.TREASUREHALL_UNREAL, BATTLE_SCENE.MEMORYCORRIDOR];

/**
 * Replays a battle's report on the 3D field, step by step. It decides nothing: the play state hands out the steps, and
 * every step calls back at its end.
 *
 *     player.init(camera, canvas);
 *     await player.promiseInitBattle();
 *     Invoke.Event.emit(EventKeyEnum.battle3dStart);
 */
@component('battle3dPlay')
export class battle3dPlay extends Diza {
  heroPrefab: Prefab | NodeData | null = null;
  heroReinforcePrefab: Prefab | NodeData | null = null;
  pfbDaodan: Prefab | NodeData | null = null;
  pfbMissile: Prefab | NodeData | null = null;
  battleSpinePrefab: Prefab | NodeData | null = null;

  camera3d: Node | null = null;
  cameraComp: Camera | null = null;
  /** Whether it follows what happens. */
  movesCamera = true;
  uiCanvas: Node | null = null;
  /** Of the 2D layout; it holds the effects of ships that stay on a point of the field. */
  shipFollowSkillRoot: Node | null = null;

  ship1: Node | null = null;
  ship2: Node | null = null;
  spineShip1: Node | null = null;
  spineShip2: Node | null = null;
  spineShip1Skill: Node | null = null;
  spineShip2Skill: Node | null = null;

  /** What a unit does at the moment; null between steps and while a ship acts. */
  curSkillData: SkillBody | null = null;
  bAddAnimationAim = false;
  bCheckShootEvent = false;
  bPlayMissile = false;

  readonly units = new BattleUnits(this);
  readonly order = new DrawOrder(this);
  readonly aim = new WeaponAim(this);
  readonly effects = new EffectSteps(this);
  private readonly openings = new FightOpenings(this);

  readonly ships = new ShipSkills(this);
  readonly reinforces = new ReinforceSkills(this);
  readonly heroes = new HeroSkills(this);
  readonly hits = new SkillHits(this);
  readonly attackEffects = new AttackEffects(this);
  readonly areaBuffs = new AreaBuffs(this);
  readonly spotlight = new Spotlight(this);
  readonly camera = new BattleCamera(this);

  /** The one on the field, and not yet another that has been pushed meanwhile. */
  fight: PlayBattleData | null = null;
  private isPlaying = false;
  private isStepDue = false;

  /** Not later: a fight that is in memory already is ready before the next frame. */
  onLoad(): void {
    this.openings.listen();
    Invoke.Event.on(Event.clearBattlefield, this.clearBattlefield, this);
    testSetPos(this);
  }

  init(camera3d: Node, uiCanvas: Node): void {
    this.camera3d = camera3d;
    this.cameraComp = camera3d.$Camera;
    this.uiCanvas = uiCanvas;
  }

  make(prefab: Prefab | NodeData | null, parent: Node): Node {
    return Invoke.Loader.instantiatePrefab(prefab instanceof Prefab ? prefab : Prefab.within(prefab!), parent);
  }

  // ---- Loading a fight

  /** Fails where something of the fight can't be loaded. */
  async promiseInitBattle(options: HiddenTeams = {}): Promise<void> {
    for (const entry of BattleInfoMgr.getBattlePreloadList()) BattleInfoMgr.preloadBattleRes(entry, this.node);
    this.clearBattlefield();
    this.fight = BattleInfoMgr.getCurPlayBattleData();
    const { units, effects } = this;
    const loads: ((done: Done) => void)[] = [
      (done) => this.ships.load3DShips(done),
      (done) => this.ships.load3DShipSkills(done),
      (done) => units.reonnectAddSummonHero(done),
      (done) => units.loadHeros(options, done),
      (done) => {
        units.addReconnectHeroBuff();
        effects.addReconnectAreaBuff();
        this.reinforces.loadHeroReinforces(done);
      },
      (done) => units.loadHeroExs(done),
      (done) => BattleInfoMgr.preloadSummon(done, this.node),
      (done) => BattleInfoMgr.preloadReserveHero(done, this.node),
      (done) => BattleInfoMgr.preloadExSkillBeforeAni(done, this.node),
    ];
    for (const load of loads) {
      await ended(load);
      // The field was left meanwhile, and nobody waits any more.
      if (!this.isValid) return ended(() => {});
    }
  }

  initBattle(options: HiddenTeams, done: Done): void {
    this.promiseInitBattle(options).then(done, (error) => logger.error(this, 'initBattle err->', error));
  }

  @isComponentValid()
  clearBattlefield(): void {
    this.units.clear();
    this.ships.clear();
    this.curSkillData = null;
    const { _areaAtkRoot, _areaAtkRootB, _areaHitRoot, _areaHitRootB, _areaBuffRoot, _contentMissile } = this.$ui;
    for (const root of [_areaAtkRoot, _areaAtkRootB, _areaHitRoot, _areaHitRootB, _areaBuffRoot, _contentMissile]) {
      root.destroyAllChildren();
    }
  }

  newBattleReset(): void {
    this.curSkillData = null;
    this.aim.bStartBoneRotate = false;
    Invoke.Event.emit(Event.newBattleReset);
  }

  // ---- The step loop

  /** Plays the next step. Steps that end at once lead to the next one here, not deeper and deeper. */
  @isComponentValid()
  playBattle(): void {
    this.isStepDue = true;
    if (this.isPlaying) return;
    this.isPlaying = true;
    while (this.isStepDue) {
      this.isStepDue = false;
      this.playStep();
    }
    this.isPlaying = false;
  }

  private playStep(): void {
    const { fight } = this;
    if (!fight || this.givesWay()) return;
    this.curSkillData = null;
    this.aim.bStartBoneRotate = this.bAddAnimationAim = this.bCheckShootEvent = this.bPlayMissile = false;
    const step = fight.getNextStepRecord();
    if (fight.isEnd() || !step) {
      this.endFight();
      return;
    }
    const late = () => logger.error(this, `step ${step.index} doesn't end`, step);
    const next = within(this.node, PATIENCE, late, () => {
      // Another fight may have taken its place meanwhile, with steps of its own.
      if (this.fight === fight) this.playBattleNext(step);
    });
    try {
      this.show(step, next);
    } catch (error) {
      logger.error(this, `step ${step.index} can't be shown`, error);
      next();
    }
  }

  /** Begins the fight that has been pushed while this one was played, if there is one. */
  private givesWay(): boolean {
    const last = BattleInfoMgr.getCurPlayBattleData();
    if (!last || last === this.fight) return false;
    void this.openings.onEventGoNextBattle();
    return true;
  }

  private show(step: BattleStepRecord, next: Done): void {
    if (STARS.includes(BattleInfoMgr.getCurBattleScene()!) && (actionOf(step) || step.round || step.summonSkill)) {
      Invoke.Event.emit(Event.update_pveSTCurrentStar);
    }
    for (const node of this.shipSpines()) node.active = false;
    if (step.shipSkill) this.playShip(step, step.shipSkill, next);
    else if (actionOf(step)) this.playUnit(step, actionOf(step)!, () => after(this.node, PAUSE, next));
    else if (step.round !== undefined) this.playRound(step.round, next);
    else if (step.summonSkill) this.units.playSkillSummon(step, next);
    else if (step.reserveHero) this.units.playReserveHero(step, next);
    else this.effects.playBuffAndOther(step, next);
  }

  private playShip(step: BattleStepRecord, body: SkillBody, next: Done): void {
    const own = body.teamId === 1 ? [this.spineShip1, this.spineShip1Skill] : [this.spineShip2, this.spineShip2Skill];
    for (const node of own) if (node) node.active = true;
    Invoke.Event.emit(Event.updateShipSkillCD);
    Invoke.Event.emit(Event.motherShip_changeEnergy, { teamId: body.teamId, energyChange: body.energyChange ?? 0 });
    this.ships.play3dShipSkill(step, body, () => after(this.node, AFTER_SHIP, next));
    this.heroes.playToShareDefHero(body);
  }

  private playUnit(step: BattleStepRecord, body: SkillBody, next: Done): void {
    this.curSkillData = body;
    if (step.reinforceSkill) {
      Invoke.Event.emit(Event.updateReinforceCD);
      this.reinforces.playReinforceSkill(step, body, next);
    } else if (step.exSkill) {
      Invoke.Event.emit(Event.updateExCD);
      this.playExSkillBeforeAni(body, () => this.heroes.playHeroSkill(step, body, next));
    } else this.heroes.playHeroSkill(step, body, next);
    this.heroes.playToShareDefHero(body);
  }

  private playRound(round: number, next: Done): void {
    Invoke.Event.emit(Event.updateReinforceCD);
    Invoke.Event.emit(Event.updateExCD);
    const announce = (): void => {
      Invoke.Event.emit(Event.battle_set_round, round);
      next();
    };
    if (round <= 1) announce();
    else after(this.node, PAUSE, announce);
  }

  /** The picture that fills the screen before an EX skill. */
  private playExSkillBeforeAni(body: SkillBody, done: Done): void {
    const exId = this.units.getHeroId(body.id);
    const effect = Invoke.Config.getRowAttr('ex_skill', 'ex_id', exId, 'ui_effect');
    if (!effect || !Invoke.Event.has(Event.battleTopSpine)) {
      done();
      return;
    }
    Invoke.Event.emit(Event.battleTopSpine, {
      path: `$bundleBattle/spine/effectSpine/${effect}`,
      animName: 'skill0',
      loop: false,
      filpX: body.teamId === 2,
      uiFloor: 'ui_bottom',
      cbEnd: done,
    });
  }

  @isComponentValid()
  private playBattleNext(step: BattleStepRecord): void {
    if (this.givesWay()) return;
    const body = actionOf(step);
    if (body) this.effects.hitEndAddBuff();
    const isActionNext = !!actionOf(this.fight?.getCurRecord());
    this.heroes.checkAllMechaDie(() => {
      if (body) this.heroes.playBackShareDefHero(body, () => this.playBattle());
      else if (isActionNext) after(this.node, PAUSE, () => this.playBattle());
      else this.playBattle();
    });
  }

  // ---- The end of a fight

  private endFight(): void {
    const info = BattleInfoMgr.getCurPlayBattleInfo()!;
    if (BattleStateMgr.getBattleProcess() === BATTLE_PROCESS.backBattleing) {
      BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
    }
    info.playNextBattleData();
    if (!info.isEnd()) {
      this.inRealTime(BETWEEN_FIGHTS, () => void this.openings.nextQueueBattleStart());
      return;
    }
    if (info.isSettlementStatus() || continueWithNextWave()) return;
    this.inRealTime(BEFORE_END, () => {
      // Whoever skips leaves further fights of the same battle unplayed.
      const isReplaced = info !== BattleInfoMgr.getCurPlayBattleInfo();
      if (info.isSettlementStatus() || (isReplaced && this.givesWay())) return;
      info.setSettlementStatus();
      Invoke.Event.emit(Event.battle_end, info);
    });
  }

  private inRealTime(seconds: number, callback: () => void): void {
    timers.schedule(null, () => this.isValid && callback(), seconds, 1);
  }

  // ---- For the players of skills

  /** A point of the world, as what stands on the field is placed. */
  toField(worldPoint: Vec3): Vec3 {
    return this.node.toLocal(worldPoint);
  }

  /** What an action's animation tells besides its hits. */
  onAnimationEvent({ name, stringValue }: SkeletonEvent, body: SkillBody): void {
    shakeByEvent(this.units, name.trim(), stringValue, body);
    playSoundByEvent(this.units, name.trim(), stringValue, body);
  }

  /** An effect on the field that is still to get its skeleton. */
  addFieldEffect({ parent, at, flip = false, stretch = 1 }: EffectPlace): battle3dSpine {
    const { SCALE_TO_3D: scale } = FormationCfg;
    const node = this.make(this.battleSpinePrefab, parent);
    node.position = at;
    node.setScale(scale * stretch * (flip ? -1 : 1), scale, scale);
    node.$battle3dSpine.facingCamera(this.camera3d!);
    return node.$battle3dSpine;
  }

  /** Plays an effect on the field; one that doesn't repeat goes at its end. */
  playFieldEffect({ spineName, animName = 'skill0', loop = false, saveInfo, ...effect }: FieldEffect): Node {
    const view = this.addFieldEffect(effect);
    view.setData({ spinePath: EFFECT_PATH + spineName, saveInfo });
    view.playAnimation(animName, loop, effect.onEvent, (entry) => {
      effect.onEnd?.(entry);
      if (!loop) view.node.destroy();
    });
    return view.node;
  }

  /** An effect at a slot. */
  playTeamPosAttackEffect(teamId: number, pos: number, effect: Omit<FieldEffect, 'parent' | 'at' | 'flip'>): void {
    const at = FormationCfg.TEAM_POS_MAP(teamId, pos);
    this.playFieldEffect({ ...effect, parent: this.$ui._areaAtkRoot, at, flip: teamId === 2 });
  }

  /** The flat ships and their effects, as far as there are any. */
  *shipSpines(): Generator<Node> {
    for (const node of [this.spineShip1, this.spineShip2, this.spineShip1Skill, this.spineShip2Skill]) {
      if (node?.isValid) yield node;
    }
  }

  update(): void {
    this.order.update();
  }

  lateUpdate(): void {
    this.aim.lateUpdate();
  }
}
