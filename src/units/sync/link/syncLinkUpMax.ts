/*
 * Shows the extra link levels bought so far, what they add in total and what one more would add,
 * and buys the next one. All figures are read anew from the store and the settings in `updateUI`,
 * which runs at the start and again after a successful purchase.
 */
import { showPrice } from '@/bag/amountStrip';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { basisInPercent } from '@/core/MathTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { netSyncDataHelper } from '../netSyncDataHelper';
import { syncSetting } from '../syncTables';

const RATES = ['atk_per', 'def_per', 'hp_max_per'];

/** Sells levels of the link past its last one. */
@component('syncLinkUpMax')
export class syncLinkUpMax extends Popup {
  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { syncData } = Invoke;
    const { $ui } = this;
    const bought = syncData.getSyncBonusMaxExtraLevel();
    const level = syncData.syncLinkMaxLevel();
    const [most = 0] = syncSetting('bonus_max_extra');
    // At the limit the next level reads MAX, and both the gains of a further level and the price
    // are left empty.
    const isLast = bought >= most;
    const [{ speed = 0 } = {}] = syncSetting('bonus_extra_attr');
    const [rates = {}] = syncSetting('bonus_extra_attr_per');
    // Writes a stat's total so far and, beside it in brackets, the gain of one more level.
    const write = (name: string, now: string | number, more: string | number): void => {
      $ui[`_lab_${name}`].$Label.string = `+${now}`;
      $ui[`_more_${name}`].$Label.string = isLast ? '' : `[+${more}]`;
    };
    $ui._labLevel.$Label.string = `Lv ${level}`;
    $ui._labLevelNext.$Label.string = isLast ? 'MAX' : `Lv ${level + 1}`;
    // Each level adds the same rate. At 1.15% a level, one level shows +1.15% with [+1.15%] beside
    // it, and two show +2.3%.
    for (const name of RATES) write(name, basisInPercent((rates[name] ?? 0) * bought), basisInPercent(rates[name]));
    // Speed is a plain number, so it skips the conversion to percent.
    write('speed', speed * bought, speed);
    $ui._labCount.$Label.string = `${bought}/${most}`;
    showPrice($ui._costs, isLast ? [] : syncSetting('bonus_extra_cost'));
    GrayTool.grayNode($ui._btnBuy, !syncData.isLinkEnableUpMax());
  }

  _onBtnBuyTouchEnd(): void {
    if (!Invoke.syncData.isEnableBonusExtraCost()) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    // The popup may have been closed before the reply comes. The event still goes out for other
    // listeners, but the popup's own nodes are touched only while they exist.
    netSyncDataHelper.syncLinkUpMaxLevel(() => {
      Invoke.Event.emit(EventKeyEnum.syncLink_updateUI);
      if (this.node.isValid) this.updateUI();
    });
  }
}
