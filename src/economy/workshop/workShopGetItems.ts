import { explained, type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';

/** The seconds in which the level bar fills. */
const FILL = 0.4;

/** What the workshop has brought, and how far the player's level has risen with it. */
@component('workShopGetItems')
export class workShopGetItems extends Diza {
  private rewards: readonly ItemAmount[] = [];
  private levelUpRewards: readonly ItemAmount[] = [];
  private level = 1;
  private levelExp = 0;
  /** The workshop has closed and can be opened again. */
  private isFromWorkshop = false;

  setData(
    rewards: readonly ItemAmount[],
    levelUpRewards: readonly ItemAmount[],
    level: number,
    levelExp: number,
    isFromWorkshop = false,
  ): void {
    this.rewards = rewards;
    this.levelUpRewards = levelUpRewards;
    this.level = level;
    this.levelExp = levelExp;
    this.isFromWorkshop = isFromWorkshop;
  }

  start(): void {
    const { _items, _levelItems, _labLevelRewards, _btnWorkshop } = this.$ui;
    AudioMgr.getInstance().playSound('receiveAward');
    _items.$ScrollViewE.initScrollview(explained(joinEqual(this.rewards)), 'itemIconPrefab');
    _levelItems.$ScrollViewE.initScrollview(explained(joinEqual(this.levelUpRewards)), 'itemIconPrefab');
    _levelItems.active = _labLevelRewards.active = this.levelUpRewards.length > 0;
    _btnWorkshop.active = this.isFromWorkshop;
    this.showLevel();
  }

  private showLevel(): void {
    const { _labLevel, _labLevelUp, _levelBar } = this.$ui;
    const { upgradeList } = Invoke.userData.getUpgradeInfoByLastLevel(this.level, this.levelExp);
    const now = Invoke.userData.getLevel();
    _labLevel.$Label.string = `Lv.${now}`;
    _labLevelUp.active = now > this.level;
    _labLevelUp.$i18nLabel.init('workshop_levelUp', [this.level, now]);
    const bar = _levelBar.$ProgressBar;
    bar.progress = upgradeList[0]?.progressStart ?? 0;
    const filling = tween(bar);
    for (const { progressStart, progressEnd } of upgradeList.slice(-3)) {
      filling.set({ progress: progressStart }).to(FILL, { progress: progressEnd });
    }
    filling.start();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnWorkshopTouchEnd(): void {
    this.node.destroy();
    openScreen('mainScene/prefabs/workshop/workshop', 'Canvas');
  }
}
