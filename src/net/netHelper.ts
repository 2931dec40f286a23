import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { HttpReply } from '@/core/http/HttpHelper';
import { logger } from '@/core/Logger';
import { Invoke, provide } from '@/core/services';
import { Refused } from '@/engine/assets/download';
import { attempt } from './attempt';
import { reportRole } from './bridges/bridge';
import { connectorHelper } from './connectorHelper';
import { LoginRun, type Outcome } from './LoginRun';
import { clearPlayer } from './loginData';
import { endLogin, fetchSlot, type LoginStep, loginSteps, startLogin } from './loginSteps';
import { LOGIN_ROUTE, PATIENCE } from './Messenger';
import { tellMissed } from './missed';
import { netGameDataHelper } from './netGameDataHelper';
import { overlays } from './overlays';
import { countAttempt, patience } from './patience';
import type { RouteResponse } from './protocol/SocketClient';
import { showHttp } from './traffic';
import { within } from './within';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.loginStep]: [step: string];
  }
}

declare module '@/core/services' {
  interface Services {
    Net: NetHelper;
  }
}

/** What a publisher's login gave, for the token service to check. */
export interface ChannelArgs {
  name: string;
  args: Record<string, unknown>;
}

export interface LoginRequest {
  uid: string;
  gameId: number | string;
  channelArgs?: ChannelArgs;
}

/** The token service doesn't take what the publisher's login gave: it has run out, or isn't genuine. */
export class LoginRefused extends Refused {}

interface TokenReply extends HttpReply {
  data?: TokenData;
}

interface TokenData {
  token: string;
}

interface LoginBody {
  token: string;
  isReconnect: 0 | 1;
}

/** The server's clock and its offset from UTC in minutes; not every server tells them. */
interface LoginResult {
  serverTime?: number;
  utcOffset?: number;
}

const RETRY = 1008;
/** For the answers of the first attempt, and in a LAN. The token shows whether the line is back, so it can't take long. */
const TOKEN_TIMEOUT = [5000, 15_000, 20_000] as const;
const LOGIN_TIMEOUT = [8000, 30_000] as const;
const FETCH_INTERVAL = 300;
const LATE_FETCH_INTERVAL = 10_000;

/**
 * Brings a player from the login screen into the game, and is the game's way to the server:
 *
 *     Invoke.Net.login({ uid, gameId }, false, () => this.node.destroy());
 *     Invoke.Net.request('game.bagHandler.use', { useList }, ({ code, result }) => { … });
 */
export class NetHelper {
  /** Requests show no wait indicator while this is set. */
  notShowWait = false;
  /** The steps announced since the login began, for the log. */
  emitLoginSteps = '';
  /** Runs for some seconds after a login; tests end it. */
  fetchIntervalId?: ReturnType<typeof setInterval>;

  private curLogin = new LoginRun();
  private callbacks: ((error: null) => void)[] = [];
  /** Whose data the stores hold. */
  private player = '';

  readonly on: typeof connectorHelper.on = (event, fn, target) => connectorHelper.on(event, fn, target);

  request<T = unknown>(
    route: string,
    data: object,
    callback?: (reply: RouteResponse<T>) => void,
    notShowWait = this.notShowWait,
  ): void {
    connectorHelper.request(route, data, callback, notShowWait);
  }

  isLogin(): boolean {
    return connectorHelper.bLogin;
  }

  /**
   * Runs the login and calls back when the player is in; a failure is logged and given. A login that was cut off and
   * completed by a reconnect calls back too. A further login takes the place of a running one.
   */
  async login(request: LoginRequest, isReconnect: boolean, callback: (error: null) => void): Promise<unknown> {
    this.curLogin.over = true;
    const login = new LoginRun();
    this.curLogin = login;
    if (!isReconnect) this.callbacks = [];
    this.callbacks.push(callback);
    try {
      this.prepare(request, isReconnect);
      const token = await this.connect(login, request);
      await this.enter(login, { token, isReconnect: isReconnect ? 1 : 0 });
      for (const { name, run } of loginSteps) {
        this.announce(name);
        if (!(await login.soon((done) => connectorHelper.silently(() => run(done))))) void this.fetchLate(login, run);
        this.announce(`${name}_SUCC`);
      }
    } catch (error) {
      login.over = true;
      countAttempt(false);
      connectorHelper.logging = false;
      // Past the login request nothing else would start the next attempt.
      if (isReconnect) connectorHelper.reconnectFailed(error instanceof Refused);
      // Refused, not cut off: the player decides whether to try again.
      else if (!connectorHelper.tryReconnect) connectorHelper.reset();
      logger.error(this, `login err, emitLoginSteps:${this.emitLoginSteps}, err->`, error);
      return error;
    }
    this.onLoginSucc(isReconnect);
    this.announce('SUCC');
    for (const succeeded of this.callbacks.splice(0)) succeeded(null);
    return null;
  }

  /** Gives up a login that is running, or repeated after a loss. */
  cancelLogin(): void {
    this.curLogin.over = true;
    connectorHelper.logging = false;
    connectorHelper.reset();
  }

