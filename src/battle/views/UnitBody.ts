import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Attachment, Node, Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { SpineTool } from '@/ui/motion/SpineTool';
import { BattleData } from '../BattleData';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { after, run } from '../play/pace';
import type { Done, OnEnd, OnEvent } from '../play/roles';
import { ActorView } from './ActorView';
import { CameraFrames, isCameraEvent } from './CameraFrames';
import { AIM, EFFECT_PATH, MAIN, type PlayAnimInfo } from './SpineView';
import { figureCell, modelScaleOf, spineNameOf } from './unitTables';

/** Carriers of a buff of this type hold still. */
export const HOLDING = 45;
/** What a unit that holds still, or is in the middle of a skill, leaves out. */
const REACTIONS = ['damL', 'damS', 'die'];
/** A unit with two sets of animations, and what the names of the second one end in. */
const CHANGING = '25509';
const CHANGED = '_JR';
/** Carriers of a buff of this type change their form. */
export const FORM = 186;

const SHADOW = 'touying';
const AFTER_SKILL = 0.2;

/** A bone that follows the target, and where it rests. */
interface AimingBone {
  rotateBoneName: string;
  srcPos: Vec2;
}

/** The figure of a unit, and which animations it plays when. */
export abstract class UnitBody extends ActorView {
  camera3d: Node | null = null;
  uiCanvas: Node | null = null;
  spineName = '';
  spineScale = 1;
  heroHeight = 150;
  /** What was asked for last. */
  playAnimationName = '';
  /** The skills that it has ever shown. */
  readonly skillNameMap: Record<string, true> = {};
  isIdle = false;
  boneRotateInfos: AimingBone[] = [];
  /** Whether the second set of animations is wanted, and whether it shows. */
  hero25509AniJR = false;
  lastHero25509AniJR = false;
  protected readonly logName = 'mechaPrefab';
  private shadow: Attachment | null = null;
  private readonly cameraFrames = new CameraFrames(
    this,
    EventKeyEnum.GM_battle_skill_frame,
    () => BattleData.cameraFrameCfg,
  );

  abstract checkBuffTypeTransparent(): void;
  abstract _setSpineGray(isGray: boolean): void;
  abstract _checkSpineGray(): void;

  get isExCaster(): boolean {
    return Boolean(this.heroData?.c_exSkillHero);
  }

  /** Of side 2, which looks the other way. */
  get isMirrored(): boolean {
    return this.heroData?.teamId === 2;
  }

  carries(buffType: number): boolean {
    const { heroData } = this;
    return Boolean(heroData && BattleInfoMgr.getCurPlayBattleData()?.isExistBuffType(heroData.id, buffType));
  }

  get holdsStill(): boolean {
    return this.spineName !== CHANGING && this.carries(HOLDING);
  }

  // ---- The skeleton

  getSpineName(): string {
    return this.spineName;
  }

  getSpineScale(): number {
    return this.spineScale;
  }

  @isComponentValid()
  resetSpineName(): void {
    this.spineName = this.heroData ? spineNameOf(this.heroData) : '';
  }

  initSpineScale(): void {
    const scale = this.heroData ? modelScaleOf(this.heroData) : 1;
    const side = this.isMirrored ? -1 : 1;
    const { _showSpine, _addSpineB, _addSpineT } = this.$ui;
    _showSpine.setScale(side * scale, scale, scale);
    _addSpineB.setScale(side, 1, 1);
    _addSpineT.setScale(side, 1, 1);
    this.spineScale = scale;
  }

  @isComponentValid()
  loadSpineSkeleton(): void {
    if (!this.heroData) return;
    this.heroHeight = (figureCell(this.spineName, 'model_height') ?? 150) * this.spineScale;
    const { _nodeHit, _nodeHitB, _nodeHp, _nodeStatus } = this.$ui;
    const [x, y] = figureCell(this.spineName, 'hit_pos') ?? [0, 100];
    _nodeHit.setPosition(x, y, 0);
    _nodeHitB.setPosition(x, y, 0);
    _nodeHp.y = this.heroHeight;
    _nodeStatus.y = this.heroHeight * 0.8;
    this.loadFigure(this.wornSkin() || this.spineName, () => {
      this.$ui._spine.active = !this.isExCaster;
      if (!this.playWaiting()) this.playAnimationIdle();
    });
  }

