import { getItems } from '@/bag/getItems';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import { asName, playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { UnlockManager } from '@/player/UnlockManager';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openPrivateChat } from '../chat/privateChat';
import type { FriendRecord } from './friendData';
import { canAsk, giftState, store, withoutFriend } from './friendLists';
import { goFriendlyBattle } from './friendlyBattle';
import { friendNet } from './friendNet';

/** The lists of the friends' screen. */
export enum FriendTab {
  friends = 0,
  requests = 1,
  recommended = 2,
  blocked = 3,
  help = 4,
}

const FIGHTS = 202;

/** Another player in one of the friends' lists, with what can be done there. */
@component('friendItem')
export class friendItem extends DizaView<FriendRecord, FriendTab> {
  protected show(friend: FriendRecord): void {
    const { _headPrefab, _txt_level, _txt_name_lb, _txt_power_value } = this.$ui;
    const { level, flag, headFrame, title, userId } = friend;
    const head = { level, flag, headFrame, title, userId };
    _headPrefab.$headPrefab.setData({ ...head, showLevel: false, showTitle: true, isClickShowInfo: true });
    _txt_level.$Label.string = `Lv.${level}`;
    _txt_name_lb.$Label.string = playerName(friend.nickname);
    _txt_power_value.$Label.string = `${friend.combat}`;
    this.showState(friend);
    this.showButtons(friend);
  }

  private showState({ online, logoutTime = 0, gameId }: FriendRecord): void {
    const { _txt_state_lb, _txt_gameId } = this.$ui;
    _txt_state_lb.active = _txt_gameId.active = this.other !== FriendTab.blocked;
    const [key, passed] = TimeTool.passTime(Math.floor(logoutTime / 1000));
    if (online) _txt_state_lb.$i18nLabel.init('1_friend_100007');
    else _txt_state_lb.$i18nLabel.init(key, [logoutTime ? passed : 0]);
    showServer(_txt_gameId, gameId || 1);
  }

  private showButtons(friend: FriendRecord): void {
    const { $ui, other: tab } = this;
    const info = Invoke.friendData.getFriendInfo(true);
    const isFriend = tab === FriendTab.friends;
    const { canClaim, canSend } = giftState(info, friend.userId);
    $ui._btn_pk.active = isFriend && UnlockManager.getInstance().isUnlockByCfgId(FIGHTS);
    $ui._btn_delect.active = $ui._btn_privateChat.active = isFriend;
    $ui._btn_getRw.active = isFriend && canClaim;
    $ui._btn_sendRw.active = isFriend && !canClaim && canSend;
    $ui._btn_noGetRw.active = isFriend && !canClaim && !canSend;
    const isGiven = info.presentedList?.includes(friend.userId);
    $ui._btn_noGetRw.$i18nLabel.string = isGiven ? 'friend_given' : 'friend_noneLeft';
    $ui._btn_sq_agree.active = $ui._btn_sq_delect.active = tab === FriendTab.requests;
    $ui._btn_add_agree.active = tab === FriendTab.recommended;
    $ui._btn_remove_list.active = tab === FriendTab.blocked;
    GrayTool.enableButton($ui._btn_add_agree, canAsk(friend, info));
  }

  private get userId(): number {
    return this.data!.userId;
  }

  // ---- Friends

  /** A friendly battle against the line-up that defends him elsewhere. */
  _onBtn_pkTouchEnd(): void {
    const { userId } = this;
    const query = { userId, mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_ING };
    battleDataHelper.getOtherBattleData(query, ({ result }) => {
      if (this.isValid) goFriendlyBattle(userId, result?.list);
    });
  }

  _onBtn_delectTouchEnd(): void {
    const { userId, nickname } = this.data!;
    const remove = () =>
      friendNet.friendDelFriend([userId], (gone) => {
        store(withoutFriend(gone), 'friendList');
      });
    tipsPrefab.show({ strTip: '1_friend_100033', strTipParams: [asName(nickname)], isModal: true, cbClickR: remove });
  }

  _onBtn_getRwTouchEnd(): void {
    const { gift, canClaim } = giftState(Invoke.friendData.getFriendInfo(true), this.userId);
    if (!gift) return;
    if (canClaim) friendNet.friendReceiveGive([gift.id], ({ rewards }) => this.showGifts(rewards));
    else TooltipText.i18nShow('1_friend_100032');
  }

  _onBtn_sendRwTouchEnd(): void {
    const { canSend } = giftState(Invoke.friendData.getFriendInfo(true), this.userId);
    if (canSend) friendNet.friendGive([this.userId], ({ rewards }) => this.showGifts(rewards));
    else TooltipText.i18nShow('1_friend_100017');
  }

  private showGifts(getItemList: Parameters<typeof getItems.show>[0]['getItemList']): void {
    getItems.show({ getItemList });
    store({}, 'friendList');
  }

  _onBtn_privateChatTouchEnd(): void {
    const { userId, flag, nickname, headFrame, gender } = this.data!;
    openPrivateChat({ userId, headIcon: flag, name: nickname, headFrame, gender: `${gender}` });
  }

  // ---- The other lists

  _onBtn_sq_agreeTouchEnd(): void {
    friendNet.friendAccept([this.userId], () => store({}, 'friendList', 'requestFriendList'));
  }

  _onBtn_sq_delectTouchEnd(): void {
    friendNet.friendRefuseFriend([this.userId], () => store({}, 'friendList', 'requestFriendList'));
  }

  _onBtn_add_agreeTouchEnd(): void {
    askFriends([this.userId]);
  }

  _onBtn_remove_listTouchEnd(): void {
    friendNet.friendDelBlack([this.userId], () => store({}, 'blockList'));
  }
}

/** Asks players to become friends; those who were asked are marked. */
export function askFriends(userIds: readonly number[]): void {
  friendNet.friendAddFriend(userIds, ({ blockList = [] }) => {
    const { recommendList = [] } = Invoke.friendData.getFriendInfo();
    for (const player of recommendList) {
      if (userIds.includes(player.userId) && !blockList.includes(player.userId)) player.sel = 1;
    }
    store({ recommendList }, 'recommendList');
    const isRefused = userIds.every((userId) => blockList.includes(userId));
    TooltipText.i18nShow(isRefused ? '1_friend_100025' : '1_friend_100019');
  });
}
