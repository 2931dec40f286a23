import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import './netHelper';

type Facts = Readonly<Record<string, unknown>>;

/** The outside service that records events. */
export interface Analytics {
  track(event: string, facts: Facts): void;
}

/** Tells the analytics service what players do. While it is off or nobody is logged in, events are dropped. */
export class TASDKManager {
  /** Null until the service has started. */
  static ta: Analytics | null = null;

  /** Nothing of it is logged: some events hold personal data. */
  static Ta_track(facts: Facts, event: string): void {
    if (!AppConst.TA_SDK_IS_USE || !TASDKManager.ta || !Invoke.Net.isLogin()) return;
    const { level, vip } = Invoke.userData.getUserInfo();
    TASDKManager.ta.track(event, {
      ...facts,
      level,
      vip_level: vip,
      serverid: Invoke.userData.getGameId(),
      channel: AppConst.TA_SDK_CHANNEL,
      uid: Invoke.userData.getUid(),
      server_evn: 'web-mobile',
    });
  }

  /** Where to post an item that the player uses. */
  static Ta_track_item_address(facts: Facts, event = 'item_address'): void {
    TASDKManager.Ta_track(facts, event);
  }
}
