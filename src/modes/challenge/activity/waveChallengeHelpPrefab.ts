import { explained } from '@/bag/ItemAmount';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import { asName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import type { PlayerHead } from '@/player/headPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openWanted } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { waveChallengeHelper } from './waveChallengeHelper';
import { waveChallengeNet } from './waveChallengeNet';
import { RewardStatus } from './waveRecord';

interface Helper extends PlayerHead {
  userId: number;
  nickname: Written;
}

interface HelpSlot {
  activityId: number;
  userData?: Helper;
  index: number;
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $waveChallengeHeadItemPrefab: waveChallengeHeadItemPrefab;
  }
}

const SLOTS = 3;
const CHAT = 'mainScene/prefabs/chatPrefab/chatPrefab';

/** Who has helped the player, and what enough helpers bring. */
@component('waveChallengeHelpPrefab')
export class waveChallengeHelpPrefab extends PopupView<number> {
  private readonly players = new Map<number, Helper>();

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.WAVECHALLENGE_UPDATE, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.WAVECHALLENGE_JUMP_TO_CHAT, () => this.node.destroy(), this);
  }

  protected show(activityId: number): void {
    const { _rewards, _labHelpers, _labNeeded, _ahead, _btnReceive, _received } = this.$ui;
    const { helpRewardStatus = RewardStatus.ahead } = waveChallengeHelper.getWaveChallengeData() ?? {};
    const needed = waveChallengeHelper.getHelpNeeded(activityId);
    _rewards.$ScrollViewE.setScrollviewDatas(explained(waveChallengeHelper.getHelpReward(activityId)));
    _labHelpers.$i18nLabel.init('9_wavechallenge_10', [waveChallengeHelper.getHelpedNum(), needed]);
    _labNeeded.$i18nLabel.init('9_wavechallenge_22', [needed]);
    _ahead.active = helpRewardStatus === RewardStatus.ahead;
    _btnReceive.active = helpRewardStatus === RewardStatus.due;
    _received.active = helpRewardStatus === RewardStatus.claimed;
    this.showHelpers();
    this.askHelpers();
  }

  private get helpers(): number[] {
    const { helpUserMap = {} } = waveChallengeHelper.getWaveChallengeData() ?? {};
    return Object.keys(helpUserMap)
      .map(Number)
      .filter((userId) => helpUserMap[userId] > 0);
  }

  private askHelpers(): void {
    const userIdArr = this.helpers.filter((userId) => !this.players.has(userId));
    if (userIdArr.length === 0) return;
    // Any scene would do: line-ups aren't shown.
    const request = { userIdArr, scene: BATTLE_SCENE.GUILD_ADV };
    askUntilKnown(this, (answered) =>
      ask<{ userBaseDataArr?: Helper[] }>('game.currencyHandler.getUserBaseDataList', request, (result) => {
        for (const player of result.userBaseDataArr ?? []) this.players.set(player.userId, player);
        if (answered()) this.showHelpers();
      }),
    );
  }

  private showHelpers(): void {
    const { helpers } = this;
    nodes(this.$ui, '_helper', SLOTS).forEach((slot, index) => {
      const userData = this.players.get(helpers[index] ?? 0);
      slot.$waveChallengeHeadItemPrefab.setData({ activityId: this.data!, userData, index });
    });
  }

  _onBtnReceiveTouchEnd(): void {
    waveChallengeNet.sendMsg_getHelpSuccessReward(this.data!);
  }
}

/** A helper, or the way to the chat, where others may be asked. */
@component('waveChallengeHeadItemPrefab')
export class waveChallengeHeadItemPrefab extends DizaView<HelpSlot> {
  protected show({ activityId, userData, index }: HelpSlot): void {
    const { _headPrefab, _labName, _btnAdd, _labNobody } = this.$ui;
    const isNeeded = index < waveChallengeHelper.getHelpNeeded(activityId);
    _headPrefab.active = _labName.active = isNeeded && userData !== undefined;
    _btnAdd.active = _labNobody.active = isNeeded && !userData;
    if (!userData) return;
    _headPrefab.$headPrefab.setData({ ...userData, isClickShowInfo: true });
    _labName.$i18nLabel.string = asName(userData.nickname);
  }

  _onBtnAddTouchEnd(): void {
    openWanted(CHAT, 'Canvas');
    Invoke.Event.emit(EventKeyEnum.WAVECHALLENGE_JUMP_TO_CHAT);
  }
}
