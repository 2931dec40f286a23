/*
 * Shows the link's level, its attributes now and on the next level, and the price, and requests
 * the upgrade. It redraws on an event, on changes of `heroSyncData` and after the reply. At the
 * top level the price and the upgrade button give way to a button that opens `syncLinkUpMax`.
 */
import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { getSyncAdded } from '@/units/bonuses/sync';
import { toTableAttr } from '@/units/data/attributes';
import { netSyncDataHelper } from '../netSyncDataHelper';
import { linkRow, toAmounts } from '../syncTables';

const FOLDER = 'mainScene/prefabs/syncDataPrefab/';
const SHOWN = ['hp_max', 'atk', 'def', 'speed'];

/** The link beside the shared level: what it gives to all units, and what its next level takes. */
@component('syncLink')
export class syncLink extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.syncLink_updateUI, this.updateUI, this);
    onUserChange(this, ['heroSyncData'], this.updateUI);
    this.$ui._btnUp.$Reminder.refreshReminder(Red.SyncDataLinkUpgrade);
    this.$ui._btnUpMax.$Reminder.refreshReminder(Red.SyncLinkUpMax);
    this.updateUI();
  }

  /**
   * Looked up on each use, so a tap checks the price of the level held at that moment and not of
   * one drawn earlier. The price of leaving a level stands in that level's own row, unlike the
   * cloud level, whose price is in the row of the level to reach.
   */
  private get cost() {
    return toAmounts(linkRow(Invoke.syncData.getSyncLinkLevel())?.cost_item);
  }

  @isComponentValid()
  private updateUI(): void {
    const { syncData } = Invoke;
    const { _labLevel, _costs, _btnUp, _btnUpMax } = this.$ui;
    const level = syncData.getSyncLinkLevel();
    const isMax = syncData.isMaxSyncLinkLevel();
    // The label includes the extra levels: link level 10 with 2 extra reads 12. The price and the
    // next level go by the plain 10.
    _labLevel.$i18nLabel.init('sync_link_level', [level + syncData.getSyncBonusMaxExtraLevel()]);
    // The zeros come first so that real values overwrite them; an attribute that the link does not
    // give yet still shows as 0.
    const now = { hp_max: 0, atk: 0, def: 0, speed: 0, ...toTableAttr(getSyncAdded()) };
    // At the top there is no next level to ask for, and the lines get no next value.
    const next = isMax ? undefined : toTableAttr(getSyncAdded(level + 1));
    showAttrs(nodes(this.$ui, '_attr', SHOWN.length, 1), SHOWN, now, { next });
    _btnUp.active = _costs.active = !isMax;
    _btnUpMax.active = isMax;
    showPrice(_costs, this.cost);
  }

  _onBtnUpTouchEnd(): void {
    // `checkCountShow` returning true stops the tap here, before any request.
    if (!itemInfoPrefab.checkCountShow(this.cost)) netSyncDataHelper.syncLinkUpgrade(() => this.updateUI());
  }

  _onBtnUpMaxTouchEnd(): void {
    openScreen(`${FOLDER}syncLinkUpMax`, 'Canvas');
  }

  _onBtnHerosTouchEnd(): void {
    openScreen(`${FOLDER}syncLinkHeros`, 'Canvas');
  }
}
