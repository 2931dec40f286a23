import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { hear, tellUnits, UNCHANGED, unitChanged, unitToShow } from '@/units/unitNews';
import './HeroAwakeManager';
import './varkonAwakeItem';
import { varkonAwakeHelper } from './varkonAwakeHelper';
import type { varkonAwakeSuccPrefab } from './varkonAwakeSuccPrefab';

/** What a unit must reach before it awakens, beside what it wears. */
@component('varkonAwakePrefab')
export class varkonAwakePrefab extends Diza {
  private unit: HeroRecord | null = null;

  start(): void {
    hear(EventKeyEnum.VARKONUPDATE, this, { updateHeroData: () => this.setData(UNCHANGED) });
    hear(EventKeyEnum.VARKONAWAKEACTIVE, this, { udpateToggleAwakeState: () => this.updateUI() });
    this.updateUI();
  }

  setData(idAlias: string): void {
    this.unit = unitToShow(idAlias, this.unit);
    this.updateUI();
  }

  updateUI(): void {
    if (!this.unit || !this.isStarted) return;
    const { idAlias } = this.unit;
    const { HeroAwakeManager } = Invoke;
    const { _txt_condition, _btn_awake, _scrollview } = this.$ui;
    const { have, count } = HeroAwakeManager.getDataByHeroIdAliasTask(idAlias);
    _txt_condition.active = have < count;
    _txt_condition.$i18nLabel.init('6_varkon_10055', [have, count]);
    _btn_awake.active = have >= count && !HeroAwakeManager.isAwakened(this.unit);
    _scrollview.$ScrollViewE.setScrollviewDatas(HeroAwakeManager.tasks(), idAlias);
    _btn_awake.$Reminder.refreshReminder(Red.VARKONCANAWAKESINGLE, idAlias);
  }

  _onBtn_awakeTouchEnd(): void {
    if (!this.unit) return;
    const before = { ...this.unit };
    const { idAlias } = before;
    varkonAwakeHelper.heroAwoke({ idAlias }, () => {
      if (this.isValid) this.setData(idAlias);
      openScreen<varkonAwakeSuccPrefab>(
        'mainScene/prefabs/varkonPrefab/varkonAwakeSuccPrefab',
        'Canvas',
        idAlias,
        before,
      );
      unitChanged(idAlias);
      tellUnits('onToggle1TouchEnd');
      tellUnits('refreshReminderBtnAwake');
    });
  }

  _onBtn_helpTouchEnd(): void {
    Help.show({ strTitle: '6_varkon_10057', isI18nTitle: true, strText: 'heroAwoke_tips1', isI18nText: true });
  }
}
