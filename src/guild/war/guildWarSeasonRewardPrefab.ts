/*
 * Lists the season's tasks and how many of them are counted as done, and draws both again whenever
 * the progress of a task changes.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { guildWarHelper } from './guildWarHelper';
import { WarTaskRow } from './WarTaskRow';
import { closeWithWar } from './warScreens';
import { warTaskGroups } from './warTasks';

/** The tasks of the season. */
@component('guildWarSeasonRewardPrefab')
export class guildWarSeasonRewardPrefab extends Popup {
  start(): void {
    closeWithWar(this);
    Invoke.Event.on(Event.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    // One call gives the rows and both numbers, so list and counter come from the same state.
    const { arr, count, count1 } = guildWarHelper.getTaskData(warTaskGroups());
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(arr);
    this.$ui._count.$Label.string = `${count}/${count1}`;
  }
}

/**
 * Adds nothing to the shared task row but a component name of its own.
 */
@component('guildWarSeasonRewardItemPrefab')
export class guildWarSeasonRewardItemPrefab extends WarTaskRow {}
