import { uniq } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/ui/list/ScrollViewE';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { getSkillDescI18nByValue } from '@/units/data/heroSkills';
import { headsOf } from './heads';
import { huntData, huntNumber } from './huntData';
import { huntNet } from './huntNet';
import type { HuntTaskRecord } from './huntRecords';
import { huntRedHelper, isClaimable } from './huntRedHelper';
import './huntTaskItemPrefab';

/** The player's tasks, in the order of their table, which names them anew for each grade. */
function tasks(): HuntTaskRecord[] {
  const { taskData = {} } = huntData.getHuntInfo() ?? {};
  const ids = uniq(Invoke.Config.getRowInfos('fb_hunt_task').map(({ task_id }) => task_id[0]));
  return ids.flatMap((id) => taskData[id] ?? []);
}

/** The tasks of the hunt, and the fetter that they raise. */
@component('huntTaskPrefab')
export class huntTaskPrefab extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_TASK, this.updateUI, this);
    this.updateUI();
    scrollToDot(this.$ui._tasks, tasks(), isClaimable);
    // What has changed since comes as a push.
    huntNet.enterTask(() => {});
  }

  protected updateUI(): void {
    const { fetterLev = 0, todayFetterLev = 0, fetterUserMap } = huntData.getHuntInfo() ?? {};
    const { _labFetter, _labToday, _labBuff, _heads, _tasks } = this.$ui;
    _labFetter.$i18nLabel.init('9_hunt_44', [fetterLev]);
    _labToday.$i18nLabel.init('9_hunt_45', [todayFetterLev, huntNumber('fetters_give_max')]);
    const buff = Invoke.Config.getRowInfo('skill_desc', 'id', huntNumber('fetters_buffid'));
    // Beginners are at level 0, which adds nothing.
    _labBuff.$i18nLabel.init(buff?.base_desc ?? '', getSkillDescI18nByValue(buff?.value_desc || [], fetterLev));
    _heads.$ScrollViewE.setScrollviewDatas(headsOf(fetterUserMap));
    _tasks.$ScrollViewE.setScrollviewDatas(tasks(), { cbClose: () => this.node.destroy() });
    huntRedHelper.recordTaskList();
  }
}
