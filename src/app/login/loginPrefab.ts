import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { isComponentValid, throttle } from '@/core/GameDecorator';
import { hotManager } from '@/core/hotManager';
import type { HttpReply } from '@/core/http/HttpHelper';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { pageQuery } from '@/core/pageQuery';
import { restartClient } from '@/core/restart';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, Prefab, TOGGLED } from '@/engine';
import { device } from '@/engine/platform/device';
import { comesByAddress, getBridge, getChannelArgs, getLoginUid, type LoginCallback } from '@/net/bridges/bridge';
import { openBrowser } from '@/net/bridges/openBrowser';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { connectorHelper } from '@/net/connectorHelper';
import { ServerStatus, serverListHelper } from '@/net/login/serverListHelper';
import { showServerTag } from '@/net/login/serverTags';
import { loginSteps } from '@/net/loginSteps';
import { LoginRefused, type LoginRequest } from '@/net/netHelper';
import { Confirm } from '@/ui/overlays/Confirm';
import { Help } from '@/ui/overlays/Help';
import { showLoading } from '@/ui/overlays/loadingBar';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Wait } from '@/ui/overlays/Wait';
import { Diza } from '@/ui/screens/Diza';
import { noticeBoardHelper } from './noticeBoardHelper';
import { noticePrefab } from './noticePrefab';
import './texts';

const FOLDER = 'mainScene/prefabs/login/';
const NOTICES = `${FOLDER}noticePrefab`;

const TEST_UID = 'save_last_login_uid';
const AGREED = 'login_agree';
const PRESS_INTERVAL = 1000;
const WARNING =
  '请勿相信任何渠道、玩家所说的充值折扣信息，发现有充值折扣或者宣传充值折扣的，一律严肃处理，后果自负，欢迎大家积极举报。';
i18nMgr.addOwnTexts({
  [WARNING]: [
    WARNING,
    'Trust nobody who promises discounts on purchases. Offering them is punished: please report whoever does.',
  ],
});

/** What the player reads from a login step on. */
const STEP_TEXTS: Record<string, string> = {
  GET_TOKEN: '3_login23',
  CONNECT: '3_login24',
  LOGIN: '3_login25',
};
/** Why nobody gets in, by what the server list says. */
const CLOSED: { [status in ServerStatus]?: string } = {
  [ServerStatus.MAINTAIN]: '3_login42',
  [ServerStatus.NOT_OPEN]: '3_login43',
};
/** The steps that every login has; features add two each. */
const FIXED_STEPS = 9;

/** The first screen of the main scene: settles the account and the game server, and logs in. */
@component('loginPrefab')
export class loginPrefab extends Diza {
  private stepsDone = 0;
  private isEntering = false;
  /** Why the last login failed, until the player tries something else. */
  private failed: { reason: unknown; request: LoginRequest } | null = null;

  start(): void {
    EventManager.Event.on(EventKeyEnum.serverList, this.onEventServerList, this);
    EventManager.Event.on(EventKeyEnum.ServerSelect, this.onEventServerSelect, this);
    EventManager.Event.on(EventKeyEnum.loginStep, this.onEventLoginStep, this);
    this.$ui._nodeSteps.active = false;
    this.$ui._txt_topTip.$i18nLabel.string = WARNING;
    this.showVersion();
    this.showButtons();
    this.showTestPanel();
    this.updateServerInfo();
    if (AppConst.APP_PLATFORM_SDK) this.loginSdk();
    else this.useAccount(this.getUid());
    this.checkNewNotice();
    this.chkToggleAgreeState();
  }

  // ---- What depends on the build

  private showVersion(): void {
    const { _labVersion } = this.$ui;
    if (!AppConst.APPWX_VERSIONURL) {
      _labVersion.$i18nLabel.init('3_loginVersion', [AppConst.VERSION]);
      return;
    }
    Invoke.Http.getRequest<HttpReply & { version?: string }>(AppConst.APPWX_VERSIONURL, null, (_status, reply) => {
      if (reply?.version && _labVersion.isValid) _labVersion.$i18nLabel.init('3_loginVersion', [reply.version]);
    });
  }

  private showButtons(): void {
    const { $ui } = this;
    const isIntl = AppConst.isIntlVersion();
    VLWChatSDKHelper.specialNodeRightSapce($ui._side);
    $ui._txt_bq.active = AppConst.isWxGame();
    $ui._btnAgeTip.active = !isIntl;
    $ui._btnHelp.active = AppConst.isWxGame() || isIntl;
    $ui._btnReset.active = AppConst.PLATFORM_NAME !== 'web-mobile-vorlaH5';
    $ui._btnDownload.active = device.isBrowser && Boolean(globalThis.AndroidJs?.openBrowser);
  }