  /** Leaves the present connection and, for another player, the present data. */
  private prepare(request: LoginRequest, isReconnect: boolean): void {
    clearInterval(this.fetchIntervalId);
    connectorHelper.reset(isReconnect);
    const player = `${request.gameId}/${request.uid}`;
    if (player !== this.player) clearPlayer();
    this.player = player;
    connectorHelper.loginRequestData = request;
    connectorHelper.logging = true;
    startLogin();
    this.emitLoginSteps = '';
  }

  /** Gives the token for the login on the open connection. */
  private async connect(login: LoginRun, request: LoginRequest): Promise<string> {
    this.announce('GET_TOKEN');
    const { token } = await login.outcome<TokenData>((done) => this.getToken(request, done));
    this.announce('TOKEN_SUCC');
    this.announce('CONNECT');
    await login.outcome((done) => connectorHelper.connect(request, done));
    this.announce('CONNECT_SUCC');
    netGameDataHelper.addEvents();
    Invoke.userData.setUid(request.uid);
    Invoke.userData.setGameId(Number(request.gameId));
    return token;
  }

  /** Logs in; the server pushes the player's data before or after its reply. */
  private async enter(login: LoginRun, body: LoginBody): Promise<void> {
    let finished = 'LOGIN';
    const finish = (part: number) => {
      finished += `_${part}`;
      this.announce(finished);
    };
    this.announce(finished);
    const request = login.outcome<RouteResponse<LoginResult>>((done) => this.requestLogin(body, true, done));
    await Promise.all([
      login.inTime((done) => netGameDataHelper.setNotifyLoginDataCb(done)).then(() => finish(1)),
      login.inTime((done) => netGameDataHelper.setNotifyLoginOtherDataCb(done)).then(() => finish(2)),
      request.then(({ result }) => {
        connectorHelper.logging = connectorHelper.tryReconnect = false;
        if (result) Invoke.userData.setServerTime(result.serverTime, result.utcOffset);
        finish(3);
      }),
    ]);
  }

  private announce(step: string): void {
    this.emitLoginSteps += `${step},`;
    attempt(step, () => EventManager.Event.emit(EventKeyEnum.loginStep, step));
  }

  getToken({ uid, gameId, channelArgs }: LoginRequest, callback: Outcome<TokenData>): void {
    const url = `${AppConst.HTTP_URL_HEAD}/api/get_token`;
    const done = within(patience(...TOKEN_TIMEOUT), callback, 'get_token time out');
    Invoke.Http.postRequest<TokenReply>(url, { uid, gameId, channelArgs }, (status, reply) => {
      showHttp(url, status, reply && { ...reply, data: { ...reply.data, token: undefined } });
      if (reply?.code !== 200 || !reply.data) {
        done(reply ? new LoginRefused(`get_token answered ${reply.code}`) : `get_token failed with ${status}`);
        return;
      }
      Invoke.userData.setToken(reply.data.token);
      done(null, reply.data);
    });
  }

  /** With `retry`, the server may ask once for the request to be sent again. */
  requestLogin(body: LoginBody, retry: boolean, callback: Outcome<RouteResponse<LoginResult>>): void {
    const done = within(patience(...LOGIN_TIMEOUT), callback, 'request login time out');
    const send = (mayRetry: boolean) =>
      this.request<LoginResult>(LOGIN_ROUTE, body, (reply) => {
        if (reply.code === 200 && reply.result) done(null, reply);
        else if (reply.code === RETRY && mayRetry) send(false);
        else done(new Refused(`the login was refused with code ${reply.code}`));
      });
    send(retry);
  }

  private onLoginSucc(isReconnect: boolean): void {
    countAttempt(true);
    overlays.resetWaits();
    connectorHelper.loggedIn();
    endLogin();
    tellMissed(isReconnect);
    reportRole('enterGame');
    attempt('welcome', () => overlays.welcome(() => EventManager.Event.emit(EventKeyEnum.login_succ)));
    this.startFetches(isReconnect);
  }

  /** Loads what the first screen can do without, spread over time. */
  private startFetches(isReconnect: boolean): void {
    clearInterval(this.fetchIntervalId);
    let slot = 0;
    this.fetchIntervalId = setInterval(() => {
      this.unseen(() => {
        if (!fetchSlot(++slot, isReconnect)) clearInterval(this.fetchIntervalId);
      });
    }, FETCH_INTERVAL);
  }

  /** Asks for all that a login asks for, unseen by a player who is in the game. */
  async askAnew(): Promise<void> {
    const login = this.curLogin;
    this.startFetches(true);
    await Promise.all(loginSteps.map(({ run }) => login.soon((done) => this.unseen(() => run(done)))));
  }

  /**
   * Asks again for what a login went on without, until it comes, however slowly, or the next login asks for all. Steps
   * that get no answer say that they are done, too, but only after `PATIENCE`.
   */
  private async fetchLate(login: LoginRun, run: LoginStep['run']): Promise<void> {
    do await login.pause(LATE_FETCH_INTERVAL);
    while (!(await login.soon((done) => this.unseen(() => run(done)), PATIENCE)));
  }

  private unseen(send: () => void): void {
    this.notShowWait = true;
    attempt('fetch', send);
    this.notShowWait = false;
  }
}

provide('Net', () => new NetHelper());
