import { logger } from '@/core/Logger';
import { type Color, rgba, Skeleton, type Vec3 } from '@/engine';
import { type EasingName, type Tween, tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import { after, run } from '../play/pace';
import type { Done, EffectSpineInfo } from '../play/roles';
import type { battle3dSpine } from './battle3dSpine';
import { MAIN } from './SpineView';
import { UnitBody } from './UnitBody';

/** Where somebody of side 1 comes running from. */
const RUN_UP = 8;
const ARRIVALS = { below: 'spine/uiSpine/UI_0018_dc_02', above: 'spine/uiSpine/UI_0018_dc_01' };
const SHAKE_STEP = 0.05;
/** How far shots spread around a target. */
const SPREAD = 1.5;
const DIMMED = 95;

/** What the unit moves for: "move3" and "back3" go evenly, all others speed up and slow down. */
const isEven = (eventName?: string): boolean => eventName === 'move3' || eventName === 'back3';

const spread = (): number => (Math.random() - 0.5) * SPREAD;

/** How a unit enters, goes to its targets and back, is shaken, and fades while others act. */
export abstract class UnitMoves extends UnitBody {
  private shaking: Tween | null = null;
  private fading: Tween | null = null;

  abstract setHeadBarActive(active: boolean): void;
  abstract isBuffTypeTransparent(): boolean;
  abstract getBuffTypeTransparentOpacity(): number;

  // ---- Moving

  playStart(done: Done, teamId: number): void {
    const { node } = this;
    const { _spine, _addSpineB, _addSpineT } = this.$ui;
    node.active = true;
    if (teamId === 1) {
      const { x } = node;
      node.x = x - RUN_UP;
      _spine.active = true;
      this.skeleton.setAnimation(MAIN, 'run', true);
      this.isIdle = false;
      this.setHeadBarActive(false);
      const arrive = () => {
        this.setHeadBarActive(true);
        this.playAnimationIdle();
        done();
      };
      run(tween(node).to(1, { x }).call(arrive));
      return;
    }
    this.playOnce(this.newEffect(_addSpineB), ARRIVALS.below);
    this.playOnce(this.newEffect(_addSpineT), ARRIVALS.above);
    _spine.active = false;
    this.setHeadBarActive(false);
    after(node, 0.15, () => {
      _spine.active = true;
      this.setHeadBarActive(true);
      done();
    });
  }

  private playOnce(effect: battle3dSpine, spinePath: string): void {
    effect.setData({ spinePath });
    effect.playAnimation('skill0', false, null, () => effect.node.destroy());
  }

  /** With `move`, an event of the unit's own animation, the animation waits until it has arrived; not so for "move3". */
  playMove(seconds: number, to: Vec3, done?: Done | null, move?: { eventName: string } | null): void {
    const waits = Boolean(move) && !isEven(move?.eventName);
    if (waits && seconds > 0) this.pause();
    this.moveTo(seconds, to, isEven(move?.eventName) ? 'linear' : FormationCfg.MOVE_EASING, () => {
      if (waits) this.resume();
      done?.();
    });
  }

  playBack(seconds: number, to: Vec3, done?: Done | null, eventName?: string): void {
    this.moveTo(seconds, to, isEven(eventName) ? 'linear' : FormationCfg.MOVE_EASING, done);
  }

  private moveTo(seconds: number, to: Vec3, easing: EasingName, done?: Done | null): void {
    const { node } = this;
    if (seconds > 0) {
      run(
        tween(node)
          .to(seconds, { position: to }, easing)
          .call(() => done?.()),
      );
      return;
    }
    node.position = to;
    done?.();
  }

  pause(): void {
    this.skeleton.paused = true;
  }

  resume(): void {
    this.skeleton.paused = false;
  }

  /** Somebody who takes damage for another one braces for it. */
  playShareAnim(): void {
    this.playAnimation('damS', false, null, (entry) => entry && this.playAnimationIdle());
  }

  shake(seconds: number, minR: number, maxR: number): void {
    this.shaking?.stop();
    // Seconds from frames may lie a hair above a whole number of steps.
    this.shakePer(SHAKE_STEP, minR, maxR, 0, Math.ceil(seconds / SHAKE_STEP - 1e-6));
  }

  shakePer(seconds: number, minR: number, maxR: number, lastAngle: number, count: number): void {
    const { _nodeSpine } = this.$ui;
    const angle = lastAngle + 45 + Math.floor(270 * Math.random());
    const radius = minR + Math.floor(Math.random() * (maxR - minR));
    const radians = (angle * Math.PI) / 180;
    const next = () => {
      if (count > 1) this.shakePer(seconds, minR, maxR, angle, count - 1);
      else _nodeSpine.setPosition(0, 0);
    };
    const there = { x: radius * Math.cos(radians), y: radius * Math.sin(radians) };
    this.shaking = run(tween(_nodeSpine).to(seconds, there).call(next));
  }

  // ---- Points of the world

  /** 0: where it is hit; 1: on the ground about it; 2: about where it is hit. */
  getHitWorldPosition(kind = 0): Vec3 {
    if (kind === 1) {
      const { x, y, z } = this.node.worldPosition;
      return { x: x + spread(), y, z: z + spread() };
    }
    const { x, y, z } = this.$ui._nodeHit.worldPosition;
    return kind === 2 ? { x: x + spread(), y: y + spread(), z } : { x, y, z };
  }

  /** Of a bone that the skeleton lacks: where the unit is hit. */
  getBoneWorldPosition(boneName: string): Vec3 {
    const bone = this.skeleton.findBone(boneName);
    if (bone) return this.$ui._showSpine.toWorld({ x: bone.worldX, y: bone.worldY });
    logger.error(this, `mechaPrefab.getBoneWorldPosition() ${this.owner} has no bone "${boneName}"`);
    return this.getHitWorldPosition();
  }

  // ---- Effects

  playHitEffect(info: EffectSpineInfo, isSameTeam: boolean): void {
    const { _nodeHit, _nodeHitB } = this.$ui;
    const spineName = info.spineName || 'skill0';
    this.playEffect(info.down ? _nodeHitB : _nodeHit, { ...info, spineName }, isSameTeam);
  }

  /** An effect over the unit, for the caller to fill and to end. */
  addSpineT(): battle3dSpine {
    return this.newEffect(this.$ui._addSpineT);
  }

  // ---- Fading

  setOpacity(alpha: number): void {
    this.node.opacity = alpha;
  }

  forEachSpine(act: (skeleton: Skeleton) => void): void {
    for (const skeleton of this.node.getComponentsInChildren(Skeleton)) act(skeleton);
  }

  fadeInHero(seconds: number): void {
    this.setHeadBarActive(true);
    this.fadeTo(seconds, 255, 255);
  }

  /** Dims the unit, or hides it. */
  fadeOutHero(seconds: number, hide = false): void {
    this.setHeadBarActive(false);
    if (hide) this.fadeTo(seconds, 255, 0);
    else this.fadeTo(seconds, DIMMED, 255);
  }

  tweenSpineOpacity(seconds: number, alpha: number): void {
    this.tintOthers(rgba(255, 255, 255, alpha));
    const isSeenThrough = alpha === 255 && this.isBuffTypeTransparent();
    this.fadeBody(seconds, { a: isSeenThrough ? this.getBuffTypeTransparentOpacity() : alpha }, alpha === 255);
  }

  private fadeTo(seconds: number, gray: number, alpha: number): void {
    this.tintOthers(rgba(gray, gray, gray, alpha));
    const { r } = this.skeleton.color;
    this.skeleton.color = rgba(r, r, r, alpha);
    this.fadeBody(seconds, { r: gray, g: gray, b: gray }, alpha === 255);
  }

  private tintOthers(color: Color): void {
    this.forEachSpine((skeleton) => {
      if (skeleton !== this.skeleton) skeleton.color = color;
    });
  }

  private fadeBody(seconds: number, color: Partial<Color>, isSeen: boolean): void {
    const { skeleton } = this;
    this.fading?.stop();
    const end = () => {
      if (isSeen) this.checkBuffTypeTransparent();
    };
    if (seconds > 0) {
      this.fading = run(tween<Skeleton>(skeleton).to(seconds, { color }).call(end));
      return;
    }
    skeleton.color = { ...skeleton.color, ...color };
    end();
  }
}