  private showTestPanel(): void {
    const { _nodeTestAccount, _editbox, _editboxGameId } = this.$ui;
    const { PLATFORM_NAME, APP_PLATFORM_SDK } = AppConst;
    const isOpen = !APP_PLATFORM_SDK && (AppConst.isWebTest() || PLATFORM_NAME === 'wechatgame-test-lan');
    _nodeTestAccount.active =
      (isOpen && PLATFORM_NAME !== 'web-mobile-tavri-test') ||
      PLATFORM_NAME === 'android-xev-test' ||
      PLATFORM_NAME === 'android-test-wan';
    if (PLATFORM_NAME === 'wechatgame-test-lan') _editboxGameId.active = true;
    if (device.isBrowser && device.os !== 'other') _editboxGameId.$EditBox.string = '1';
    const last = StorageEx.getString(TEST_UID);
    if (last) _editbox.$EditBox.string = last;
  }

  // ---- The account

  /** Null while the publisher's login is missing, empty when the page names no account. */
  getUid(): string | null {
    return getLoginUid();
  }

  /** Lets the publisher log the player in. */
  loginSdk(): void {
    this.$ui._nodeSteps.active = false;
    this.showAccount(false);
    this.runAppPlatformSdk((failure) => this.signedIn(failure));
  }

  /** Publishers tell of each login, also of those in their own windows during the game. */
  private signedIn(failure: unknown): void {
    const uid = failure ? null : this.getUid();
    if (this.node.isValid && failure) TooltipText.i18nShow('3_login26');
    else if (this.node.isValid && !this.isEntering) this.useAccount(uid);
    else if (uid && uid !== Invoke.userData.getUid()) restartClient();
  }

  runAppPlatformSdk(callback?: LoginCallback): void {
    const bridge = getBridge();
    if (!bridge) logger.error(this, `no publisher is known for the platform "${AppConst.PLATFORM_NAME}"`);
    bridge?.sdk.init((failure) => callback?.(failure));
  }

  private useAccount(uid: string | null): void {
    this.failed = null;
    Invoke.userData.setUid(uid ?? '');
    this.showAccount(Boolean(uid));
    if (!uid) return;
    this.findServer(uid);
    // Not that of another account.
    this.updateServerInfo();
  }

  private findServer(uid: string): void {
    serverListHelper.requestAutoSelectServer(uid, () => this.initServertList());
  }

  private showAccount(isKnown: boolean): void {
    const { _btnLoginSdk, _recommendServer, _btnLogin, _labNobody, _nodeTestAccount } = this.$ui;
    const canSignIn = AppConst.APP_PLATFORM_SDK && !comesByAddress();
    _btnLoginSdk.active = canSignIn && !isKnown;
    // A bookmark lacks the login that the publisher puts into the address.
    _labNobody.active = !isKnown && !canSignIn && !_nodeTestAccount.active;
    _recommendServer.active = _btnLogin.active = isKnown;
  }

  @throttle(PRESS_INTERVAL)
  _onBtnLoginSdkTouchEnd(): void {
    this.loginSdk();
  }

  // ---- The server

  initServertList(): void {
    this.updateServerInfo();
  }

  onEventServerSelect(_gameId: number): void {
    // That a login failed was about the other server.
    this.failed = null;
    this.updateServerInfo();
  }

  /** Servers close and open while the player waits here. */
  private onEventServerList(): void {
    this.updateServerInfo();
    this.showFailure();
  }

  @isComponentValid()
  updateServerInfo(): void {
    const { _labServerName, _imgServerTagFull, _imgServerTagFluent, _imgServerTagMaintain } = this.$ui;
    const server = serverListHelper.getServerInfoByGameId(serverListHelper.getCurSelectGameId());
    const name = server ? serverListHelper.getServerNameById(server.gameId) : '3_loginServerNull';
    _labServerName.$i18nLabel.string = name;
    showServerTag(server?.status, _imgServerTagFull, _imgServerTagFluent, _imgServerTagMaintain);
  }

  _onRecommendServerTouchEnd(): void {
    // It would lead to the server that the player is about to leave.
    Invoke.Net.cancelLogin();
    this.isEntering = false;
    this.$ui._nodeSteps.active = false;
    Invoke.Loader.loadPrefab(`${FOLDER}serverListPrefab`, 'Canvas');
  }

  // ---- The login

  /** The player has to accept the agreement once on each device. */
  chkToggleAgreeState(): void {
    const { _toggleAgree } = this.$ui;
    _toggleAgree.$Toggle.isChecked = StorageEx.getBoolean(AGREED, false);
    _toggleAgree.on(TOGGLED, ({ isChecked }: { isChecked: boolean }) => StorageEx.set(AGREED, isChecked), this);
  }

  _onBtnLoginTouchEnd(): void {
    if (this.$ui._toggleAgree.$Toggle.isChecked) this.press();
    else TooltipText.i18nShow('3_login3');
  }

