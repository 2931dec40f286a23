import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { type AdventureSlot, EnemyType } from './adventureMap';
import { guildAdventureData } from './guildAdventureData';
import { ART } from './guildAdventureMapItemPrefab';

const GUARDS = 3;
const [NEAR, FAR] = [hex('#ffffff'), hex('#7b7b7b')];

/** The guards that matter most, and the boss; there may be none yet. */
export function guardsAndBoss(): { guards: AdventureSlot[]; boss?: AdventureSlot } {
  const { mapData } = guildAdventureData.getMapData();
  const state = ({ isOpen, clear }: AdventureSlot) => Number(isOpen) + Number(Boolean(clear));
  const guards = mapData.filter(({ enemy_type }) => enemy_type === EnemyType.guard);
  guards.sort((a, b) => state(b) - state(a));
  return { guards: guards.slice(0, GUARDS), boss: mapData.find(({ enemy_type }) => enemy_type === EnemyType.boss) };
}

/** Whom the guild has beaten is crossed out, whom it can't reach yet is dark. */
export function showFoe(node: Node, kind: 'soilder' | 'boss', slot?: AdventureSlot): void {
  Invoke.Loader.loadSpriteFrame(`${ART}img_${kind}_${slot?.clear ? 'die' : 'life'}`, node.$Sprite);
  node.$Sprite.color = slot?.isOpen ? NEAR : FAR;
}

/** In the corner of the adventure's map: how its guards and the boss are. A tap tells more. */
@component('guildAdventureMapInfoMiniPrefab')
export class guildAdventureMapInfoMiniPrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.GUILDADVENTUREMAPINFO, this.onCommand, this);
    this.updateUI();
  }

  private onCommand(command: string): void {
    if (command === 'updateSoilderBossInfos') this.updateUI();
    if (command !== 'moveMapInfoMiniAnimate') return;
    this.$ui._img_mapInfoBg.active = true;
    this.slideTo(136);
  }

  private updateUI(): void {
    const { guards, boss } = guardsAndBoss();
    guards.forEach((guard, i) => void showFoe(this.$ui[`_img_soilder${i + 1}`], 'soilder', guard));
    showFoe(this.$ui._img_boss, 'boss', boss);
  }

  private slideTo(x: number, then = () => {}): void {
    tween(this.$ui._img_mapInfoBg).to(0.2, { x }).call(then).start();
  }

  _onImg_mapInfoBgTouchEnd(): void {
    this.slideTo(200, () => {
      // It would look out from behind the full panel.
      this.$ui._img_mapInfoBg.active = false;
      Invoke.Event.emit(EventKeyEnum.GUILDADVENTUREMAPINFO, 'moveMapInfoAnimate');
    });
  }
}
