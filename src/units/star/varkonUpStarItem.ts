import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { friendHelpData } from '@/units/data/friendHelpData';
import '../hub/varkonItem';
import { offerRelease } from './restrictions';
import type { MaterialType, StarEntry, StarUpChoice } from './StarUpChoice';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATEUPSTAR]:
      | [what: 'updateUpStarHero', type: MaterialType, animate?: boolean]
      | [what: 'updateQuickUpStarHero', type: MaterialType]
      | [what: 'updateCancelMainHero' | 'updateOneKeysUpStar' | 'updateBuildHero'];
  }
}

/** A unit that can rise or be used up, or what stands in for one; a tap chooses it. */
@component('varkonUpStarItem')
export class varkonUpStarItem extends DizaView<StarEntry, StarUpChoice> {
  protected show(entry: StarEntry): void {
    const { id, unit, isGrey } = entry;
    const { _varkonItem, _itemIconPrefab, _imgGrey, _imgChosen, _imgMain, _imgLeased } = this.$ui;
    const isMain = unit !== null && unit.idAlias === this.other?.main?.idAlias;
    _varkonItem.active = unit !== null;
    _itemIconPrefab.active = !unit;
    if (unit) _varkonItem.$varkonItem.setData(unit);
    else _itemIconPrefab.$itemIconPrefab.setData({ id });
    _imgGrey.active = isGrey;
    _imgMain.active = isMain;
    _imgChosen.active = !isMain && Boolean(this.other?.isPicked(entry));
    _imgLeased.active = unit !== null && friendHelpData.getIsLeasedByIdAlias(unit.idAlias) === 1;
    const { $Reminder } = this.node;
    if (unit && !this.other?.main) {
      $Reminder.refreshReminder(Red.MainHeroStarUpByHeroIdAlias, { idAlias: unit.idAlias, isAllHero: true });
    } else $Reminder.removeReminder();
  }

  _onTouchEnd(): void {
    const { data: entry, other: choice } = this;
    if (!entry || !choice || entry.isGrey) return;
    const renew = (): void => Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPSTAR, 'updateUpStarHero', choice.type);
    const stop = choice.toggle(entry);
    if (stop) offerRelease(stop.unit, stop.restriction, renew);
    else renew();
  }
}
