import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { pageQuery } from '@/core/pageQuery';
import { restartClient } from '@/core/restart';
import { Invoke } from '@/core/services';
import '@/core/http/HttpHelper';
import { refusePlain } from '@/core/http/plainTraffic';
import { Refused } from '@/engine/assets/download';
import type { Outcome } from './LoginRun';
import { LOGIN_ROUTE, Messenger } from './Messenger';
import type { LoginRequest } from './netHelper';
import { overlays } from './overlays';
import { patience } from './patience';
import { type ConnectorInfo, socketClient } from './protocol/SocketClient';
import { showHttp } from './traffic';
import { within } from './within';

interface EntryReply {
  code?: number;
  result?: { host: string; port: number; bWSS?: boolean; hostEx?: string; portEx?: string | number };
}

const HEARTBEAT_ROUTE = 'game.currencyHandler.heartbeat';
/** Late replies of these say nothing about the connection. */
const NOT_PROBED = new Set([HEARTBEAT_ROUTE, LOGIN_ROUTE, 'game.guildHandler.getMyGuildMsg']);
const CONNECTION_EVENTS = [
  'io-error',
  'error',
  'close',
  'hearbeat timeout',
  'onKick',
  'on_kick_user',
  'on_admin_kick_user',
];
const CONNECT_TIMEOUT = 15_000;
/** Seconds that the player gives a lost connection to come back; then the game says more than that it tries. */
const SHORT_LOSS = 15;
const NOTE_SECONDS = 3;
/** The most seconds between two attempts. */
const LONGEST_PAUSE = 5;

/** Milliseconds by which clocks part only when one is set, or the device has slept. */
const CLOCK_SET = 2000;

const STILL_AWAY = '3_stillAway';
const TRY_NOW = '3_tryNow';
i18nMgr.addOwnTexts({
  [STILL_AWAY]: ['仍然连不上服务器，游戏会继续重试', 'Still no connection. The game goes on trying.'],
  [TRY_NOW]: ['立即重试', 'Try now'],
});

/** The game's connection: finds the connector, watches over the socket and comes back after a loss. */
class ConnectorHelper extends Messenger {
  /** The login's first steps are running, up to the reply of the login request. */
  logging = false;
  bLogin = false;
  tryReconnect = false;
  /** Repeated after a loss. */
  loginRequestData?: LoginRequest;

  private curSocketId = 0;
  private attempts = 0;
  private isKick = false;
  /** The page is hidden. The player may be in the game on another device, which a reconnect would throw out. */
  private isAsleep = false;
  private reconnectTimes = 0;
  /** Since the connection was lost, without those in which the page slept. */
  private lostSeconds = 0;
  /** Seconds until the next attempt. */
  private pause = 0;
  /** The server has answered the running attempt. */
  private isAnswered = false;
  /** The server can be reached, but doesn't let the player in again. */
  private isRefused = false;
  private cbConnect?: (failed: boolean) => void;
  private closeNote?: () => void;
  /** When that note goes, counted as `lostSeconds`. */
  private noteEnd = 0;
  private lossDialog?: { text: string; close(): void };
  private lastsendHeartbeat = 0;
  private lastCheckNetTime = 0;
  /** How far the device's clock is from the one that nobody sets. */
  private clockApart = Date.now() - performance.now();
  private checkNetTimeOutId?: ReturnType<typeof setTimeout>;
  private checkReconnectIntervalId?: ReturnType<typeof setInterval>;
  private requestUnlockIntervalId?: ReturnType<typeof setInterval>;

  /** Finds the connector of the game server and opens the connection; calls back with whether that failed. */
  connect(request: { uid: string; gameId: LoginRequest['gameId'] }, callback: (failed: unknown) => void): void {
    this.isAnswered = true;
    const attempt = this.attempts;
    this.getConnectorInfo(request, (error, info) => {
      // A later attempt may be using its own connection by now.
      if (attempt !== this.attempts) return;
      if (error || !info) {
        callback(error ?? true);
        return;
      }
      const refusal = refusePlain(info.wss ? 'wss:' : 'ws:');
      if (refusal) {
        callback(refusal);
        return;
      }
      const toLan = AppConst.isWebTest() && pageQuery('tolan');
      this.connectToConnector(toLan ? { ...info, ...deployment.lanConnector } : info, callback);
    });
  }

