import { AudioMgr } from '@/core/AudioMgr';
import { DIAMOND, GOLD } from '@/core/currency';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { tween } from '@/engine/tween';
import { showPanel } from '@/ui/widgets/showPanel';
import '@/bag/itemNum';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { WELFARE } from './welfarePrefabHelper';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/welfare/';
const PANELS = { [WELFARE.level]: 'upLevelGiftPrefab', [WELFARE.week]: 'weekGiftPrefab' };

/** The level gifts and those of the weekend, behind a tab each. */
@component('welfarePrefab')
export class welfarePrefab extends FullScreen {
  private selected = WELFARE.level;

  setData(panel: WELFARE): void {
    this.selected = panel;
  }

  start(): void {
    const { _fitScreenDigging, _itemNum1, _itemNum2, _toggle1, _toggle2 } = this.$ui;
    this.fitScreenDigging(_fitScreenDigging);
    AudioMgr.getInstance().playSound('common_enter');
    _itemNum1.$itemNum.setData({ id: DIAMOND });
    _itemNum2.$itemNum.setData({ id: GOLD });
    const tabs = [_toggle1, _toggle2];
    tabs[this.selected].$Toggle.isChecked = true;
    for (const [i, tab] of tabs.entries()) {
      tab.on(TOGGLED, () => this.select(i));
      const { x } = tab;
      tab.x = x - 3 * tab.width;
      tween(tab)
        .delay(0.08 * i + 0.1)
        .to(0.5, { x })
        .start();
    }
    this.showSelected();
  }

  private select(panel: WELFARE): void {
    if (panel === this.selected) return;
    this.selected = panel;
    this.showSelected();
  }

  private showSelected(): void {
    const name = PANELS[this.selected];
    showPanel(this.$ui._NodeA, name, (room) => Invoke.Loader.loadPrefab(FOLDER + name, room));
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({
      strTitle: 'summon_help_title',
      isI18nTitle: true,
      strText: 'activityPonsumeHelpText1',
      isI18nText: true,
    });
  }

  _onBtnCloseTouchEnd(): void {
    this._onBtnBackTouchEnd();
  }
}
