/*
 * A popup that lists the player's saved attack teams and hands the chosen one to a callback. The
 * rows carry only a key of scene, mode and index, and look up the queue behind it when they are
 * drawn and again when they are tapped. The callback reaches them as the shared data of the list,
 * where they know it as `other`.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { formationHelper } from '@/formation/formationHelper';
import { type QueueKey, SavedQueueRow } from '@/formation/saved/SavedQueueRow';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { PopupView } from '@/ui/screens/Popup';
import { whenUnitsChange } from '@/units/unitNews';

type Choose = (queue: SavedQueue) => void;

const mode = BATTLE_MODE.ATTACK;

/** The player's teams of the main line, and the presets. */
function savedTeams(): QueueKey[] {
  // Teams without any unit are left out, yet `index` remains the place among the saved ones. If
  // the second of three is empty, the keys have 0 and 2, and the rows are numbered 1 and 3.
  const queuesOf = (scene: BATTLE_SCENE): QueueKey[] =>
    battleDataHelper
      .getBattleData({ scene, mode })
      .flatMap((queue, index) => (queue?.heroIdAliasList?.some(Boolean) ? { scene, mode, index } : []));
  return [BATTLE_SCENE.MAIN, ...formationHelper.getConstScene()].flatMap(queuesOf);
}

/** Lets the player choose one of his line-ups. */
@component('heroIntroductionTeams')
export class heroIntroductionTeams extends PopupView<Choose> {
  start(): void {
    // The units can change while the popup is open, and the list depends on them.
    whenUnitsChange(this, this.updateUI);
    super.start();
  }

  protected show(choose: Choose): void {
    const teams = savedTeams();
    const { _scrollview, _labEmpty } = this.$ui;
    // Wraps the callback so that a choice also closes the popup, without the rows having to know
    // of it.
    const done: Choose = (queue) => {
      choose(queue);
      this.node.destroy();
    };
    _scrollview.$ScrollViewE.initScrollview(teams, 'heroIntroductionTeamItem');
    _scrollview.$ScrollViewE.setScrollviewDatas(teams, done);
    _labEmpty.active = teams.length === 0;
  }
}

/** One of them. */
@component('heroIntroductionTeamItem')
export class heroIntroductionTeamItem extends SavedQueueRow<QueueKey, Choose> {
  protected show(key: QueueKey): void {
    const queue = this.savedQueue(key);
    this.$ui._labName.$i18nLabel.init('heroIntroduction_team', [
      formationHelper.getNameMarkup(key.scene),
      key.index + 1,
    ]);
    this.drawQueue(key, queue, queue?.formationId ?? 1);
  }

  protected clicked(): void {
    this._onBtnChooseTouchEnd();
  }

  _onBtnChooseTouchEnd(): void {
    const queue = this.data && this.savedQueue(this.data);
    // If the team can no longer be found, nothing is chosen and the popup stays open.
    if (queue) this.other?.(queue);
  }
}
