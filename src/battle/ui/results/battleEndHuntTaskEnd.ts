import type { ItemAmount } from '@/bag/ItemAmount';
import type { BattleEndInfo } from '@/battle/BattleSceneEndMgr';
import type { Written } from '@/core/written';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndHuntTaskEnd: battleEndHuntTaskEnd;
  }
}

declare module '@/battle/BattleSceneEndMgr' {
  interface BattleEndInfo {
    /** Who has finished the hunt. */
    huntTaskEnd?: { maxScoreHeroId: number; userId: number; gameId: number; nickname: Written; flag: string };
  }
}

const HUNT = 21;

/** Who has finished a hunt, and a way to thank them. */
@component('battleEndHuntTaskEnd')
export class battleEndHuntTaskEnd extends DizaView<BattleEndInfo> {
  protected show({ huntTaskEnd }: BattleEndInfo): void {
    // The player may have won the battle alone.
    this.node.active = huntTaskEnd !== undefined;
    if (!huntTaskEnd) return;
    this.$ui._headPrefab.$headPrefab.setData({ flag: huntTaskEnd.flag });
    this.$ui._labNick.$Label.string = playerName(huntTaskEnd.nickname);
  }

  _onBtnLikeTouchEnd(): void {
    const userId = this.data?.huntTaskEnd?.userId;
    ask<{ rewards?: ItemAmount[] }>('game.rankHandler.rankClick', { type: HUNT, userId }, (result) => {
      const [reward] = result?.rewards ?? [];
      if (reward) TooltipText.i18nShow('5_likeGold', [reward.num]);
    });
  }
}
