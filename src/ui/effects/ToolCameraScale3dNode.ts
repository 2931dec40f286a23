import { Tool3D } from '@/core/Tool3D';
import type { Camera, Vec3 } from '@/engine';

/** Zooms on a point: with `screenScale` 2 it shows twice as large as at first. */
export class ToolCameraScale3dNode {
  readonly worldPos: Vec3;
  /** The point's depth at first. */
  readonly crcDepth: number;
  private scale = 1;

  constructor(
    readonly camera: Camera,
    worldPos: Vec3,
  ) {
    this.worldPos = { ...worldPos };
    this.crcDepth = Tool3D.getWorldPosCameraDepth(camera, worldPos);
  }

  get screenScale(): number {
    return this.scale;
  }
  set screenScale(scale: number) {
    const ratio = scale / this.scale;
    this.scale = scale;
    Tool3D.cameraAddDepth(this.camera, Tool3D.getAddDepthByWorldPosScale(ratio, this.camera, this.worldPos));
  }
}
