/*
 * Shows what the boxes of the current stage can hold, how many the player may open, and what
 * members got. The possible rewards are filled in once, while the count, the button and the
 * records are renewed on each of two refresh events. Opening goes through the helper, whose reply
 * starts the light and then the list of rewards.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { whenSeen } from '@/ui/motion/whenSeen';
import { Popup } from '@/ui/screens/Popup';
import { MessageType } from './adventureRecords';
import { guildAdventureData } from './guildAdventureData';
import { guildAdventureHelper } from './guildAdventureHelper';
import './guildAdventureBoxItemIconPrefab';
import './guildAdventureBoxItemPrefab';
import './guildAdventureBoxRewardAniPrefab';

/** The treasure boxes that the player has earned in the adventure, and what others got from theirs. */
@component('guildAdventureBoxPrefab')
export class guildAdventureBoxPrefab extends Popup {
  start(): void {
    const rewards = guildAdventureData.getTreasureCfg().map(({ reward }) => reward);
    this.$ui._rewards.$ScrollViewE.initScrollview(rewards, 'guildAdventureBoxItemIconPrefab');
    this.$ui._opening.$guildAdventureBoxRewardAniPrefab.hideAni();
    for (const event of [EventKeyEnum.GUILDADVENTURE_MAP_REFESH, EventKeyEnum.GUILDADVENTURE_USERDATA_REFESH])
      Invoke.Event.on(event, this.updateUI, this);
    // The events only tell of later changes, so the first filling is done here.
    this.updateUI();
  }

  protected updateUI(): void {
    const { _records, _labBoxes, _btnOpen } = this.$ui;
    const boxes = guildAdventureData.getBoxRewardNum();
    _labBoxes.$i18nLabel.init('adventure_boxes', [boxes]);
    GrayTool.enableButton(_btnOpen, boxes > 0);
    _records.$ScrollViewE.setScrollviewDatas(guildAdventureData.getLastMessage(0, MessageType.box));
  }

  _onBtnOpenTouchEnd(): void {
    guildAdventureHelper.openTreasureBox(({ result }) => {
      const show = whenSeen(this, () => getItems.show({ getItemList: result?.rewards }));
      // The popup may have been closed while the request was under way.
      if (!this.isValid) return;
      this.$ui._opening.$guildAdventureBoxRewardAniPrefab.playAni();
      // Half a second is also how long the light takes to fade, so the rewards come right after
      // it.
      this.scheduleOnce(show, 0.5);
    });
  }
}
