import { deployment } from '@/core/deployment';
import { NativeClass } from '@/engine/platform/native';

/** The Android shell's main class. */
export const hostActivity = new NativeClass('Android', deployment.androidActivity);

export class NativeCallManager {
  /** Empty except on Android. */
  static getDeviceId(): string {
    return hostActivity.text('getDeviceId');
  }
}
