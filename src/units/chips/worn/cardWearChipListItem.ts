import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { cardChipHelper } from '@/units/chips/cardChipHelper';
import '@/units/chips/cardChipDetailsListItem';
import { chipAttributes, chipPower } from '@/units/chips/chipAttributes';
import { showChipSkill } from '@/units/chips/showChipSkill';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { ChipRecord } from '@/units/gear/chipData';
import type { cardChipDetailsPrefab } from '../cardChipDetailsPrefab';
import type { cardChipTipPrefab } from '../cardChipTipPrefab';

/** A unit, and the chip slot that is being filled. */
export type HeroOfSlot = HeroRecord & { selectIndex: number };

export interface WearableChip {
  heroData: HeroOfSlot;
  /** `ncombat` is the power of what the slot has now. */
  chipData: ChipRecord & { ncombat: number };
}

const [STRONGER, WEAKER] = [hex('#70B800'), hex('#D54F4F')];

/** A free chip that a unit can put on, compared with the one that it wears. */
@component('cardWearChipListItem')
export class cardWearChipListItem extends DizaView<WearableChip> {
  protected show({ heroData, chipData }: WearableChip): void {
    const { _btnWear, _itemIconPrefab, _labName, _attrs, _icon1, _rare1, _icon2, _rare2 } = this.$ui;
    const { idAlias: heroIdAlias, selectIndex: pos } = heroData;
    const { id, skill = [], skillLevArr = [] } = chipData;
    const gain = chipPower(id) - chipData.ncombat;
    // The player looks at this unit now, whether it is in the main team or not.
    const reds = gain > 0 ? [ReminderProfessionType.MainHeroChipByHeroIdAliasAndPos] : [];
    _btnWear.$Reminder.refreshReminder(reds, { heroIdAlias, pos, isAllHero: true });
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    showChipSkill(_icon1, _rare1, skill[0], skillLevArr[0]);
    showChipSkill(_icon2, _rare2, skill[1], skillLevArr[1]);

    _attrs.$ScrollViewE.setScrollviewDatas(chipAttributes(id));
    this.compare(gain);
  }

  private compare(difference: number): void {
    const { _compare, _labPower, _imgUp, _imgDown } = this.$ui;
    _compare.active = difference !== 0;
    _labPower.$Label.string = difference > 0 ? `+${difference}` : `${difference}`;
    _labPower.$Label.color = difference > 0 ? STRONGER : WEAKER;
    _imgUp.active = difference > 0;
    _imgDown.active = difference < 0;
  }

  _onItemIconPrefabTouchEnd(): void {
    const { heroData, chipData } = this.data!;
    const details = { chipData: { idAlias: chipData.idAlias }, heroInfo: heroData };
    openScreen<cardChipDetailsPrefab>('public/prefabs/cardChipDetailsPrefab', 'Canvas', details);
  }

  _onIcon1TouchEnd(): void {
    this.explain(0);
  }

  _onIcon2TouchEnd(): void {
    this.explain(1);
  }

  private explain(place: number): void {
    const { skill = [], skillLevArr = [] } = this.data!.chipData;
    const row = skill[place] && Invoke.Config.getRowInfo('tactics_chip_skill', 'skill', skill[place]);
    if (row) openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', row, skillLevArr[place]);
  }

  _onBtnWearTouchEnd(): void {
    const { heroData, chipData } = this.data!;
    const { idAlias, selectIndex: pos } = heroData;
    cardChipHelper.wearChip(idAlias, 0, [{ chipId: chipData.idAlias, pos }], () => {
      Invoke.Event.emit(EventKeyEnum.drop_chip);
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateDataSelectHeroScollView', idAlias);
    });
  }
}
