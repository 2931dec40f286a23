import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { tellUnits } from '@/units/unitNews';
import type { AwakeTask } from './HeroAwakeManager';
import type { varkonAwakeEqpActInfoPrefab } from './varkonAwakeEqpActInfoPrefab';

const [DONE, OPEN] = [hex('#00FFFF'), hex('#7b7b7b')];

/** A goal on the way to awakening; the list shares the unit's key. */
@component('varkonAwakeItem')
export class varkonAwakeItem extends DizaView<AwakeTask, string> {
  protected show(task: AwakeTask): void {
    const { _icon, _txt_name, _txt_des, _bar, _txt_progress, _img_done, _btn_goto } = this.$ui;
    const idAlias = this.other ?? '';
    const { value, needValue } = Invoke.HeroAwakeManager.getDataByCondition(task, idAlias);
    const isDone = value >= needValue;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/varkonAwakePrefab/${task.icon}`, _icon.$Sprite);
    _txt_name.$i18nLabel.init(task.name);
    _txt_name.$Label.color = isDone ? DONE : OPEN;
    _txt_des.$i18nLabel.init(task.des);
    _bar.$ProgressBar.progress = Number((value / needValue).toFixed(2));
    _txt_progress.$Label.string = `${value}/${needValue}`;
    _img_done.active = isDone;
    _btn_goto.active = _bar.active = !isDone;
    _btn_goto.$Reminder.refreshReminder(Red.VARKONCANAWAKESINGLETOGGLEGOTO, { idAlias, condition: task.condition });
  }

  _onBtn_gotoTouchEnd(): void {
    const { condition, jump } = this.data!;
    if (condition === 'exclusive_id') {
      openScreen<varkonAwakeEqpActInfoPrefab>(
        'mainScene/prefabs/varkonPrefab/varkonAwakeEqpActInfoPrefab',
        'Canvas',
        this.other!,
      );
    } else if (condition === 'star_hero' || condition === 'star_partner') tellUnits('onToggle2TouchEnd');
    else JumpManager.jump(jump);
  }
}
