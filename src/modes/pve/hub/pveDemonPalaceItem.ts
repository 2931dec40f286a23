/*
 * Draws one timed mode as a card and decides what a touch on it does. `show` paints what is fixed,
 * then takes the mode's state from `modeStates`, handing over a callback for the server's answer.
 * `showAnswer` reads the state again and repaints only the parts that depend on it. The touch
 * handler uses the same stored state, so it acts on what the card shows.
 */
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import { component } from '@/engine';
import '@/player/Reminder';
import '@/player/Unlock';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { showRewardHint, showUnlockTip } from './rewardHint';
import { type ModeState, modeStates, redsOf, type TimedMode } from './timedModes';

const PICTURES = 'mainScene/img/pvePrefab/bg/';
const TIMES = ['3_time7', '3_time8', '3_time9'] as const;
const ENDS_IN = '13_pveBossCampaign10';
const STARTS_IN = '13_pveBossCampaign20';

/**
 * The mode's own scene comes first, so a search that stops at the first hit prefers it.
 */
const scenesOf = ({ scene, alsoFoughtIn = [] }: TimedMode) => [scene, ...alsoFoughtIn];
const isUnlockedMode = ({ unlockId }: TimedMode): boolean => UnlockManager.getInstance().isUnlockByCfgId(unlockId);

/** The card of a timed mode: whether it is open, for how long, and what is left to do there. */
@component('pveDemonPalaceItem')
export class pveDemonPalaceItem extends DizaView<TimedMode> {
  /**
   * Empty for locked modes and for those without an entry in `modeStates`; a missing `isOpen`
   * counts as open.
   */
  private state: ModeState = {};

  start(): void {
    for (const event of [EventKeyEnum.REFRESH_PVEBATTLENUM, EventKeyEnum.unlock_cfgids]) {
      Invoke.Event.on(event, this.updateUI, this);
    }
    super.start();
  }

  protected show(mode: TimedMode): void {
    const { _labName, _bg, _itemIcon, _labItem, _labLock, _lock } = this.$ui;
    _labName.$i18nLabel.init(mode.name);
    Invoke.Loader.loadSpriteFrame(PICTURES + mode.ground, _bg.$Sprite);
    showRewardHint(mode.reward, _itemIcon, _labItem);
    const isUnlocked = isUnlockedMode(mode);
    showUnlockTip(_labLock, isUnlocked ? null : UnlockManager.getInstance().getI18nUnlockTips(mode.unlockId));
    _lock.$Unlock.resetCfgId(mode.unlockId);
    this.showRunningBattle(mode);
    // What the mode asks the server for comes back once, whatever it brings.
    this.state = (isUnlocked && modeStates[mode.scene]?.(() => this.showAnswer(mode))) || {};
    // Paints at once with what is known so far; the answer paints a second time.
    this.showState(mode);
  }

  private showAnswer(mode: TimedMode): void {
    // By the time of the answer the card may be gone or may have been given another mode, whose
    // state must not be overwritten.
    if (!this.isValid || this.data !== mode) return;
    // The empty callback keeps this second reading from leading to another `showAnswer`. The entry
    // must exist, since it was the one that took the first callback.
    this.state = modeStates[mode.scene]!(() => {});
    this.showState(mode);
  }

  private showRunningBattle(mode: TimedMode): void {
    this.$ui._ani.active = scenesOf(mode).some(BattlingDataMgr.getBattlingMapIdByScene);
  }

  private showState(mode: TimedMode): void {
    const { isOpen = true, level, tries, note, emblem = '' } = this.state;
    const { _bgType, _nodeRed, _bossBg, _labChapter, _numBg, _labInfo1 } = this.$ui;
    Invoke.Loader.loadSpriteFrame(PICTURES + mode.emblem + emblem, _bgType.$Sprite);
    // A closed or locked mode shows no dot, even if its reminders are set.
    if (isOpen && isUnlockedMode(mode)) _nodeRed.$Reminder.refreshReminder(redsOf(mode));
    else _nodeRed.$Reminder.removeReminder();
    // Compared with undefined, so that a level of 0 is still shown.
    _bossBg.active = level !== undefined;
    if (level !== undefined) _labChapter.$i18nLabel.init('13_pveTreasureHall12', [level]);
    // Tries take precedence over a note. With 3 free and 1 used the label gets "2/3"; with 5 used
    // it gets "0/3", as the rest never falls below 0.
    _numBg.active = Boolean(tries ?? note);
    if (tries) _labInfo1.$i18nLabel.init('4_MA1', [`${Math.max(0, tries.free - tries.used)}/${tries.free}`]);
    else if (note) _labInfo1.$i18nLabel.init(note);
    this.showTime();
  }

  private showTime(): void {
    const { isOpen = true, until, timeKeys, refusal } = this.state;
    const { _labTime } = this.$ui;
    _labTime.active = Boolean(until ?? refusal);
    if (refusal) countdown(_labTime, 0, { over: refusal });
    else if (until) {
      // A mode with its own `timeKeys` supplies the whole sentence. Otherwise the time is
      // translated first and put into another sentence, so `until` means the end for an open mode
      // and the start for a closed one.
      const words = (left: number) => {
        if (timeKeys) return getActivityTime(left, timeKeys);
        const { str, params } = getActivityTime(left, TIMES);
        return { str: isOpen ? ENDS_IN : STARTS_IN, params: [Invoke.i18n._getLabel(str, params)] };
      };
      // When the time runs out the card is updated as a whole, because the mode may have opened or
      // closed.
      countdown(_labTime, until, { words, ended: () => this.updateUI() });
    }
  }

  /** The lock lies over a locked card and takes its touches. */
  _onBtnClickTouchEnd(): void {
    // The order matters: a closed mode only leads back into a battle, tried in all its scenes
    // until one succeeds, and a refusal comes before any resuming. An open mode checks just its
    // main scene before it opens anything new.
    const { isOpen = true, refusal, open } = this.state;
    if (!this.data) return;
    // What was begun while it was open can still be finished.
    if (!isOpen) scenesOf(this.data).some(BattlingDataMgr.checkBackBattling);
    else if (refusal) TooltipText.i18nShow(refusal);
    else if (BattlingDataMgr.checkBackBattling(this.data.scene)) return;
    else if (open) open();
    else openWanted(`mainScene/prefabs/${this.data.path}`, 'TopFullScreen');
  }
}
