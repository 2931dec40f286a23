/*
 * Shows the shared level with its limit, the price of raising it and the units that share it, and
 * requests the upgrade. `updateUI` redraws all of this from the store: at the start, on an event,
 * on changes of `heroSyncData` and after a reply. The bag decides which of two buttons is there,
 * the working one or the gray one that just shows a tip. The limit is checked only on the tap.
 */
import { showPrice } from '@/bag/amountStrip';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { netSyncDataHelper } from '../netSyncDataHelper';
import { sharedLevelCost } from '../syncTables';
import './syncHero';

/** So many of the units in slots are shown. */
export const BUSTS = 4;

/** After the breach: raises the shared level with items. */
@component('syncUpgrade')
export class syncUpgrade extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.syncTarget_updateUI, this.updateUI, this);
    onUserChange(this, ['heroSyncData'], this.updateUI);
    this.$ui._btnUp.$Reminder.refreshReminder(Red.SyncDataBreachUpgrade);
    this.updateUI();
  }

  @isComponentValid()
  private updateUI(): void {
    const { syncData, Bag } = Invoke;
    const { _labLevel, _labMax, _cost, _costs, _btnUp, _btnUpGray } = this.$ui;
    const level = syncData.getSyncMinLevel();
    const cost = sharedLevelCost(level);
    _labLevel.$Label.string = `Lv.${level}`;
    _labMax.$Label.string = `Lv.${syncData.getSyncUpgradeMax()}`;
    // An empty price hides the whole block.
    _cost.active = cost.length > 0;
    showPrice(_costs, cost);
    _btnUp.active = Bag.isHaveNeed(cost);
    // Derived from the other button, so exactly one of the two is active.
    _btnUpGray.active = !_btnUp.active;
    this.showUnits(level);
  }

  private showUnits(level: number): void {
    // Empty slots are dropped before the busts are filled, so the units close up: with units in
    // the second and fifth slots, the first two busts show them and the other two are cleared.
    // Units beyond `BUSTS` are not drawn.
    const synced = Invoke.syncData.getSyncHeroAllList().filter(({ idAlias }) => idAlias);
    for (const [i, bust] of nodes(this.$ui, '_syncHero', BUSTS, 1).entries()) {
      const slot = synced[i];
      // Busts without a unit are set as well, or they would keep one that has left its slot. Those
      // with a unit get the shared level.
      bust.$syncHero.setData(
        slot ? { pos: slot.pos, idAlias: slot.idAlias, level } : { pos: 0, idAlias: '', level: 0 },
      );
    }
  }

  _onBtnUpTouchEnd(): void {
    // At the limit the tap ends in a tip and no request is sent.
    if (Invoke.syncData.isMaxSyncMinLevel()) TooltipText.i18nShow('sync_exlimit_level_tips');
    else netSyncDataHelper.breachUpgrade({ heroIdAliasArr: [] }, () => this.updateUI());
  }

  _onBtnUpGrayTouchEnd(): void {
    TooltipText.i18nShow('3_common6');
  }

  _onBtnAttrTouchEnd(): void {
    openScreen('mainScene/prefabs/syncDataPrefab/syncLevelAttr', 'Canvas');
  }
}
