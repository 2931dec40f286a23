import { PerspectiveCamera } from 'three';
import { view } from '../../core/view';
import type { Camera } from '../../space/Camera';
import { bitsOf } from './layers';
import { copyPlace, type Look } from './Place';
import type { WorldScene } from './WorldScene';

export class CameraView extends PerspectiveCamera implements Look {
  constructor(
    readonly camera: Camera,
    private readonly world: WorldScene,
  ) {
    super();
    this.matrixWorldAutoUpdate = false;
    world.cameras.add(this);
  }

  refresh(): void {
    const { fov, near, far } = this.camera;
    this.fov = fov;
    this.near = near;
    this.far = far;
    this.updateProjectionMatrix();
  }

  /** Makes the camera see what it shall see of those layers, from where it stands now. */
  aim(bits: number): void {
    this.layers.mask = bits & bitsOf(this.camera.layers);
    // In a scaled node it is scaled too, or it would not fit what stands beside it.
    copyPlace(this.camera.node, this.matrixWorld);
    this.matrixWorldInverse.copy(this.matrixWorld).invert();
    const aspect = view.width / view.height;
    if (aspect === this.aspect) return;
    this.aspect = aspect;
    this.updateProjectionMatrix();
  }

  setLayer(): void {}

  dispose(): void {
    this.world.cameras.delete(this);
  }
}
