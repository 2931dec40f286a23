import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { afterLogin } from '@/net/loginSteps';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/openScreen';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** The hours of the server's day at which the exchanges begin anew. */
    gold_resetting_time: readonly number[];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** When the exchanges last began anew, in milliseconds. */
    midasData: { flushTime?: number };
  }
}

const EXCHANGE = 1013;
const HOUR = 3_600_000;

/** The exchange of diamonds for gold. */
export class midasPrefabHelper {
  /** Has the server count the exchanges anew; what changed comes with the player record. */
  static flush(done?: () => void): void {
    Invoke.Net.request('game.midasHandler.flush', {}, ({ code }) => {
      if (code === 200) done?.();
    });
  }

  /** When the exchanges begin anew. */
  static getFlushTime(): number {
    const now = Invoke.userData.getServerTime();
    const last = Invoke.userData.getUserInfo().midasData?.flushTime ?? 0;
    const day = Invoke.userData.getServerMoment().startOf('day').valueOf();
    const hours = publicValue('gold_resetting_time') ?? [0];
    const times = hours.map((hour) => day + hour * HOUR);
    return times.find((time) => time > now && time > last) ?? times[0]! + 24 * HOUR;
  }

  static openExchange(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(EXCHANGE)) return;
    midasPrefabHelper.flush(() => openWanted('mainScene/prefabs/midasPrefab/midasPrefab', 'Canvas'));
  }
}

afterLogin(13, () => midasPrefabHelper.flush());
