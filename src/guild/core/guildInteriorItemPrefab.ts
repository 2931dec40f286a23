import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import { guildHelper } from './guildHelper';
import { InteriorChange, type InteriorTaskEntry, interiorTasks, TaskStatus } from './interior';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.GUILD_INTERIOR]: [change: InteriorChange | InteriorTaskEntry];
  }
}

const TAGS = 'mainScene/img/guildPrefab/Interior/tag_';
/** The tags of the rarities from 2 on; all others are white. */
const RARITIES: Record<number, string> = { 2: 'blue', 3: 'purple', 4: 'orange', 5: 'red', 6: 'hong' };

/** A task of the interior: to accept, under way, or with its rewards to take. */
@component('guildInteriorItemPrefab')
export class guildInteriorItemPrefab extends DizaView<InteriorTaskEntry> {
  protected show({ rarity, name, needed_time, reward }: InteriorTaskEntry): void {
    const { _imgTag, _labName, _labDuration, _rewards } = this.$ui;
    Invoke.Loader.loadSpriteFrame(TAGS + (RARITIES[rarity] ?? 'white'), _imgTag.$Sprite);
    _labName.$i18nLabel.init(name);
    _labDuration.$i18nLabel.init('7_guild190', [Math.ceil(needed_time / 3600)]);
    _rewards.$ScrollViewE.initScrollview(explained(reward), 'itemIconPrefab');
    this.showStatus();
  }

  private showStatus(): void {
    const { status, finishTime = 0 } = this.data!;
    const { _btnAction, _labAction, _labStatus, _labDuration, _labLeft } = this.$ui;
    const isOpen = status === TaskStatus.open;
    const isRunning = status === TaskStatus.running;
    _btnAction.active = isOpen || status === TaskStatus.finished;
    _labAction.$i18nLabel.init(isOpen ? '7_guild185' : '3_pveVirtualDrill10');
    _labStatus.active = !_btnAction.active;
    _labStatus.$i18nLabel.init(isRunning ? '2_10316' : '2_10317');
    _labDuration.active = isOpen || isRunning;
    _labLeft.active = !isOpen;
    const words = (left: number) => ({ str: '2_10303', params: [TimeTool.getStrHHmmss(left)] });
    countdown(_labLeft, isRunning ? finishTime : 0, { words, over: '2_10317', ended: () => this.finish() });
  }

  /** The rewards can be taken at once. */
  private finish(): void {
    this.data!.status = TaskStatus.finished;
    this.showStatus();
  }

  _onBtnActionTouchEnd(): void {
    const { taskDynamicId, status } = this.data!;
    if (status === TaskStatus.open)
      guildHelper.interiorTaskAccept({ taskDynamicId }, () => this.changed(taskDynamicId));
    else
      guildHelper.interiorTaskReceive({ taskDynamicId }, ({ result }) => {
        getItems.show({ getItemList: result?.rewardArr });
        Invoke.Event.emit(Event.GUILD_INTERIOR, InteriorChange.tasksAndLevel);
      });
  }

  /** By now the player's record holds the task as it is. */
  private changed(taskDynamicId: string): void {
    const task = interiorTasks()[taskDynamicId];
    if (!this.isValid || this.data?.taskDynamicId !== taskDynamicId || !task) return;
    Object.assign(this.data, task);
    this.showStatus();
    Invoke.Event.emit(Event.GUILD_INTERIOR, this.data);
  }
}
