import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { showExSkillIcon } from './exSkillIcon';
import './varkonExData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $varkonExSkillViewItem: varkonExSkillViewItem;
  }
}

/** An extra skill: in a list a tap selects it, with index -1 it is only shown. */
@component('varkonExSkillViewItem')
export class varkonExSkillViewItem extends DizaView<ExSkillRow> {
  protected show({ ex_id, race }: ExSkillRow): void {
    const { varkonExData, Loader } = Invoke;
    const { _img_race, _icon, _txt_level, _img_levelBg, _img_select, _img_mask } = this.$ui;
    const level = varkonExData.getLevel(ex_id);
    const isListed = this.index >= 0;
    Loader.loadSpriteFrame(`mainScene/img/varkonExPrefab/exskill_mark/img_exskill${race}`, _img_race.$Sprite);
    showExSkillIcon(_icon.$Sprite, ex_id, 'icon');
    _txt_level.$i18nLabel.init('6_exskill_10007', [level]);
    _img_levelBg.active = isListed;
    _img_select.active = this.index === varkonExData.getVarkonExInfo();
    _img_mask.active = isListed && level === 0 && varkonExData.getProcess(ex_id) === 0;
    if (isListed) this.node.$Reminder.refreshReminder(Red.ExSkillCanUpgradeTeam, ex_id);
  }

  _onTouchEnd(): void {
    if (this.index < 0) return;
    Invoke.varkonExData.setVarkonExInfo(this.index);
    Invoke.Event.emit(EventKeyEnum.EXSKILLREFRESH, 'upateExSkillSelect');
  }
}
