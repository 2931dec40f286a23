import { component, hex } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import { NeedSlot } from '@/units/growth/NeedSlot';
import type { PickingScreen, StarUpPick } from '@/units/growth/starUpPicks';
import '@/player/Reminder';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import type { UnitNeed } from './materials';
import type { varkonAddHeroPrefab } from './varkonAddHeroPrefab';

export interface CostOwner {
  /** It keeps the choice. */
  screen: PickingScreen;
  /** The unit that rises, unless the player chooses that, too. */
  idAlias?: string;
  /** The count stands below the icon. */
  specialShow?: boolean;
  /** Where the choice is kept, if not under the place in the list: "base" is the unit that rises. */
  slot?: 'base';
}

const [SHORT, ENOUGH] = ['#ff0000', '#ffffff'].map(hex);

/** Units that a star costs, and what the player has chosen for them; a tap lets him choose. */
@component('varkonHeroAddItem')
export class varkonHeroAddItem extends NeedSlot<UnitNeed, CostOwner> {
  private get screen(): PickingScreen {
    return this.other!.screen;
  }

  private get slot(): number | 'base' {
    return this.other?.slot ?? this.index;
  }

  protected show(need: UnitNeed): void {
    const { screen, slot: index, other } = this;
    const picks = cardHelper.getUpStarCostHeroByIndex(screen, index);
    this.showUnits(need, picks);
    this.showCount(picks.length, need.num);
    const red = { condition: need, screen, index, idAlias: other?.idAlias ?? '' };
    this.node.$Reminder.refreshReminder(ReminderProfessionType.upStarCostHeroIndex, red);
  }

  private showCount(chosen: number, num: number): void {
    const { _txtCount, _txtCount2, _bgCountSpeicalShow } = this.$ui;
    const isBelow = Boolean(this.other?.specialShow);
    _txtCount.active = !isBelow;
    _bgCountSpeicalShow.active = isBelow;
    const label = isBelow ? _txtCount2 : _txtCount;
    label.$Label.string = `${chosen}/${num}`;
    if (isBelow) label.$Label.color = chosen < num ? SHORT : ENOUGH;
  }

  _onTouchEnd(): void {
    const { data: need, screen, slot: index, other } = this;
    if (!need) return;
    const picks = cardHelper.getUpStarCostHeroByIndex(screen, index);
    const others = Object.entries(cardHelper.getUpStarCostHeroMap(screen)).flatMap(([slot, taken]) =>
      slot === String(index) ? [] : taken,
    );
    const excluded = [...(other?.idAlias ? [other.idAlias] : []), ...others];
    const choose = (chosen: readonly StarUpPick[]): void => {
      cardHelper.setUpStarCostHeroByIndex(screen, index, chosen);
      if (this.isValid) this.updateUI();
    };
    openScreen<varkonAddHeroPrefab>(
      'mainScene/prefabs/varkonPrefab/varkonAddHeroPrefab',
      'Canvas',
      { ...need, rises: index === 'base' },
      other?.idAlias,
      picks,
      excluded,
      choose,
    );
  }
}
