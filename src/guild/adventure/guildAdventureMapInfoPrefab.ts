import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { type AdventureSlot, EnemyType } from './adventureMap';
import { guildAdventureHelper } from './guildAdventureHelper';
import { guardsAndBoss, showFoe } from './guildAdventureMapInfoMiniPrefab';

const [SHOWN, HIDDEN] = [0, 420];

interface Foe {
  kind: 'soilder' | 'boss';
  slot: AdventureSlot;
}

/** The guards and the boss of the adventure by name; it takes the place of the small panel. */
@component('guildAdventureMapInfoPrefab')
export class guildAdventureMapInfoPrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.GUILDADVENTUREMAPINFO, this.onCommand, this);
    this.updateUI();
  }

  private onCommand(command: string): void {
    if (command === 'updateSoilderBossInfos') this.updateUI();
    if (command === 'moveMapInfoAnimate') tween(this.$ui._panel).to(0.2, { x: SHOWN }).start();
  }

  private updateUI(): void {
    const { guards, boss } = guardsAndBoss();
    const foes: Foe[] = guards.map((slot) => ({ kind: 'soilder', slot }));
    if (boss) foes.push({ kind: 'boss', slot: boss });
    this.$ui._foes.$ScrollViewE.setDefaultItemDatas(foes, {
      cbUpdateUI: ({ $ui }, { kind, slot }) => {
        showFoe($ui._foe, kind, slot);
        $ui._labFoe.$i18nLabel.init(slot.enemy_name ?? '');
        $ui._labState.$i18nLabel.init(stateOf(slot));
      },
    });
  }

  _onPanelTouchEnd(): void {
    const back = () => Invoke.Event.emit(EventKeyEnum.GUILDADVENTUREMAPINFO, 'moveMapInfoMiniAnimate');
    tween(this.$ui._panel).to(0.2, { x: HIDDEN }).call(back).start();
  }
}

function stateOf({ clear, isOpen, enemy_type }: AdventureSlot): string {
  if (clear) return 'adventure_beaten';
  const isGuarded = enemy_type === EnemyType.boss && guildAdventureHelper.isBossLimit();
  return isOpen && !isGuarded ? 'adventure_open' : 'adventure_closed';
}