  @throttle(PRESS_INTERVAL)
  private press(): void {
    const uid = Invoke.userData.getUid();
    const gameId = serverListHelper.getCurSelectGameId();
    if (gameId === null) {
      TooltipText.i18nShow('3_login5');
      // The list may have got lost on its way.
      this.findServer(uid);
      return;
    }
    const request: LoginRequest = { uid, gameId };
    const channelArgs = getChannelArgs();
    if (channelArgs) request.channelArgs = channelArgs;
    // Without its answer the publisher's player is nobody yet.
    else if (AppConst.APP_PLATFORM_SDK && getBridge()) return;
    void this.login(request, () => this.node.destroy());
  }

  private async login(request: LoginRequest, onSuccess: () => void): Promise<void> {
    this.failed = null;
    this.isEntering = true;
    const reason = await Invoke.Net.login(request, false, onSuccess);
    // One that was cut off goes on by itself.
    this.isEntering = connectorHelper.tryReconnect;
    if (!reason || !this.node.isValid) return;
    this.failed = { reason, request };
    this.showFailure();
    serverListHelper.requestServerList(request.uid, undefined, undefined, true);
  }

  private showFailure(): void {
    if (!this.failed) return;
    const { reason, request } = this.failed;
    const server = serverListHelper.getServerInfoByGameId(Number(request.gameId));
    const closed = server && CLOSED[server.status];
    // The same login would be refused again.
    const isRefused = !closed && reason instanceof LoginRefused;
    const text = isRefused && comesByAddress() ? '3_login41' : '3_login26';
    this.$ui._labStep.$i18nLabel.string = closed ?? text;
    if (request.channelArgs && !comesByAddress()) this.showAccount(!isRefused);
  }

  onEventLoginStep(step: string): void {
    const { $ui } = this;
    if (step === 'GET_TOKEN') this.stepsDone = 0;
    this.stepsDone++;
    $ui._nodeSteps.active = true;
    showLoading($ui, this.stepsDone / (FIXED_STEPS + 2 * loginSteps.length));
    const text = STEP_TEXTS[step];
    if (text) $ui._labStep.$i18nLabel.string = text;
  }

  /** The button of the test panel, which takes any account to any server. */
  _onBtnGetServerListTouchEnd(): void {
    const uid = this.$ui._editbox.$EditBox.string;
    if (!uid) return;
    const asked = pageQuery('gid');
    const gameId = asked && asked !== 'undefined' ? asked : this.$ui._editboxGameId.$EditBox.string || '1';
    serverListHelper.requestServerList(uid, () => {
      void this.login({ uid, gameId }, () => {
        StorageEx.set(TEST_UID, uid);
        this.node.active = false;
      });
    });
  }

  // ---- Notices

  /** Opens the notice board when it has something that this device hasn't seen. */
  checkNewNotice(): void {
    const seen = noticeBoardHelper.getNoticeBoardLastTime() ?? {};
    noticeBoardHelper.getNoticeBoard((board) => {
      const isNew = Object.entries(board.message).some(([key, { time }]) => time > (seen[key] ?? 0));
      if (!isNew) return;
      // The player may go on meanwhile.
      Invoke.Loader.preload(NOTICES, Prefab, () => {
        if (!this.node.isValid || Invoke.Loader.isOpenPrefab(NOTICES)) return;
        noticePrefab.noticeInfo = board;
        this.openNotices();
      });
    });
  }

  private openNotices(): void {
    const wait = Wait.show(`loadPrefab('${NOTICES}')`);
    const done = () => Wait.hide(wait);
    Invoke.Loader.loadPrefab(NOTICES, this.node, done, done);
  }

  _onBtnNoticeTouchEnd(): void {
    this.openNotices();
  }

  // ---- Around it

  _onBtnAgeTipTouchEnd(): void {
    Invoke.Loader.loadPrefab(`${FOLDER}ageTipPrefab`, 'Canvas');
  }

  _onBtnDownloadTouchEnd(): void {
    Invoke.Loader.loadPrefab(`${FOLDER}downloadApp`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '3_login29', isI18nTitle: true, strText: '3_login30', isI18nText: true });
  }

  /** Forgets what this device has stored, downloaded updates included, and starts anew. */
  _onBtnResetTouchEnd(): void {
    Confirm.show({
      strTip: '3_login31',
      cbClickR: () => {
        // Some devices take their updater's word for what is installed.
        hotManager.clearHot();
        StorageEx.removeAll();
        restartClient();
      },
    });
  }

  _onLabUserPolicyTouchEnd(): void {
    openPolicy(AppConst.URL_USER_POLICY, '3_login13', '3_login35');
  }

  _onLabPrivacyPolicyTouchEnd(): void {
    openPolicy(AppConst.URL_PRIVACY_POLICY, '3_login14', '3_login36');
  }
}

/** Test builds have no page for it, so they show a text of their own. */
function openPolicy(address: string, title: string, text: string): void {
  if (!address) Help.show({ strTitle: title, isI18nTitle: true, strText: text, isI18nText: true });
  else if (device.isBrowser && !globalThis.AndroidJs?.openBrowser) globalThis.open(address, '_blank', 'noopener');
  else if (!openBrowser(address, true)) Help.show({ strTitle: title, isI18nTitle: true, strText: address });
}