  getConnectorInfo(
    { uid, gameId }: { uid: string; gameId: LoginRequest['gameId'] },
    callback: Outcome<ConnectorInfo>,
  ): void {
    const url = `${AppConst.HTTP_URL_HEAD}/api/query_entry`;
    // The mini game reaches the connector through a proxy that reads its address from the query.
    const throughProxy = AppConst.PLATFORM_NAME === 'wechatgame-vorla2';
    const body = { uid, gameId, channelType: throughProxy ? 'vorLa2Wx' : '' };
    const done = within(patience(CONNECT_TIMEOUT), callback, 'query_entry time out');
    Invoke.Http.postRequest<EntryReply>(url, body, (status, reply) => {
      console.log('requestData:', body);
      showHttp(url, status, reply);
      const entry = reply?.code === 200 ? reply.result : undefined;
      if (!entry) {
        done(reply ? new Refused(`query_entry answered ${reply.code}`) : `query_entry failed with ${status}`);
        return;
      }
      const { host, port, hostEx, portEx, bWSS: wss = false } = entry;
      if (throughProxy) done(null, { host: hostEx!, port: `${portEx}/?hostEx=${host}&portEx=${port}`, wss });
      else done(null, { host, port, wss });
    });
  }

  connectToConnector(info: ConnectorInfo, callback: (failed: boolean) => void): void {
    console.log('connector to connector');
    this.cbConnect?.(true);
    const wait = overlays.showWait(`connectorHelper.connectToConnector connectionCfg:${JSON.stringify(info)}`);
    const settle = (failed: boolean) => {
      this.cbConnect = undefined;
      overlays.hideWait(wait);
      callback(failed);
    };
    this.cbConnect = within(patience(CONNECT_TIMEOUT), settle, true);
    this.addEvents();
    socketClient.encodeOrXMsg = AppConst.MSG_ENCODE;
    socketClient.init(info, () => {
      console.log('connector to connector succ');
      this.beginLine();
      clearInterval(this.checkReconnectIntervalId);
      this.checkReconnectIntervalId = setInterval(() => {
        this.checkReconnect();
        this.watchClock();
      }, 1000);
      clearInterval(this.requestUnlockIntervalId);
      this.requestUnlockIntervalId = setInterval(() => this.requestUnlockInterval(), 1100);
      Invoke.userData.setCurConnectorInfo(info);
      this.cbConnect?.(false);
    });
  }

  /**
   * Asks for a sign of life when a reply is late; without one the connection counts as lost. One probe at a time:
   * further late replies don't put off its end.
   */
  checkNet(route?: string): void {
    const now = Date.now();
    if (this.checkNetTimeOutId || now - this.lastCheckNetTime < 4000) return;
    if (!this.bLogin || (route && NOT_PROBED.has(route))) return;
    this.lastCheckNetTime = now;
    const lose = (reason: string) => {
      if (route) logger.error(this, `disconnect (checkNet ${reason}) route:${route}`);
      socketClient.disconnect();
    };
    this.checkNetTimeOutId = setTimeout(lose, 10_000, 'timeout');
    socketClient.request<{ serverTime?: number }>(HEARTBEAT_ROUTE, {}, ({ code, result }) => {
      this.endProbe();
      if (code !== 200) lose('err');
      else if (result?.serverTime) correctClock(result.serverTime);
    });
  }

  /** The connection is lost, or a sign of life is awaited. */
  isSilent(): boolean {
    return !this.bLogin || this.checkNetTimeOutId !== undefined;
  }

  private endProbe(): void {
    clearTimeout(this.checkNetTimeOutId);
    this.checkNetTimeOutId = undefined;
  }

  sendHeartbeat(): void {
    const now = Date.now();
    if (now - this.lastsendHeartbeat < 4000) return;
    this.lastsendHeartbeat = now;
    socketClient.sendHeartbeat();
  }

  disconnect(): void {
    this.bLogin = false;
    socketClient.disconnect();
  }

  /** Leaves the connection without taking that for a loss. On a reconnect, who waits for a reply goes on waiting. */
  reset(isReconnect = false): void {
    this.attempts++;
    this.offEvents();
    socketClient.disconnect();
    this.cbConnect?.(true);
    this.endProbe();
    this.bLogin = this.isKick = this.isAnswered = false;
    this.loginRequestData = undefined;
    if (isReconnect) return;
    this.tryReconnect = false;
    this.endLoss();
    this.forgetRequests();
  }

  reconnect(): void {
    if (!this.loginRequestData) return;
    this.reconnectTimes++;
    this.tellAttempt();
    Invoke.Net.login(this.loginRequestData, true, () => {});
  }

