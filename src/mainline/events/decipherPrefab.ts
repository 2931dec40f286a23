/*
 * Runs a code lock against the clock. initUI builds a row of letters and a password cell for each
 * letter of the password; every tap in a row sends DPLINE_CHECK_WIN, and checkWin compares what
 * the rows show with the password. The time left is kept as the fill of the progress bar, a share
 * from 1 down to 0, which update lowers while _progressFlag is set. Winning and losing both go
 * through stop, which locks the rows.
 */
import { StorageName } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, engine, type Node, type NodeData, Prefab } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { mainLineHelper } from '../core/mainLineHelper';
import { getPasswordPosX, getPos, type Lattice, makePuzzle, rowPlaces } from './decipherRules';
import { PICTURES } from './dpLineItemPrefab';
import { dpLinePrefab } from './dpLinePrefab';
import { EventScreen, type PlayedEvent } from './EventScreen';

const HELP = 'mainScene/prefabs/mainLinePrefab/littleGamePrefab/dpLineHelpPrefab';
const [ROW_HEIGHT, ROWS_X] = [95, -22];
const SHOW_SOLVED = 2;
const SHOW_LOST = 1;

/** Letters that are to be brought in line with a password before the time is up. */
@component('decipherPrefab')
export class decipherPrefab extends EventScreen {
  /**
   * The three templates that initUI copies; they must be set before init is called.
   */
  line: NodeData | null = null;
  passwordCell: NodeData | null = null;
  ball: NodeData | null = null;

  _passward = '';
  /**
   * The whole time in seconds, not what is left: that is this number times the fill of the bar.
   */
  _countDownTime = 0;
  _progressFlag = false;
  /**
   * Keeps the clock from starting again if the help is closed after the end.
   */
  private isOver = false;
  hideHandlerTime = 0;

  start(): void {
    Invoke.Event.on(EventKeyEnum.DPLINE_CHECK_WIN, this.checkWin, this);
    Invoke.Event.on(EventKeyEnum.DPLINE_HELP, this.startClock, this);
    engine.events.on('hidden', this.onHidden, this);
    engine.events.on('shown', this.onShown, this);
  }

  onDestroy(): void {
    engine.events.off('hidden', this.onHidden, this);
    engine.events.off('shown', this.onShown, this);
  }

  init(event: PlayedEvent): void {
    // An event without a lattice gets three columns, three rows and 60 seconds.
    const [columns = 3, rows = 3, seconds = 60] = this.begin(event)?.game2_lattice ?? [];
    this.initUI({ columns, rows, seconds });
    // Has to come before showTime, which multiplies by it for the label.
    this._countDownTime = seconds;
    this.showTime(1);
    // On the first visit the help opens and the clock waits for DPLINE_HELP; later the clock runs
    // at once.
    if (StorageEx.getInt(StorageName.PRINCIPALLINE_DP)) this._progressFlag = true;
    else {
      StorageEx.set(StorageName.PRINCIPALLINE_DP, 1);
      this._onHelpTouchEnd();
    }
  }

  // ---- The lock

  initUI(lattice: Lattice): void {
    const { columns, rows } = lattice;
    const { _dpBox, _center, _layer, _passwordBg } = this.$ui;
    // Three columns make a width of 550, four make 700.
    _dpBox.width = 550 + 150 * (columns - 3);
    _dpBox.height = 380 + (rows > 3 ? (rows / 3) * ROW_HEIGHT : 0);
    _dpBox.y = -_dpBox.height / 2 - 10;
    if (rows === 4) for (const node of [_center, _layer]) node.setPosition(0, -30);

    // The mark is set by a loss and removed by a win, so puzzles stay easy until one is solved.
    const puzzle = makePuzzle(lattice, Boolean(StorageEx.getInt(easyKey())));
    this._passward = puzzle.password;
    const [places, cells] = [getPos(columns), getPasswordPosX(rows)];
    // The places come from top to bottom, so row 0 is the top one and belongs to the first letter
    // of the password.
    for (const [row, y] of rowPlaces(rows).entries()) {
      // The row number becomes the node's name, by which checkWin finds the row and a tapped row
      // finds its neighbours.
      const line = this.add(this.line!, _layer, `${row}`, ROWS_X, y);
      line.getComponent(dpLinePrefab)!.initUI(places, puzzle.letters, puzzle.starts[row]);
      this.add(this.passwordCell!, this.$ui._password, `${row}`, cells[row], 0);
      this.showPassword(row, false);
      // A ball belongs between two rows, so the last row adds none.
      if (row < rows - 1) {
        this.add(this.ball!, _dpBox, `ball${row}`, (-_dpBox.width / 2) * 0.86, y + _layer.y + _layer.height / 2);
      }
    }
    _passwordBg.y = 0.93 * _dpBox.height;
  }

