/*
 * Draws one chest in a column of chests, with its goal, its state and its piece of the connecting
 * bar, and handles taps on it. A chest that is reached but unclaimed is opened by a request; in
 * other states a tap emits an event, to which taskDayWeekBox answers with a preview of the
 * contents. Neighbours matter too: the background and the bar depend on the chest's place in the
 * list.
 */
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { UIHelper } from '@/ui/UIHelper';
import { chestBar } from './chestBar';
import { netTaskHelper } from './netTaskHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.taskBox_reward]: [chest: ActivityChestData];
  }
}

export interface ActivityChestData {
  taskId: number;
  /** What the player's tasks have brought so far. */
  activeVal: number;
}

/**
 * A task without a num has the goal 0, which any activity of 0 or more reaches.
 */
const goalOf = ({ taskId }: ActivityChestData): number => Invoke.Config.getRowAttr('task', 'id', taskId, 'num') ?? 0;

/** A chest that opens when enough tasks are done. */
@component('taskBox')
export class taskBox extends DizaView<ActivityChestData> {
  /**
   * The background shown last, kept so that a redraw loads the picture again only when the chest's
   * place calls for another.
   */
  private ground?: number;

  protected show(chest: ActivityChestData): void {
    const { taskId, activeVal } = chest;
    const goal = goalOf(chest);
    const isReached = activeVal >= goal;
    const isClaimed = Invoke.taskData.isReceiveByTaskId(taskId);
    const { _imgComplete_0, _imgComplete_1, _labActive_0, _labActive_1, _spineBox } = this.$ui;
    // A claimed chest keeps this look even if the activity is below its goal. The two images have
    // separate tap handlers, so this also decides what a tap does.
    _imgComplete_1.active = _labActive_1.active = isReached || isClaimed;
    _imgComplete_0.active = _labActive_0.active = !_imgComplete_1.active;
    _labActive_0.$Label.string = _labActive_1.$Label.string = `${goal}`;
    _spineBox.$Skeleton.setAnimation(0, isClaimed ? 'end2' : isReached ? 'stand1' : 'stand2', true);
    _spineBox.$Reminder.refreshReminder(Red.TaskById, taskId);
    this.showGround();
    this.showBar();
  }

  private showGround(): void {
    // The first chest gets 0, the last 2 and those between 1; a lone chest counts as the first.
    const ground = this.index === 0 ? 0 : this.index === this.datas.length - 1 ? 2 : 1;
    if (ground === this.ground) return;
    this.ground = ground;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/taskPrefab/bg_${ground}`, this.$ui._bg.$Sprite);
  }

  /** It comes down from the chest before. */
  private showBar(): void {
    const { index, datas, node } = this;
    const isEnd = index === 0 || index === datas.length - 1;
    const { _bar } = this.$ui;
    _bar.y = index === 0 ? 0 : node.height / 2;
    // The first and last pieces are half as long as the others. With a node height of 200 and a
    // share of 1, the first runs 100 from y 0, a middle one 200 from y 100, and the last 100 from
    // y 100.
    _bar.height = (isEnd ? node.height / 2 : node.height) * chestBar(datas.map(goalOf), index, this.data!.activeVal);
  }

  _onImgComplete_0TouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.taskBox_reward, this.data!);
  }

  _onImgComplete_1TouchEnd(): void {
    const { taskId } = this.data!;
    // A chest already claimed has nothing to open, so it shows its contents like one not yet
    // reached.
    if (Invoke.taskData.isReceiveByTaskId(taskId)) this._onImgComplete_0TouchEnd();
    else this.open(taskId);
  }

  private open(taskId: number): void {
    // The opening plays at once, without waiting for the reply. If the claim fails, updateUI draws
    // the chest anew from its data.
    this.$ui._spineBox.$Skeleton.setAnimation(0, 'end1', false);
    const claimed = (rewards?: ItemAmount[]): void => {
      UIHelper.playAudioById(musicType.mission_rewardget);
      getItems.show({ getItemList: rewards, i18nTitleString: '3_taskPrefab13' });
    };
    netTaskHelper.receive<{ rewards: ItemAmount[] }>(
      { taskIds: [taskId] },
      ({ result }) => claimed(result?.rewards),
      () => this.updateUI(),
    );
  }
}
