import { tipsPrefab } from '@/bag/tipsPrefab';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { battleDataHelper, type OtherLineUp, type OtherQueue } from '@/player/battleDataHelper';
import { asName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import '@/formation/embattle/embattleHeroUnity';
import { waveChallengeHelper } from '@/modes/challenge/activity/waveChallengeHelper';
import { showServer } from '@/player/showServer';
import { UnlockManager } from '@/player/UnlockManager';
import { ChatChannel, chatData } from '@/social/chat/chatData';
import { chatInFront, openPrivateChat } from '@/social/chat/privateChat';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import '@/social/friends/friendData';
import { askFriends } from '@/social/friends/friendItem';
import { friendSetting, store } from '@/social/friends/friendLists';
import { goFriendlyBattle } from '@/social/friends/friendlyBattle';
import { friendNet } from '@/social/friends/friendNet';
import { GrayTool } from '@/ui/effects/GrayTool';
import '@/player/headPrefab';
import '@/ui/list/ScrollViewE';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import '@/fleet/carrier/tactics/userInfoTacticsSkill';
import {
  askPlayerCard,
  type PlayerCardInfo,
  type PlayerCardQuery,
  shipSkillsOf,
  tacticsSkillsOf,
  unitsOf,
} from './playerCard';
import './pvpPointsRaceUserInfoSkill';

const PROFILE = 'mainScene/prefabs/personalSetting/';
const ART = '$bundleRes/public/';
const PRACTICE = 202;
const QUEUES = [1, 2, 3];
/** Shown of players whose head belongs to no unit. */
const DEFAULT_HEAD = '1401';

/**
 * The card of any player: who it is, one of the line-ups, and what can be done with the player. Heads open it by
 * themselves when their data has `isClickShowInfo`; other screens do it with
 *
 *     openScreen<pvpPointsRaceUserInfo>('mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo', 'Canvas', { userId });
 */
@component('pvpPointsRaceUserInfo')
export class pvpPointsRaceUserInfo extends PopupView<PlayerCardQuery> {
  private userInfo?: PlayerCardInfo;
  private battleData?: OtherLineUp;
  private queueIndex = 0;

  start(): void {
    const { $ui } = this;
    const { _btnHelpChallenge, _nodeGuildInfo, _toggleContainerQueue, _nodeShipTactics, _nodeShip } = $ui;
    for (const node of [_btnHelpChallenge, _nodeGuildInfo, _toggleContainerQueue, _nodeShipTactics, _nodeShip]) {
      node.active = false;
    }
    $ui._showcase.active = false;
    Invoke.Event.on(EventKeyEnum.CHANGE_USERINFOROBOT, this.askShowcase, this);
    super.start();
  }

  protected preselect({ onlyShowTeamId = 1 }: PlayerCardQuery): void {
    this.queueIndex = onlyShowTeamId - 1;
  }

  protected show({ userId, scene, mode, defaultScene, defaultMode }: PlayerCardQuery): void {
    this.showButtons();
    this.askProfile();
    const fallback = { ...(defaultScene && { defaultScene }), ...(defaultMode && { defaultMode }) };
    const saved = { mode: mode ?? BATTLE_MODE.DEFENSE, scene: scene ?? BATTLE_SCENE.PVP_ING };
    battleDataHelper.getOtherBattleData({ userId, ...saved, ...fallback }, ({ result }) => {
      if (!this.isValid) return;
      this.battleData = result ?? {};
      this.showLineUp();
    });
    this.askShowcase();
  }

  private get isOwn(): boolean {
    return this.data?.userId === Invoke.userData.getUserInfo().userId;
  }

  private showButtons(): void {
    const { _LayoutBtn, _btnSetting, _btnNameEdit, _btnHeadEdit, _btnAddFriend, _btnPractice } = this.$ui;
    _LayoutBtn.active = !this.isOwn;
    _btnSetting.active = _btnNameEdit.active = _btnHeadEdit.active = this.isOwn;
    // Those who merely talk on the server's channel aren't to be asked from there.
    _btnAddFriend.active = !chatInFront() || chatData.getChatType() !== ChatChannel.ownServer;
    _btnPractice.active = !this.isOwn && UnlockManager.getInstance().isUnlockByCfgId(PRACTICE);
  }

  // ---- The player

  private askProfile(): void {
    askPlayerCard(this.data!.userId, (info) => {
      if (!this.isValid) return;
      this.userInfo = info;
      this.showProfile(info);
      this.showFriendship();
      this.showHelp(info);
    });
  }

  private showProfile({ flag, headFrame, title, nickname, level, gameId, ...info }: PlayerCardInfo): void {
    const { $ui } = this;
    const { Carrier, Loader, userData } = Invoke;
    const isNamed = !this.isOwn || userData.getUserInfo().bCreateRole;
    $ui._headPrefab.$headPrefab.setData({ flag, headFrame, title, showTitle: true });
    showServer($ui._labServerId, gameId, '1_userInfo_2');
    $ui._labUserName.$i18nLabel.string = isNamed ? asName(nickname) : 'init_player_name';
    $ui._labLevel.$i18nLabel.init('1_userInfo_1', [level]);
    $ui._nodeGuildInfo.active = Boolean(info.guildInfo?.guildId);
    $ui._labGuildName.$i18nLabel.init('1_userInfo_10', [asWritten(info.guildInfo?.name)]);
    Loader.loadSpriteFrame(Carrier.GetDatasByStepIcon(`${info.userStep}`), $ui._carrierJx101.$Sprite);
    $ui._labUserTitle.$i18nLabel.init(Carrier.GetDatasByStepTitle(`${info.userStep}`));
    $ui._labLike.$Label.string = `${info.clickNum ?? 0}`;
    $ui._labShipLevel.$Label.string = `Lv.${info.shipLevel}`;
    this.showPortrait(flag);
  }

  private showPortrait(flag: PlayerCardInfo['flag']): void {
    const { Card, Config, Loader } = Invoke;
    const unit = Config.getRowAttr('headiconConfig', 'id', flag || DEFAULT_HEAD, 'name', true) ?? DEFAULT_HEAD;
    Loader.loadSpriteFrame(`${ART}heroPictureBattle/${Card.GetHeroResourceById(unit)}`, this.$ui._imgSkind.$Sprite);
  }

  /** Friends can't be asked again, nor can the blocked be blocked. */
  private showFriendship(): void {
    const { friendList, blockList = [] } = Invoke.friendData.getFriendInfo(true);
    if (!friendList) {
      friendNet.friendList(() => this.isValid && this.showFriendship());
      return;
    }
    const isIn = (list: typeof blockList): boolean => list.some(({ userId }) => userId === this.data!.userId);
    GrayTool.enableButton(this.$ui._btnAddFriend, !isIn(friendList));
    GrayTool.enableButton(this.$ui._btnBlackUser, !isIn(blockList));
  }

  /** The units that the player has chosen to be seen. */
  private askShowcase(): void {
    const query = { userId: this.data!.userId, mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.SHOWCASE };
    battleDataHelper.getOtherBattleData(query, ({ result }) => {
      if (!this.isValid) return;
      const icons = unitsOf(result?.list?.[0]).map(({ id, level, star }) => ({
        id,
        heroLevel: level,
        fixedStar: star,
      }));
      this.$ui._showcase.active = icons.length > 0;
      this.$ui._shown.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
    });
  }

  private showHelp({ helpUserMap = {} }: PlayerCardInfo): void {
    const { _btnHelpChallenge, _labHelped, _labHelp, _labHelpNum } = this.$ui;
    const activityId = waveChallengeHelper.getActivityId();
    _btnHelpChallenge.active = activityId > 0 && !this.isOwn;
    if (!_btnHelpChallenge.active) return;
    const hasHelped = Boolean(helpUserMap[Invoke.userData.getUserInfo().userId!]);
    const helpers = Object.keys(helpUserMap).length;
    _labHelped.active = hasHelped;
    _labHelp.active = _labHelpNum.active = !hasHelped;
    _labHelpNum.$Label.string = `[${helpers}/${waveChallengeHelper.getHelpNeeded(activityId)}]`;
    GrayTool.enableButton(_btnHelpChallenge, !hasHelped);
  }

  // ---- The line-up

  private showLineUp(): void {
    const { list = [] } = this.battleData!;
    const { _toggleContainerQueue, _scrollview, _txtCombat } = this.$ui;
    const queue = list[this.queueIndex];
    _toggleContainerQueue.active = list.length > 1 && !this.data!.onlyShowTeamId;
    for (const place of QUEUES) {
      const tab = this.$ui[`_queue${place}`];
      tab.active = place <= list.length;
      tab.$Toggle.isChecked = place === this.queueIndex + 1;
    }
    const units = unitsOf(queue);
    const clickCallback = (idAlias: string): void => {
      const unit = units.find((one) => one.idAlias === idAlias);
      if (unit) userHeroInfo.openUserHeroInfo(this.data!.userId, idAlias, unit);
    };
    _scrollview.$ScrollViewE.initScrollview(units, 'embattleHeroUnity');
    _scrollview.$ScrollViewE.setScrollviewDatas(units, { clickCallback });
    _txtCombat.$Label.string = `${queue?.combat ?? 0}`;
    this.showShip(queue?.techId ?? 0);
    this.showTactics(queue);
  }

  private showShip(techId: number): void {
    const { _nodeShip, _iconShip, _scrollviewSkill } = this.$ui;
    _nodeShip.active = techId > 0;
    if (techId) Invoke.Loader.loadSpriteFrame(`${ART}img/mothershipMin/${techId}`, _iconShip.$Sprite);
    const skills = shipSkillsOf(this.battleData!, techId);
    _scrollviewSkill.$ScrollViewE.initScrollview(skills, 'pvpPointsRaceUserInfoSkill');
  }

  private showTactics(queue?: OtherQueue | null): void {
    const { _nodeShipTactics, _iconShipTactics, _labShipTacticsLv, _scrollviewTacticsSkill } = this.$ui;
    _nodeShipTactics.active = Boolean(queue?.tacticsType);
    if (!queue?.tacticsType) return;
    Invoke.Loader.loadSpriteFrame(`${ART}img/tacticsIcon/tactics${queue.tacticsType}`, _iconShipTactics.$Sprite);
    _labShipTacticsLv.$Label.string = `Lv.${queue.tacticsLevel ?? 0}`;
    _scrollviewTacticsSkill.$ScrollViewE.initScrollview(tacticsSkillsOf(queue), 'userInfoTacticsSkill');
  }

  private selectQueue(queueIndex: number): void {
    this.queueIndex = queueIndex;
    this.showLineUp();
  }

  _onQueue1TouchEnd(): void {
    this.selectQueue(0);
  }

  _onQueue2TouchEnd(): void {
    this.selectQueue(1);
  }

  _onQueue3TouchEnd(): void {
    this.selectQueue(2);
  }

  // ---- What can be done with another player

  _onBtnAddFriendTouchEnd(): void {
    const { userId } = this.data!;
    if (chatData.getBlackUserIdList().includes(userId)) TooltipText.i18nShow('1_friend_100030');
    else askFriends([userId]);
  }

  _onBtnPrivateChatTouchEnd(): void {
    if (!this.userInfo) return;
    const { userId, flag: headIcon, nickname: name, headFrame, gender } = this.userInfo;
    if (openPrivateChat({ userId, headIcon, name, headFrame, gender })) this.node.destroy();
  }

  _onBtnBlackUserTouchEnd(): void {
    const limit = friendSetting('blacklist_limit');
    const { friendList = [], blockList = [] } = Invoke.friendData.getFriendInfo(true);
    const friend = friendList.find(({ userId }) => userId === this.data!.userId);
    if (blockList.length >= limit) TooltipText.i18nShow('1_friend_100031', [limit]);
    else if (friend) {
      const strTipParams = [asName(friend.nickname)];
      tipsPrefab.show({ strTip: 'card_blockFriend', strTipParams, cbClickR: () => this.block() });
    } else this.block();
  }

  private block(): void {
    friendNet.friendAddBlack([this.data!.userId], (refused) => {
      TooltipText.i18nShow(refused.length > 0 ? 'card_notBlocked' : '1_friend_100020');
      if (refused.length > 0) return;
      friendNet.friendList(() => store({}, 'friendList', 'blockList'));
    });
    this.node.destroy();
  }

  _onBtnPracticeTouchEnd(): void {
    const { userId } = this.data!;
    this.getPvpIngDefense((list) => goFriendlyBattle(userId, list));
  }

  /** The line-up that defends the player in the points race; it may be the one that is shown. */
  private getPvpIngDefense(done: (list: OtherLineUp['list']) => void): void {
    const { userId, scene, mode } = this.data!;
    const defence = { mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_ING };
    if (this.battleData && scene === defence.scene && mode === defence.mode) done(this.battleData.list);
    else
      battleDataHelper.getOtherBattleData({ userId, ...defence }, ({ result }) => this.isValid && done(result?.list));
  }

  _onBtnHelpChallengeTouchEnd(): void {
    if (this.userInfo) waveChallengeHelper.helpChallenge(this.userInfo, () => this.isValid && this.askProfile());
  }

  // ---- What the player can do with the own card

  _onBtnSettingTouchEnd(): void {
    openScreen('mainScene/prefabs/settingPrefab/settingPrefab', 'Canvas');
  }

  _onBtnNameEditTouchEnd(): void {
    openScreen(`${PROFILE}personalNamePrefab`, 'Canvas');
  }

  _onBtnHeadEditTouchEnd(): void {
    openScreen(`${PROFILE}personalHeadPrefab`, 'TopFullScreen');
  }
}
