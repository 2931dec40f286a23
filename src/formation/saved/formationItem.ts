import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component, TOGGLED, TouchType } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { Confirm } from '@/ui/overlays/Confirm';
import { openScreen } from '@/ui/screens/openScreen';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { formationHelper } from '../formationHelper';
import { loadLineUp } from '../loadLineUp';
import type { formationName } from './formationName';
import type { formationSort } from './formationSort';
import type { formationSync } from './formationSync';
import { type QueueKey, SavedQueueRow } from './SavedQueueRow';

const FOLDER = 'battleScene/prefabs/formation/';
const QUEUES = [0, 1, 2];
const PAIR = [0, 1];
const PARTS = ['Ship', 'Tactics', ...PAIR.flatMap((i) => [`Support${i}`, `ExSkill${i}`])];
/** The arenas, to which line-ups can be copied. */
export const ARENA_UNLOCK = 3;

/** A standing line-up, and what can be done with it. */
export interface StandingLineUp extends QueueKey {
  isSync: boolean;
  isRename: boolean;
  isReset: boolean;
}

/** A line-up of the formation screen. */
@component('formationItem')
export class formationItem extends SavedQueueRow<StandingLineUp> {
  onLoad(): void {
    for (const index of QUEUES) this.$ui[`_ToggleQueue${index}`].on(TOGGLED, () => this.chooseQueue(index));
    // Their red dots tell of what can be added.
    for (const name of PARTS) this.$ui[`_btnCfg${name}`].on(TouchType.End, () => this.clicked());
  }

  /** Presets are filled in their order. */
  private get isWaiting(): boolean {
    return formationHelper.isNullMinConstScene(this.data!.scene);
  }

  private get queueTotal(): number {
    return formationHelper.getOpenQueueTotal(this.data!.scene);
  }

  /** As its screen would open: what was never saved begins with the units of another line-up. */
  protected override savedQueue({ scene, mode, index }: StandingLineUp): SavedQueue | null {
    const param = { battleScene: scene, battleMode: mode, queueTotal: this.queueTotal };
    return loadLineUp(param).param.battleData[index] ?? null;
  }

  protected show(row: StandingLineUp): void {
    const { scene, isRename, isReset } = row;
    const { _btnRename, _btnReset, _btnSort, _imgHalo, _labWaiting, _nodeQueues } = this.$ui;
    const { isWaiting } = this;
    const isMain = scene === BATTLE_SCENE.MAIN;
    this.showName(scene);
    _btnRename.active = isRename && !isWaiting;
    _btnReset.active = isReset && !isWaiting;
    _btnSort.active = isMain && this.queueTotal > 1;
    _imgHalo.active = !isWaiting;
    _labWaiting.active = isWaiting;
    _nodeQueues.active = isMain;
    this.updateQueue();
    this.showReds(row);
  }

  private showName(scene: BATTLE_SCENE): void {
    const { _labNameI18n, _labName } = this.$ui;
    const { constName, defaultI18nName } = formationHelper.getConstSceneName(scene);
    _labName.active = constName !== '';
    _labNameI18n.active = !_labName.active;
    if (constName) _labName.$Label.string = constName;
    else _labNameI18n.$i18nLabel.init(defaultI18nName || formationHelper.getSceneName(scene));
  }

  private showReds({ scene, mode, index: queueIdx }: StandingLineUp): void {
    const { _btnCfgShip, _btnCfgTactics } = this.$ui;
    for (const index of QUEUES) {
      const toggle = this.$ui[`_ToggleQueue${index}`];
      toggle.$Toggle.isChecked = index === queueIdx;
      toggle.$Reminder.refreshReminder(Red.formationQueue, { scene, mode, queueIdx: index });
    }
    _btnCfgShip.$Reminder.refreshReminder(Red.formationShip, { scene, mode, queueIdx });
    _btnCfgTactics.$Reminder.refreshReminder(Red.formationTactics, { scene, mode, queueIdx });
    for (const index of PAIR) {
      const params = { scene, mode, queueIdx, index };
      this.$ui[`_btnCfgSupport${index}`].$Reminder.refreshReminder(Red.formationSupport, params);
      this.$ui[`_btnCfgExSkill${index}`].$Reminder.refreshReminder(Red.formationExSkill, params);
    }
  }

  private updateQueue(): void {
    const queue = this.savedQueue(this.data!);
    const { isWaiting } = this;
    this.drawQueue(this.data!, queue, isWaiting ? null : (queue?.formationId ?? 1));
    const isFilled = queue?.heroIdAliasList.some((alias) => alias && alias in Invoke.heroData.getMap(true));
    const canSync = this.data!.isSync && !isWaiting && Boolean(isFilled);
    this.$ui._btnSync.active = canSync && UnlockManager.getInstance().isUnlockByCfgId(ARENA_UNLOCK);
  }

  private chooseQueue(index: number): void {
    if (formationHelper.isQueueOpenOrTip(index)) this.data!.index = index;
    this.updateUI();
  }

  protected clicked(): void {
    const { scene, mode, index } = this.data!;
    if (this.isWaiting) return;
    const param = { battleScene: scene, battleMode: mode, queueTotal: this.queueTotal, attackOnlySave: true };
    CurEmbattleMgr.goEmbattle(param, index + 1);
  }

  // ---- Buttons

  _onBtnRenameTouchEnd(): void {
    const { scene, mode } = this.data!;
    openScreen<formationName>(`${FOLDER}formationName`, 'Canvas', { scene, mode, cbSucc: () => this.updateUI() });
  }

  _onBtnSortTouchEnd(): void {
    const { scene, mode } = this.data!;
    openScreen<formationSort>(`${FOLDER}formationSort`, 'Canvas', {
      scene,
      mode,
      queueTotal: this.queueTotal,
      maxQueueCount: QUEUES.length,
      cbClose: () => this.updateUI(),
    });
  }

  _onBtnSyncTouchEnd(): void {
    const { scene, mode, index } = this.data!;
    openScreen<formationSync>(`${FOLDER}formationSync`, 'Canvas', { scene, mode, index });
  }

  _onBtnResetTouchEnd(): void {
    const { scene, mode } = this.data!;
    Confirm.show({
      isModal: true,
      strTip: 'Arraying_17',
      strTipParams: [`<color=#ff641f>${formationHelper.getNameMarkup(scene)}</color>`],
      cbClickR: () => battleDataHelper.setBattleData({ scene, mode, list: [] }, () => this.updateUI()),
    });
  }
}
