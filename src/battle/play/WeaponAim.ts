import type { Camera, Node } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { battle3dPlay } from './battle3dPlay';

/** So many units of a skeleton are measured on the screen. */
const SPAN = 100;

/** Turns the weapons of the unit that shoots towards its target, in real time: the duration is fixed at the start. */
export class WeaponAim {
  bStartBoneRotate = false;
  boneRotateTargetIndex = 0;
  private playBoneRotateStartTime = 0;
  private playBoneRotateEndTime = 0;

  constructor(private readonly play: battle3dPlay) {}

  /** `targetIndex` counts the action's targets from 0. */
  startBoneRotate(seconds: number, targetIndex: number): void {
    this.bStartBoneRotate = true;
    this.boneRotateTargetIndex = targetIndex;
    this.playBoneRotateStartTime = performance.now();
    this.playBoneRotateEndTime = this.playBoneRotateStartTime + seconds * 1000;
  }

  lateUpdate(): void {
    const { curSkillData: body, cameraComp: camera, units } = this.play;
    if (!this.bStartBoneRotate || !body?.defHeroInfoArr?.length || !camera) return;
    const index = Math.min(this.boneRotateTargetIndex, body.defHeroInfoArr.length - 1);
    const [node, actor] = [units.getHero(body.id), units.view(body.id)];
    const target = units.view(body.defHeroInfoArr[index].id);
    if (!node || !actor || !target) return;
    const from = camera.worldToScreen(node.worldPosition);
    const to = camera.worldToScreen(target.getHitWorldPosition(0));
    const unit = unitOnScreen(camera, node, actor.getSpineScale());
    // Skeletons face forward; those of side 2 are mirrored as a whole.
    actor.updateBoneRotate({ x: Math.abs(to.x - from.x) / unit, y: (to.y - from.y) / unit }, this.ratio());
  }

  private ratio(): number {
    const { playBoneRotateStartTime: start, playBoneRotateEndTime: end } = this;
    return end > start ? Math.min(1, (performance.now() - start) / (end - start)) : 1;
  }
}

/** How long one unit of the skeleton appears. */
function unitOnScreen(camera: Camera, node: Node, spineScale: number): number {
  const { x, y, z } = node.worldPosition;
  const aside = { x: x + SPAN * FormationCfg.SCALE_TO_3D * spineScale, y, z };
  return Math.abs(camera.worldToScreen(aside).x - camera.worldToScreen({ x, y, z }).x) / SPAN;
}
