import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';
import { showProgress } from './showProgress';

/** Tells of a new dan level. */
abstract class ArenaUpgrade extends Popup {
  protected abstract readonly arena: Arena;

  start(): void {
    const { arena } = this;
    const dan = arena.getDan(arena.getLevel());
    const { _imgLevel1, _labLevelName1 } = this.$ui;
    if (dan) Invoke.Loader.loadSpriteFrame(`${arena.kind.folder}img/${dan.icon}`, _imgLevel1.$Sprite);
    _labLevelName1.$i18nLabel.init(dan?.name ?? '');
    showProgress(this.$ui, arena);
  }
}

@component('pvpTopUpgrade')
export class pvpTopUpgrade extends ArenaUpgrade {
  protected readonly arena = pvpTopHelper;
}

@component('pvpPeakUpgrade')
export class pvpPeakUpgrade extends ArenaUpgrade {
  protected readonly arena = pvpPeakHelper;
}
