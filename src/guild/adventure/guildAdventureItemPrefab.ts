/*
 * Shows a stage with its picture, rewards and cost, and offers to start it, to enter it, or
 * neither. The state comes from the helper's current stage and from isOpen in the data. A start
 * passes the checks in refusal, then a question, then the request, and ends in the same event as
 * the enter button.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import type { rankSingleReward } from '@/rankings/rankSingleReward';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Position } from '../core/GuildRecord';
import { RankReward, rankBands } from './adventureRewards';
import { stateOfGuild } from './adventureState';
import type { AdventureStageEntry } from './guildAdventureData';
import { guildAdventureHelper } from './guildAdventureHelper';

/** A stage of the adventure, with what can be done there now. */
@component('guildAdventureItemPrefab')
export class guildAdventureItemPrefab extends DizaView<AdventureStageEntry> {
  protected show(stage: AdventureStageEntry): void {
    const { _imgStageBg, _textStageName, _scrollview, _textPowerNum } = this.$ui;
    const picture = `mainScene/img/guildPrefab/guildAdventure/bg_stage${stage.map_resource_id}`;
    Invoke.Loader.loadSpriteFrame(picture, _imgStageBg.$Sprite);
    _textStageName.$i18nLabel.init(stage.name);
    const rewards = stage.reward_show.map(({ id }) => ({ id, isClickShowInfo: true }));
    _scrollview.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
    _textPowerNum.$Label.string = `${stage.power_show}`;
    this.showState(stage);
  }

  /**
   * At most one of the two buttons is shown, and the label takes their place. While stage 1 runs,
   * an open stage 2 has neither button and says '9_guild_19'. A closed stage names the clears it
   * needs only from 2 on, so a clear_limit of 3 gives '9_guild_36' with 3.
   */
  private showState({ id, isOpen, needed_active, clear_limit }: AdventureStageEntry): void {
    const { _btnStart, _textCost, _btnEnter, _lockLb, _mask } = this.$ui;
    const current = guildAdventureHelper.getCurrentAdventureId();
    _btnStart.active = isOpen && !current;
    _btnEnter.active = isOpen && current === id;
    _mask.active = !isOpen;
    _lockLb.active = !_btnStart.active && !_btnEnter.active;
    _textCost.$Label.string = `${needed_active}`;
    if (isOpen) _lockLb.$i18nLabel.init('9_guild_19');
    else if (clear_limit <= 1) _lockLb.$i18nLabel.init('9_guild_35');
    else _lockLb.$i18nLabel.init('9_guild_36', [clear_limit]);
  }

  _onBtnEnterTouchEnd(): void {
    // The event names no stage, which is enough because the button is shown only on the current
    // one.
    Invoke.Event.emit(EventKeyEnum.GUILDADVENTURE_ENTER);
  }

  _onBtnStartTouchEnd(): void {
    const { id, needed_active } = this.data!;
    const refusal = this.refusal(needed_active);
    if (refusal) TooltipText.i18nShow(refusal);
    else {
      tipsPrefab.show({
        strTip: guildAdventureHelper.isEndSoon() ? '9_guild_60' : '9_guild_47',
        strBtnL: '9_guild_49',
        strBtnR: '9_guild_50',
        isModal: true,
        // Enters only after the reply. The changed guild record is pushed before it, so the new
        // stage is known by then.
        cbClickR: () => guildAdventureHelper.openStage(id, () => this._onBtnEnterTouchEnd()),
      });
    }
  }

  /** Why the player can't start a stage now. */
  private refusal(cost: number): string | undefined {
    if (guildAdventureHelper.isCalculateTime()) return '9_guild_48';
    // Lower numbers rank higher: 2 may start a stage, 3 may not.
    if (Invoke.guildData.getOwnPosition() > Position.submaster) return '9_guild_51';
    // A guild without recorded morale counts as having 0; morale equal to the cost is enough.
    if ((stateOfGuild().moralePoint ?? 0) < cost) return '9_guild_55';
    return undefined;
  }

  _onBtnPreviewTouchEnd(): void {
    const bands = rankBands(this.data!.id, RankReward.contribution);
    openScreen<rankSingleReward>('mainScene/prefabs/rankSinglePrefab/rankSingleReward', 'Canvas', bands);
  }
}