  /** Summoned units may follow the skin of their summoner. */
  private wornSkin(): string {
    const { skin, c_summonerId } = this.heroData!;
    if (skin) return String(skin);
    const worn = c_summonerId && BattleInfoMgr.getCurPlayBattleData()?.getHeroData(c_summonerId)?.skin;
    return worn ? String(Invoke.Config.getRowAttr('hero_skin', 'id', worn, 'summon_skin_id', true, true) ?? '') : '';
  }

  setVisableShadow(visible: boolean): void {
    const { skeleton, heroData } = this;
    if (this.isExCaster || !skeleton.skeletonData) return;
    const slot = skeleton.findSlot(SHADOW);
    if (!slot) {
      logger.warn(this, `------------Slot not found: ${SHADOW}. heroId=${heroData?.heroId}`);
      return;
    }
    const { attachment } = slot;
    if (attachment && attachment.name !== SHADOW) {
      logger.warn(this, `------------Slot ${SHADOW}, Attachment name=${attachment.name}. heroId=${heroData?.heroId}`);
    }
    this.shadow ??= attachment;
    slot.attachment = visible ? this.shadow : null;
  }

  // ---- Animations

  /** A unit in the middle of a skill, or one that holds still, doesn't react: `cbEnd` comes at once then. */
  playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    const isReaction = REACTIONS.includes(animName);
    if (isReaction && this.isActing) {
      cbEnd?.();
      return;
    }
    this.playAnimationName = animName;
    if (this.spineName === CHANGING) {
      this.checkHero25509AniSwitch(() => {
        if (animName === this.playAnimationName) this._playAnimation(animName, loop, cbEvent, cbEnd);
      });
    } else if ((isReaction || animName === 'idle') && this.holdsStill) cbEnd?.();
    else this._playAnimation(animName, loop, cbEvent, cbEnd);
  }

  @isComponentValid()
  _playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    const { isExCaster, skeleton } = this;
    const isIdle = animName === 'idle';
    if (isExCaster) {
      if (isIdle) {
        cbEnd?.();
        return;
      }
      this.node.active = true;
    }
    if (!isIdle) {
      this.isIdle = false;
      this._setSpineGray(false);
    }
    const wish = { animName, loop, cbEvent, cbEnd };
    if (this.mustWait(wish)) return;
    if (isExCaster) this.$ui._spine.active = true;
    skeleton.paused = false;
    skeleton.setEmptyAnimation(AIM);
    const name = this.spineName === CHANGING && this.hero25509AniJR ? animName + CHANGED : animName;
    // Who stands there already goes on breathing.
    const isPlaying = isIdle && !cbEnd && skeleton.getCurrent(MAIN)?.animationName === name;
    if (!isPlaying) this.show(name, wish);
    this.checkBuffTypeTransparent();
  }

  private show(name: string, { animName, loop, cbEvent, cbEnd }: PlayAnimInfo): void {
    const entry = this.begin({
      animName: name,
      loop,
      cbEvent: (playing, event) => {
        if (!this.isUseCameraEditTool(animName, event.name)) cbEvent?.(playing, event);
      },
      cbEnd: (played) => {
        this.resetMuzzle();
        this.cameraFrames.stop();
        if (this.isExCaster) this.$ui._spine.active = false;
        if (played) this.playBoneRotateToSrc(0.1, () => cbEnd?.(played));
        else cbEnd?.();
      },
    });
    if (entry && this.isUseCameraEditTool(animName, 'camera')) this.cameraFrames.start(entry, cbEvent);
  }

  /** A skill is shown. */
  protected get isActing(): boolean {
    return this.playAnimationName in this.skillNameMap;
  }

  /** Stands as its buffs have it stand. */
  playAnimationIdle(): void {
    this.isIdle = true;
    this.playAnimation('idle', true);
    const { skeleton } = this;
    if (this.holdsStill && !this.isExCaster && skeleton.getCurrent(MAIN)?.animationName !== 'idle2') {
      skeleton.setAnimation(MAIN, 'idle2', true);
    }
    this._checkSpineGray();
  }

  playMechaSkill(skillName: string, cbEvent: OnEvent, cbEnd: OnEnd): void {
    this.skillNameMap[skillName] = true;
    this.isIdle = false;
    const tell: OnEvent = (entry, event) => {
      this.logEvent(skillName, event);
      cbEvent(entry, event);
    };
    this.playAnimation(skillName, false, tell, (entry) => {
      this.playAnimationName = '';
      this.playAnimationIdle();
      this.scheduleOnce(() => cbEnd(entry), AFTER_SKILL);
    });
  }

  /** Shows how the unit changes to its other set of animations, if it has to. */
  checkHero25509AniSwitch(done: Done): void {
    if (this.hero25509AniJR === this.lastHero25509AniJR) {
      done();
      return;
    }
    this.lastHero25509AniJR = this.hero25509AniJR;
    const effect = this.newEffect(this.$ui._showSpine);
    effect.setData({ spinePath: `${EFFECT_PATH}${CHANGING}_change` });
    effect.playAnimation('skill0', false, null, () => {
      effect.node.destroy();
      done();
    });
  }

  checkHero25509AniJR(): void {
    this.hero25509AniJR = this.spineName === CHANGING && this.carries(FORM);
  }

  /** Whether the camera moves of an animation come from the table that a developer edits. */
  isUseCameraEditTool(animName: string, eventName: string): boolean {
    const { useCameraEditTool, import3dCameraAnimName, import3dCameraHeroId } = BattleData;
    if (!useCameraEditTool || animName !== import3dCameraAnimName) return false;
    return isCameraEvent(eventName) && String(this.heroData?.heroId) === import3dCameraHeroId;
  }

  // ---- Aiming: some bones follow a target, and the weapons follow them

  /** Bone names, parted by commas; whether there is one to aim with. */
  addAnimationAim(bones: string): boolean {
    if (!bones) return false;
    const { skeleton } = this;
    for (const rotateBoneName of bones.split(',').map((name) => name.trim())) {
      const bone = skeleton.findBone(rotateBoneName);
      if (bone) this.boneRotateInfos.push({ rotateBoneName, srcPos: { x: bone.x, y: bone.y } });
      else logger.error(this, `------------mechaPrefab addAnimationAim(${rotateBoneName}) no such bone, ${this.owner}`);
    }
    if (this.boneRotateInfos.length === 0) return false;
    skeleton.addAnimation(AIM, 'aim', true);
    return true;
  }

  /** `ratio` is 0 while the bones rest and 1 when they have reached the target. */
  updateBoneRotate(target: Vec2, ratio: number): void {
    for (const { rotateBoneName, srcPos } of this.boneRotateInfos) {
      const bone = this.skeleton.findBone(rotateBoneName);
      if (!bone) continue;
      const to = bone.parent ? SpineTool.spineBoneWorldToLocal(bone.parent, target) : target;
      bone.x = srcPos.x + (to.x - srcPos.x) * ratio;
      bone.y = srcPos.y + (to.y - srcPos.y) * ratio;
    }
  }

  playBoneRotateToSrc(seconds: number, done?: Done | null): void {
    const aiming = this.boneRotateInfos;
    if (aiming.length === 0) {
      done?.();
      return;
    }
    this.boneRotateInfos = [];
    for (const { rotateBoneName, srcPos } of aiming) {
      const bone = this.skeleton.findBone(rotateBoneName);
      if (bone) run(tween(bone).to(seconds, srcPos));
    }
    after(this.node, seconds, () => {
      this.skeleton.setEmptyAnimation(AIM);
      done?.();
    });
  }
}
