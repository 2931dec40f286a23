import { Invoke } from '@/core/services';
import { refuseJump } from '@/player/jumpRules';

declare module '@/core/tables' {
  interface Tables {
    space_station_config: { name: string; value: readonly number[] };
  }
}

interface HangupState {
  /** When the rewards were last collected, in server milliseconds; 0 before the first time. */
  receiveTime: number;
}

/** The rewards that gather while the player is away. */
export class hangupHelper {
  private static readonly workshopInfo: HangupState = { receiveTime: 0 };

  static getWorkShopInfo(): Readonly<HangupState> {
    return hangupHelper.workshopInfo;
  }
}

refuseJump([13], () => {
  const { receiveTime } = hangupHelper.getWorkShopInfo();
  const gathered = receiveTime ? Invoke.userData.getServerTime() - receiveTime : 0;
  const [seconds = 0] = Invoke.Config.getRowAttr('space_station_config', 'name', 'hook_reward_time', 'value') ?? [];
  return gathered < seconds * 1000 && 'space_station_tips1';
});
