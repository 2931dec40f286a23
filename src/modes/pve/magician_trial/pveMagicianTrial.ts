/*
 * Shows a card for each boss, with the floor to be fought and its reward, and leads into the fight
 * or the sweeps. The screen alone holds the choice: a tapped card calls back through the object
 * that the cards share, and the whole list is handed over again with the new type. The same redraw
 * follows a change of the trial's user data or a sweep event.
 */
import { explained } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { pveMagicianTrialHelper as trial } from './pveMagicianTrialHelper';

const PICTURES = 'mainScene/img/pveBattlePrefab/';

/** What the cards share: which one is chosen, and how another is. */
interface Choice {
  type: number;
  choose(type: number): void;
}

/** The bosses of the magician trial, each with the floor that is to be fought. */
@component('pveMagicianTrial')
export class pveMagicianTrial extends FullScreen {
  /**
   * Begins with the first boss of the table, or with type 1 if the table is empty.
   */
  private type = trial.getTypes()[0]?.type ?? 1;

  start(): void {
    onUserChange(this, ['wizardTrialBattleData'], this.refresh);
    Invoke.Event.on(EventKeyEnum.MAGICIANTRIALSWEEP, this.refresh, this);
    // Without a type this reminder covers all bosses; each card asks for its own below.
    this.$ui._btnSweep.$Reminder.refreshReminder(Red.pveMagicianTrialNoticeByType);
    this.refresh();
  }

  private refresh(): void {
    const choose = (type: number): void => {
      this.type = type;
      this.refresh();
    };
    this.$ui._types.$ScrollViewE.setScrollviewDatas(trial.getTypes(), { type: this.type, choose });
  }

  _onBtnChallengeTouchEnd(): void {
    const floor = trial.getFloorByType(this.type);
    const level = trial.getLevel(this.type, floor);
    // Without a row for the floor there is no enemy group to fight, so the tap does nothing.
    if (!level) return;
    // The `start` of this scene in `battleModes` takes type and floor out of `pveSceneParam`
    // again, with 1 for either that is missing.
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.WIZARDTRIAL_BATTLE,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: this.type, pveFloor: floor },
      npcGroup: level.unit_id,
    });
  }

  _onBtnSweepTouchEnd(): void {
    openScreen('mainScene/prefabs/pveMagicianTrial/pveMagicianTrialSweep', 'Canvas');
  }
}

/** The card of a boss. */
@component('pveMagicianTrialItem')
export class pveMagicianTrialItem extends DizaView<{ type: number; name: string }, Choice> {
  protected show({ type, name }: { type: number; name: string }): void {
    const { _labName, _labLv, _rewards, _claimed, _itemBg, _nodeRed } = this.$ui;
    // With 9 floors won this is 10; once the last floor is won it stays there, and only then does
    // `isCleared` show the reward as claimed.
    const floor = trial.getFloorByType(type);
    _labName.$i18nLabel.init(name);
    _labLv.$i18nLabel.init(trial.getLevel(type, floor)?.name ?? '', [floor]);
    _rewards.$ScrollViewE.initScrollview(explained(trial.getTypeFloorReward(type, floor)), 'itemIconPrefab');
    _claimed.active = trial.isCleared(type);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}bg_${type}`, _itemBg.$Sprite);
    _nodeRed.$Reminder.refreshReminder(Red.pveMagicianTrialNoticeByType, type);
    this.showSelect(type === this.other?.type);
  }

  showSelect(isSelected: boolean): void {
    const { _select } = this.$ui;
    _select.active = isSelected;
    if (isSelected) Invoke.Loader.loadSpriteFrame(`${PICTURES}sel_${this.data!.type}`, _select.$Sprite);
  }

  _onItemBgTouchEnd(): void {
    if (this.data) this.other?.choose(this.data.type);
  }
}
