import { component, hex, type Node } from '@/engine';
import type { SkillChoice } from './SkillChoice';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { describeSkill, nameSkill, primaryColor, showSkillKind } from '../primarySkills';
import { type ChosenSlot, choiceScreen, chosenSlot, type SkillSlot } from './skillSlots';

const WHITE = hex('#ffffff');
const HINTS: Partial<Record<SkillSlot['type'], string>> = {
  selectPrimary: '5_chip_14',
  selectPrimary2: '5_chip_14',
  selectCP: '5_chip_22',
};
const REDS: Record<ChosenSlot, Red> = {
  primarySkill1: Red.chipDevelopSelectSkill,
  primarySkill2: Red.chipDevelopSelectSkill2,
  cpSkill: Red.chipDevelopSelectCPSkill,
};

/** A place for a skill of a developed chip: closed, to be filled, or with what was chosen. */
@component('chipDevelopSkill')
export class chipDevelopSkill extends DizaView<SkillSlot> {
  protected show(slot: SkillSlot): void {
    const { _closed, _open, _labLock, _labLockCenter, _labHint, _skill, _btnChoose } = this.$ui;
    const isLocked = slot.type === 'lock' || slot.type === 'lock_center';
    const place = chosenSlot(slot);
    const isChosen = slot.type === 'skill';
    _closed.active = isLocked;
    _open.active = !isLocked;
    write(_labLock, slot.type === 'lock' ? slot.i18Key : null);
    write(_labLockCenter, slot.type === 'lock_center' ? slot.i18Key : null);
    write(_labHint, HINTS[slot.type] ?? null);
    _skill.active = isChosen;
    if (isChosen) this.showSkill(slot);
    _btnChoose.active = place !== null;
    if (place && !isChosen) _btnChoose.$Reminder.refreshReminder(REDS[place], slot.idAlias);
    else _btnChoose.$Reminder.removeReminder();
  }

  private showSkill(slot: SkillSlot & { type: 'skill' }): void {
    const { _kind, _labName, _labDesc } = this.$ui;
    const { skillId, skillIcon } = slot;
    showSkillKind(_kind, skillIcon);
    nameSkill(_labName, skillId);
    describeSkill(_labDesc, skillId);
    const color = slot.primarySkill || slot.primarySkill2 ? primaryColor(skillId) : WHITE;
    _kind.$Sprite.color = color;
    for (const label of [_labName, _labDesc]) label.$Label.color = color;
  }

  _onBtnChooseTouchEnd(): void {
    const place = this.data && chosenSlot(this.data);
    if (place)
      openScreen<SkillChoice>(choiceScreen(place), 'Canvas', { idAlias: this.data!.idAlias, selectPrimaryType: place });
  }
}

function write(label: Node, key: string | null): void {
  label.active = key !== null;
  if (key) label.$i18nLabel.init(key);
}