  private add(data: NodeData, parent: Node, name: string, x: number, y: number): Node {
    const node = Prefab.within(data).instantiate();
    node.name = name;
    parent.addChild(node);
    node.setPosition(x, y);
    return node;
  }

  private showPassword(row: number, isMatched: boolean): void {
    const cell = this.$ui._password.getChildByName(`${row}`)!.getChildByName('sp')!;
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${this._passward[row]}${isMatched ? '' : '_1'}`, cell.$Sprite);
  }

  checkWin(): void {
    const { _layer } = this.$ui;
    // All rows are gone through before the comparison, so every password cell is brought up to
    // date, not just those before the first mismatch.
    const guess = [...this._passward].map((letter, row) => {
      const shown = _layer.getChildByName(`${row}`)!.getComponent(dpLinePrefab)!.getSelectStr();
      this.showPassword(row, shown === letter);
      return shown;
    });
    if (guess.join('') === this._passward) this.solved();
  }

  private solved(): void {
    TooltipText.i18nShow('4_thread3');
    StorageEx.remove(easyKey());
    this.stop();
    // The screen closes two seconds after finish has called back, which leaves the message time to
    // be read.
    this.finish(() => this.scheduleOnce(this.closeFinished, SHOW_SOLVED));
  }

  private stop(): void {
    this._progressFlag = false;
    this.isOver = true;
    Invoke.Event.emit(EventKeyEnum.DPLINE_SHIELD_CLICK);
  }

  // ---- The clock

  private startClock(): void {
    this._progressFlag = this._countDownTime > 0 && !this.isOver;
  }

  update(seconds: number): void {
    if (!this._progressFlag) return;
    // A frame of 0.5 seconds in a game of 60 takes 1/120 off the bar.
    this.showTime(this.$ui._progressBar.$Sprite.fillRange - seconds / this._countDownTime);
    if (this.$ui._progressBar.$Sprite.fillRange <= 0) this.lose();
  }

  private showTime(share: number): void {
    const { _progressBar, _progressHead, _persent } = this.$ui;
    // A long frame or absence can take more than is left; the fill stops at 0, which update takes
    // as the end.
    const fill = Math.max(0, share);
    _progressBar.$Sprite.fillRange = fill;
    _progressHead.x = _progressBar.width * fill;
    _persent.$Label.string = `${Math.floor(fill * this._countDownTime)} / ${this._countDownTime}`;
  }

  /** The next puzzle is an easy one. */
  private lose(): void {
    this.stop();
    TooltipText.i18nShow('4_thread6');
    mainLineHelper.release();
    StorageEx.set(easyKey(), 1);
    this.scheduleOnce(this.closeUnfinished, SHOW_LOST);
  }

  /** The clock also runs while the player is elsewhere. */
  private onHidden(): void {
    this.hideHandlerTime = Date.now();
  }

  private onShown(): void {
    if (!this._progressFlag || !this.hideHandlerTime) return;
    // After 30 seconds away in a game of 60, half the bar is gone. If nothing is left, the next
    // update ends the game.
    const away = Math.floor((Date.now() - this.hideHandlerTime) / 1000);
    this.showTime(this.$ui._progressBar.$Sprite.fillRange - away / this._countDownTime);
  }

  // ---- Buttons

  _onHelpTouchEnd(): void {
    openScreen(HELP, 'Canvas');
  }
}

/**
 * The user id keeps the marks of several players on one device apart.
 */
const easyKey = (): string => `${Invoke.userData.getUserInfo().userId}_decipherPrefab`;