  private tellAttempt(): void {
    if (this.lossDialog || this.lostSeconds < this.noteEnd) return;
    this.noteEnd = this.lostSeconds + NOTE_SECONDS;
    this.closeNote?.();
    this.closeNote = overlays.toast('3_common4', NOTE_SECONDS);
  }

  /** What an attempt has come to; without an answer of the server the line is still gone. */
  reconnectFailed(isRefused: boolean): void {
    this.tryReconnect = true;
    this.isAnswered = false;
    this.isRefused = isRefused;
  }

  /** The login chain has reached its end. */
  loggedIn(): void {
    this.bLogin = true;
    this.endLoss();
    this.answerLost();
  }

  /** A connection that is lost from now on comes back when the player does. */
  sleep(): void {
    this.isAsleep = true;
  }

  wake(): void {
    this.isAsleep = false;
    this.lookAgain();
  }

  /** The line may be back, or another one in its place: looks at once instead of after the next pause. */
  lookAgain(): void {
    this.pause = 0;
    // What an attempt has asked on the old line may never be answered.
    if (this.tryReconnect && this.logging && !this.isAnswered && !this.isAsleep) this.reconnect();
    this.checkNet();
  }

  /** Goes on for as long as it takes. */
  private checkReconnect(): void {
    if (!this.tryReconnect || !this.loginRequestData || this.isKick || this.isAsleep) return;
    if (++this.lostSeconds > SHORT_LOSS) this.tellLoss();
    // On a silent line one attempt can take long.
    if (this.logging) this.tellAttempt();
    if (this.logging || this.pause-- > 0) return;
    this.pause = Math.min(this.reconnectTimes, LONGEST_PAUSE);
    this.reconnect();
  }

  /** Once the device's clock has been set, only the server knows what time it is. */
  private watchClock(): void {
    const apart = Date.now() - performance.now();
    if (Math.abs(apart - this.clockApart) < CLOCK_SET) return;
    this.clockApart = apart;
    this.lastCheckNetTime = 0;
    this.checkNet();
  }

  /** A restart helps only where the server answers: without a line it would leave nothing but an empty page. */
  private tellLoss(): void {
    const text = this.isRefused ? '3_common5' : STILL_AWAY;
    if (this.lossDialog?.text === text) return;
    this.lossDialog?.close();
    const close = this.isRefused
      ? overlays.alert(text, restartClient)
      : overlays.alert(text, () => this.tryNow(), TRY_NOW);
    this.lossDialog = { text, close };
  }

  /** On a slow line nobody would ever get in whose attempts are given up for new ones. */
  private tryNow(): void {
    this.endLoss();
    if (this.isAnswered) this.tellAttempt();
    else this.reconnect();
  }

  private endLoss(): void {
    this.reconnectTimes = this.lostSeconds = this.pause = this.noteEnd = 0;
    this.isRefused = false;
    this.closeNote?.();
    this.lossDialog?.close();
    this.closeNote = this.lossDialog = undefined;
  }

  private addEvents(): void {
    this.offEvents();
    const socketId = ++this.curSocketId;
    const onEvent = (event: string, title: string, act?: () => void) =>
      this.on(event, () => {
        logger.log(this, `connect event: ${title} socketId:${socketId}, curSocketId:${this.curSocketId}`);
        if (socketId === this.curSocketId) act?.();
      });
    const lost = () => {
      this.cbConnect?.(true);
      this.tryReconnect = true;
      this.bLogin = this.isAnswered = false;
      this.loseLine();
    };
    onEvent('io-error', 'io-error', lost);
    onEvent('error', 'error', lost);
    onEvent('close', 'disconnect', lost);
    onEvent('hearbeat timeout', 'hearbeat timeout');
    onEvent('onKick', 'onKick');
    onEvent('on_kick_user', 'onKick', () => {
      this.isKick = true;
      overlays.alert('3_common8', restartClient);
    });
    onEvent('on_admin_kick_user', 'on_admin_kick_user');
  }

  private offEvents(): void {
    for (const event of CONNECTION_EVENTS) this.off(event);
  }
}

/** Small differences are the time that the answer took. */
function correctClock(serverTime: number): void {
  const { userData } = Invoke;
  if (Math.abs(serverTime - userData.getServerTime()) >= CLOCK_SET) userData.setServerTime(serverTime);
}

export const connectorHelper = new ConnectorHelper();
