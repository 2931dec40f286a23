/*
 * Sets up a battlefield with two teams of idling units and turns key events into camera moves. The
 * camera and the key listeners are ready in start, while fill waits for bundleBattle, because the
 * map and the skeletons are loaded from that bundle. A key changes the camera node itself, and
 * lateUpdate reads that node's rotation back for the units, so no separate camera state is kept.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { assets, component, engine, loadScene, type Node, type Vec3, vec3 } from '@/engine';
import { KeyEvent } from '@/engine/input/keys';
import { FormationCfg } from '@/formation/FormationCfg';
import { Diza } from '@/ui/screens/Diza';

const STEP = 0.1;
const START = { position: vec3(0, 3.605, 11.15), rotation: vec3(-16.3) };

/** What each key adds to the camera's place or to its angles. */
const KEYS: Record<string, readonly [what: 'position' | 'rotation', axis: keyof Vec3, step: number]> = {
  ArrowLeft: ['position', 'x', -STEP],
  ArrowRight: ['position', 'x', STEP],
  ArrowUp: ['position', 'z', -STEP],
  ArrowDown: ['position', 'z', STEP],
  KeyI: ['position', 'y', STEP],
  KeyK: ['position', 'y', -STEP],
  KeyA: ['rotation', 'y', STEP],
  KeyD: ['rotation', 'y', -STEP],
  KeyW: ['rotation', 'x', STEP],
  KeyS: ['rotation', 'x', -STEP],
  KeyZ: ['rotation', 'z', STEP],
  KeyX: ['rotation', 'z', -STEP],
};
/** The farthest first: the near ones are drawn over them. */
const SLOTS = [3, 6, 9, 2, 5, 8, 1, 4, 7];
const MAP = '$bundleBattle/battle3dScene/prefabs/battle3dMap/battle3dMap_050';

/** Lets developers move the camera of battles with the keyboard, and read its place in the log. Space brings it back. */
@component('battle3dScene')
export class battle3dScene extends Diza {
  onLoad(): void {
    Invoke.setCurSceneName('battle3dScene');
    Invoke.Loader.reset();
  }

  start(): void {
    Object.assign(this.camera, START);
    this.camera.$Camera.fov = FormationCfg.CAMERA_SRC_FOV;
    for (const event of Object.values(KeyEvent)) engine.events.on(event, this.onKey, this);
    // It may be the first scene of the page.
    void assets.loadBundle('bundleBattle').then(() => this.fill());
  }

  @isComponentValid()
  private fill(): void {
    Invoke.Loader.loadPrefab(MAP, this.$ui._mapRoot);
    this.units.forEach((unit, i) => {
      // The first nine children form team 1 and the later ones team 2, both in the order of SLOTS.
      // Child 0 gets team 1, slot 3; child 13 gets team 2 and SLOTS[4], which is slot 5.
      const [teamId, slot] = [i < SLOTS.length ? 1 : 2, SLOTS[i % SLOTS.length]];
      unit.position = FormationCfg.TEAM_POS_MAP(teamId, slot);
      // Math.abs drops the sign the node came with, so the direction depends on the team alone:
      // -0.5 becomes 0.5 in team 1 and stays -0.5 in team 2.
      unit.scaleX = Math.abs(unit.scaleX) * (teamId === 1 ? 1 : -1);
      Invoke.Loader.loadSpineSkeleton(`$bundleBattle/spine/heroSpine/${slot}`, unit.$Skeleton);
      unit.$Skeleton.setAnimation(0, 'idle', true);
    });
  }

  _onBtnBackTouchEnd(): void {
    void loadScene('mainScene');
  }

  onDestroy(): void {
    // Matches the target passed to engine.events.on in start; without it the key events would
    // still reach a destroyed scene.
    engine.events.removeAll(this);
  }

  private get camera(): Node {
    return this.$ui._MainCamera;
  }

  private get units(): readonly Node[] {
    return this.$ui._units.children;
  }

  private onKey(code: string): void {
    const { camera } = this;
    const key = KEYS[code];
    if (code === 'Space') Object.assign(camera, START);
    else if (key) {
      const [what, axis, step] = key;
      // Builds a new vector instead of changing the old one, so START keeps its numbers for Space.
      // ArrowLeft at the start gives x = 0 - 0.1 = -0.1 and leaves y and z alone.
      camera[what] = { ...camera[what], [axis]: camera[what][axis] + step };
    } else return;
    const [at, turned] = [camera.position, camera.rotation].map(({ x, y, z }) => `(${x}, ${y}, ${z})`);
    logger.log(this, `MainCamera.position = ${at}  MainCamera.eulerAngles = ${turned}`);
  }

  /** Flat units always face the camera. */
  lateUpdate(): void {
    for (const unit of this.units) unit.rotation = this.camera.rotation;
  }
}
