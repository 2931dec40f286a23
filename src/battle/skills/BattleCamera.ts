/*
 * Steers the battle camera by the "camera" events of skill animations. An event's text is split
 * into tags, which give the time, the kind of movement and perhaps a shift; the kind is then
 * resolved to a point on the field. All movements go through one method, which keeps the camera
 * within its limits and replaces the running tween. The last tween is remembered, so that the way
 * back starts only after a movement.
 */
import { clamp } from 'es-toolkit';
import type { SkeletonEvent, Vec3 } from '@/engine';
import { type Tween, tween } from '@/engine/tween';
import { FormationCfg } from '@/formation/FormationCfg';
import type { SkillBody } from '../BattleStepRecord';
import { FRAMES } from '../play/animationEvents';
import type { battle3dPlay } from '../play/battle3dPlay';
import { run } from '../play/pace';
import { cameraTags, resetSpineEventNameAndString } from './cameraEvents';

const BACK = 0.2;

/** Moves the camera as the animations of skills ask for it, and back when they are over. */
export class BattleCamera {
  /**
   * Stays set after its tween has run out, for it also tells that the camera has left its place.
   */
  private moving: Tween | null = null;

  constructor(private readonly play: battle3dPlay) {}

  setSpineCameraEvent(body: SkillBody, event: SkeletonEvent): void {
    const { name, stringValue } = resetSpineEventNameAndString(event.name, event.stringValue);
    // The name is compared only after the conversion above, which may change both name and text.
    if (name !== 'camera' || !this.play.movesCamera) return;
    const tags = cameraTags(stringValue);
    // Tag `f` counts frames; if it is missing or unreadable the time is 0.
    const seconds = (Number.parseFloat(tags.f ?? '') || 0) / FRAMES;
    const shift = (text = '') => (Number.parseFloat(text) || 0) * FormationCfg.SCALE_TO_3D;
    const point = this.pointOf(tags.t ?? '', body);
    // An unknown kind, or one that needs a unit that isn't there, gives no point and leaves the
    // camera alone.
    if (tags.t === '0') this.reset(seconds);
    else if (tags.t === 'd1') this.shiftBy(seconds, shift(tags.x), shift(tags.y));
    // A focus also comes nearer.
    else if (point) this.goTo(seconds, point.x, tags.t.startsWith('f') ? FormationCfg.CAMERA_MAX_ADD_DEPTH : 0);
  }

  /** Nothing happens while it is where it belongs. */
  reset(seconds = BACK): void {
    // The move sets `moving` itself, so it is cleared only afterwards; a second reset then does
    // nothing.
    if (this.moving) this.move(seconds, FormationCfg.CAMERA_SRC_POS);
    this.moving = null;
  }

  private pointOf(kind: string, { id, teamId, defHeroInfoArr = [] }: SkillBody): Vec3 | null {
    const { units } = this.play;
    // With several targets the camera follows the first.
    const target = defHeroInfoArr[0] && units.getHero(defHeroInfoArr[0].id)?.position;
    switch (kind) {
      case 'f1':
      case 'm6':
        return units.getHero(id)?.position ?? null;
      case 'f2':
      case 'm3':
        return target ?? null;
      case 'm2':
        return FormationCfg.getCenter3DPos();
      case 'm4':
        return FormationCfg.getTeamCenter3DPos(teamId);
      case 'm5':
        return FormationCfg.getTeamCenter3DPos(3 - teamId);
      default:
        return null;
    }
  }

  private shiftBy(seconds: number, dx: number, dy: number): void {
    // Starts from the present position, so several shifts in a row add up, up to the limits.
    const { x, y, z } = this.play.camera3d!.position;
    this.move(seconds, { x: x + dx, y: y + dy, z });
  }

  private goTo(seconds: number, x: number, nearer: number): void {
    // Height and depth start from the home position, not from the present one, so repeated
    // focusing doesn't creep nearer. With x 4 and `nearer` 3 the camera goes to x 2, 1 lower and 3
    // less deep.
    const { y, z } = FormationCfg.CAMERA_SRC_POS;
    // Half the way: the field stays in view.
    this.move(seconds, { x: x / 2, y: y - nearer / 3, z: z - nearer });
  }

  private move(seconds: number, { x, y, z }: Vec3): void {
    const { CAMERA_MIN_X, CAMERA_MAX_X, CAMERA_MIN_Z, CAMERA_MAX_Z } = FormationCfg;
    // Only x and z are limited; the height is taken as it comes.
    const position = { x: clamp(x, CAMERA_MIN_X, CAMERA_MAX_X), y, z: clamp(z, CAMERA_MIN_Z, CAMERA_MAX_Z) };
    // Two tweens on the same position would pull against each other.
    this.moving?.stop();
    this.moving = run(tween(this.play.camera3d!).to(seconds, { position }, 'sineOut'));
  }
}
