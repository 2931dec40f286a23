import { watchCombat } from '@/hero/develop/combat';
import type { Done, WearType } from '@/hero/develop/unitRequests';
import { ask } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

/** A chip, and the slot of the unit where it belongs: 0 or 1. */
export interface ChipPick {
  chipId: string;
  pos: number;
}

const CHIPS = [Red.MainHeroChip, Red.MainHeroChipByHeroIdAlias, Red.MainHeroChipByHeroIdAliasAndPos];

/** The requests of tactics chips. */
export class cardChipHelper {
  static wearChip(
    heroId: string,
    opType: WearType,
    chipIds: readonly ChipPick[],
    onDone?: Done,
    receiver?: object,
  ): void {
    const showChange = watchCombat(heroId);
    ask('game.heroHandler.wearChip', { heroId, chipIds, opType }, () => {
      for (const red of CHIPS) ReminderProxy.changeValue(red);
      onDone?.call(receiver);
      showChange();
    });
  }
}
