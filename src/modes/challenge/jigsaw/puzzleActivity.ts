/*
 * Lets the player pick one of an activity's jigsaws by tab, and shows its picture, attempts, best
 * time and red dots. `index`, the position of the chosen tab, is the shared state: attempts, dots,
 * tasks and ranking are looked up by it, while the picture, best time and game need the debris
 * group that `group` derives from it. Choosing a tab changes `index` first and then calls
 * updateUI, and the buttons read it when tapped.
 */
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, TOGGLED, Toggle } from '@/engine';
import { rankPrefab } from '@/rankings/rankPrefab';
import { RankType } from '@/rankings/rankTypes';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { nodes } from '@/ui/screens/nodes';
import { openWanted } from '@/ui/screens/openScreen';
import { puzzle } from './puzzle';
import { PICTURES } from './puzzleDebris';
import { puzzleHelper } from './puzzleHelper';
import { MOST_PICTURES, puzzleReward } from './puzzleReward';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/puzzle/';

/** The pictures of a jigsaw activity, with the attempts that are left today. */
@component('puzzleActivity')
export class puzzleActivity extends ActivityPanel<ActivityType.puzzle> {
  private index = 0;

  onLoad(): void {
    // It takes an attempt, and lies beneath the result of the last one.
    this.$ui._btnStart.awaitsRest = true;
    for (const [i, tab] of nodes(this.$ui, '_tab', MOST_PICTURES).entries()) {
      tab.on(TOGGLED, () => this.choose(i), this);
    }
  }

  protected opened(): void {
    const { activityId } = this;
    const { length } = puzzleHelper.getGroupsByActivityId(activityId);
    // Surplus tabs are visited too, so that they get hidden: with two pictures, positions 0 and 1
    // stay active and later ones are switched off.
    for (const [puzzleIndex, tab] of nodes(this.$ui, '_tab', MOST_PICTURES).entries()) {
      tab.active = puzzleIndex < length;
      tab.getChildByName('label')!.$i18nLabel.init('Puzzle_21', [puzzleIndex + 1]);
      const reds = [Red.puzzleByIndex, Red.puzzleTimesByIndex];
      tab.$Reminder.refreshReminder(reds, { activityId, puzzleIndex });
      tab.getComponent(Toggle)!.isChecked = puzzleIndex === this.index;
    }
  }

  private choose(index: number): void {
    // The tab already chosen is ignored, which spares a redraw.
    if (index === this.index) return;
    this.index = index;
    this.updateUI();
  }

  private get group(): number {
    // Falls back to 0 when no picture stands at this position.
    return puzzleHelper.getGroupsByActivityId(this.activityId)[this.index] ?? 0;
  }

  protected show(): void {
    const { activityId, index: puzzleIndex, group } = this;
    const { _picture, _labTimes, _labBest, _btnStart, _btnTask, _timeCoutdown } = this.$ui;
    // Keyed by group, not by position; a missing entry, or 0, shows as dashes.
    const best = puzzleHelper.getState(activityId).bestMap?.[group];
    Invoke.Loader.loadSpriteFrame(PICTURES + group, _picture.$Sprite);
    _labTimes.$i18nLabel.init('puzzle_times', [puzzleHelper.getLeaveTimes(activityId, puzzleIndex)]);
    _labBest.$i18nLabel.init('puzzle_best', [best ? TimeTool.getStrmmssSS(best) : '--']);
    _btnStart.$Reminder.refreshReminder(Red.puzzleTimesByIndex, { activityId, puzzleIndex });
    _btnTask.$Reminder.refreshReminder(Red.puzzleTaskByIndex, { activityId, puzzleIndex });
    this.showTimeLeft(_timeCoutdown);
  }

  _onBtnStartTouchEnd(): void {
    const { activityId, group } = this;
    if (puzzleHelper.getLeaveTimes(activityId, this.index) < 1) {
      TooltipText.i18nShow('puzzle_noTimes');
      return;
    }
    // Both values were read at the tap, so a tab chosen before the callback runs can't swap the
    // picture.
    openWanted(`${FOLDER}puzzle`, 'Canvas', (node) => node.getComponent(puzzle)!.setGroup(activityId, group));
  }

  _onBtnTaskTouchEnd(): void {
    const { activityId, index } = this;
    const groups = puzzleHelper.getTaskGroupsByActivityId(activityId);
    openWanted(`${FOLDER}puzzleReward`, 'Canvas', (node) =>
      node.getComponent(puzzleReward)!.setGroup(activityId, groups, index),
    );
  }

  _onBtnRankTouchEnd(): void {
    const { length } = puzzleHelper.getGroupsByActivityId(this.activityId);
    // The ranking's name and the predicate count from the same base. With two pictures and the
    // second chosen, the name ends in the value of jigsaw1 + 1, and the predicate holds from
    // jigsaw1 + 2 up, past the activity's last picture.
    rankPrefab.open(
      `puzzle_${RankType.jigsaw1 + this.index}`,
      'puzzle',
      (type = 0) => type >= RankType.jigsaw1 + length,
    );
  }
}
