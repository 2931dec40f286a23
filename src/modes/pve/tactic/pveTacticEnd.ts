import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import type { BattleHeroData, BattleResultData } from '@/battle/BattleInfo';
import type { BattleEndInfo } from '@/battle/BattleSceneEndMgr';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';

interface Ended {
  battleEndInfo: Pick<BattleEndInfo, 'battleInfo'>;
}

const QUEUES = 3;

/** How each queue has fared, below what the battle has brought. */
@component('pveTacticEnd')
export class pveTacticEnd extends DizaView<Ended> {
  protected show({ battleEndInfo }: Ended): void {
    const fights = battleEndInfo.battleInfo?.result ?? [];
    for (const [i, row] of nodes(this.$ui, '_team', QUEUES).entries()) {
      row.getComponent(pveTacticEndItem)!.setData(fights[i] ?? { winTeamId: 2 }, i);
    }
  }
}

@component('pveTacticEndItem')
export class pveTacticEndItem extends DizaView<Partial<BattleResultData>> {
  protected show({ winTeamId, heroDataArr1, heroDataArr2 }: Partial<BattleResultData>): void {
    const { _won, _lost, _labTeam, _own, _enemies } = this.$ui;
    _won.active = winTeamId === 1;
    _lost.active = winTeamId !== 1;
    _labTeam.$i18nLabel.init('5_pveTactic_28', [this.index + 1]);
    _own.$ScrollViewE.initScrollview(iconsOf(heroDataArr1), 'itemIconPrefab');
    _enemies.$ScrollViewE.initScrollview(iconsOf(heroDataArr2, true), 'itemIconPrefab');
  }
}

/** Who has fallen is grey. */
const iconsOf = (units: readonly (BattleHeroData | null)[] = [], isMonsterId = false): ItemIconOptions[] =>
  units.flatMap((unit) => {
    if (!unit?.heroId) return [];
    const { heroId: id, star: fixedStar, level: heroLevel, syncLevel: heroSyncLevel, _hp = 0 } = unit;
    return { id, fixedStar, heroLevel, heroSyncLevel, bGray: _hp <= 0, ...(isMonsterId && { isMonsterId }) };
  });
