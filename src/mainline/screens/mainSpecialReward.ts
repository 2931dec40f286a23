import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { UnlockManager } from '@/player/UnlockManager';
import { Diza } from '@/ui/screens/Diza';
import '../core/principalLineManager';

declare module '@/core/tables' {
  interface Tables {
    /** Stages that bring something special. */
    principal_special_reward: { lv: number; chapter: number; lev: number; reward: readonly ItemAmount[] };
  }
}

/** The id of the feature in `system_open`. */
const FEATURE = 217;
/** Chapters count more than any of their stages. */
const orderOf = (chapter: number, lev: number): number => 10_000 * chapter + lev;

/** Tells at which stage the next special reward waits. */
@component('mainSpecialReward')
export class mainSpecialReward extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.login_succ, this.refresh, this);
    Invoke.Event.on(EventKeyEnum.notify_updateThreadProgress, this.refresh, this);
    this.refresh();
  }

  private refresh(): void {
    const { _root, _richText } = this.$ui;
    const next =
      Invoke.Net.isLogin() && UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? nextReward() : undefined;
    _root.active = next !== undefined;
    if (!next) return;
    const { chapter, lev, reward } = next;
    const { id, num } = reward[0];
    const name = Invoke.Bag.GetNameById(id).replace('LAN.', '');
    const colour = Invoke.Bag.GetColorValueById(id, true);
    const item = `<outline width=2><color=${colour}><LAN>${name}</LAN></color></outline>x${num}`;
    _richText.$i18nLabel.init('principal_special_reward', [chapter, lev, item]);
  }
}

/** The first that the player is strong enough for and has not passed yet. */
function nextReward() {
  const passed = orderOf(...Invoke.PrincipalLineMgr.GetFinishChapterLev());
  const level = Invoke.userData.getLevel();
  const rows = Invoke.Config.getRowInfos('principal_special_reward');
  return rows.find(
    ({ lv, chapter, lev, reward }) => lv <= level && orderOf(chapter, lev) > passed && reward.length > 0,
  );
}
