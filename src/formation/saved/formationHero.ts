import type { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';

/** A slot of a saved queue. */
export interface FormationCell {
  scene: BATTLE_SCENE;
  mode: BATTLE_MODE;
  queueIdx: number;
  pos: number;
  /** The slot's place in the formation; -1 when it has none. */
  formationPosIndex: number;
  isFormationPos: boolean;
  /** Empty where nobody stands. */
  heroIdAlias: string;
}

/** A slot of a saved queue with its unit. */
@component('formationHero')
export class formationHero extends DizaView<FormationCell, { cbClick(): void }> {
  protected show(cell: FormationCell): void {
    const { scene, mode, queueIdx, formationPosIndex: index, isFormationPos, heroIdAlias } = cell;
    const { _imgFrame, _itemIconPrefab, _imgTry, _nodeRed } = this.$ui;
    const unit = isFormationPos && heroIdAlias ? Invoke.heroData.getDataByIdAlias(heroIdAlias) : null;
    _imgFrame.active = isFormationPos;
    _itemIconPrefab.active = unit !== null;
    _imgTry.active = unit !== null && 'c_isTry' in unit;
    if (isFormationPos) {
      _nodeRed.$Reminder.refreshReminder(ReminderProfessionType.formationHero, { scene, mode, queueIdx, index });
    } else _nodeRed.$Reminder.removeReminder();
    if (!unit) return;
    const { id, level, syncLevel, star } = unit;
    _itemIconPrefab.$itemIconPrefab.setData({ id, heroLevel: level, heroSyncLevel: syncLevel, fixedStar: star });
  }

  _onTouchEnd(): void {
    this.other?.cbClick();
  }
}
