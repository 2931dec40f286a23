import type { Camera, Vec3 } from '@/engine';

/** Shared helpers for 3D views. */
export class Tool3D {
  /** How far a point lies in front of the camera. */
  static getWorldPosCameraDepth(camera: Camera, worldPos: Vec3): number {
    return camera.depthOf(worldPos);
  }

  /** How far the camera must go forward for the point to show `ratio` times as large. */
  static getAddDepthByWorldPosScale(ratio: number, camera: Camera, worldPos: Vec3): number {
    return camera.depthOf(worldPos) * (1 - 1 / ratio);
  }

  /** Moves the camera forward. */
  static cameraAddDepth(camera: Camera, depth: number): void {
    camera.node.worldPosition = camera.node.toWorld({ x: 0, y: 0, z: -depth });
  }
}
