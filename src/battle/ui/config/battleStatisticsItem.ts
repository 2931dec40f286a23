import type { BattleHeroData, BattleReinforceData, BattleShipData } from '@/battle/BattleInfo';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** One who has fought: a unit, a ship or a support unit. */
export interface StatisticsEntry {
  heroData?: BattleHeroData;
  shipData?: BattleShipData;
  reinforceData?: BattleReinforceData;
  /** The first that is no unit stands a little apart. */
  idAddH?: boolean;
  /** The most that anybody of the side has done. */
  atkHurtMax: number;
  defHurtMax: number;
  atkAddHpMax: number;
}

const MONSTERS = [1, 3];
const APART = -5;

export const fighterOf = ({ heroData, shipData, reinforceData }: StatisticsEntry) =>
  (heroData ?? shipData ?? reinforceData)!;

/** What somebody has done in a fight, beside the best of the side. */
@component('battleStatisticsItem')
export class battleStatisticsItem extends DizaView<StatisticsEntry> {
  protected show(entry: StatisticsEntry): void {
    const { heroData, shipData, reinforceData, idAddH, atkHurtMax, defHurtMax, atkAddHpMax } = entry;
    const { _row, _nodeShipTech, _itemIconPrefab } = this.$ui;
    _row.y = idAddH ? APART : 0;
    _nodeShipTech.active = Boolean(shipData);
    _itemIconPrefab.active = !shipData;
    if (shipData) this.showShip(shipData);
    else if (reinforceData) this.showIcon(reinforceData);
    else if (heroData) this.showIcon(heroData, MONSTERS.includes(heroData.type));
    const { atkHurt = 0, defHurt = 0, atkAddHp = 0 } = fighterOf(entry);
    this.showValue('Atk', atkHurt, atkHurtMax);
    this.showValue('Def', defHurt, defHurtMax);
    this.showValue('Cure', atkAddHp, atkAddHpMax);
  }

  private showShip({ techId, level = 1 }: BattleShipData): void {
    const { _iconShipTech, _labShipTechLv } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/mothershipMin/${techId}`, _iconShipTech.$Sprite);
    _labShipTechLv.$Label.string = String(level);
  }

  private showIcon({ heroId, star = 0, level, syncLevel }: Partial<BattleHeroData>, isMonsterId = false): void {
    const shownLevel = syncLevel ? { heroSyncLevel: syncLevel } : { fixedHeroLevel: level };
    const look = { id: heroId!, isMonsterId, isClickShowInfo: false, fixedStar: star };
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...look, ...shownLevel });
  }

  private showValue(what: 'Atk' | 'Def' | 'Cure', value: number, most: number): void {
    this.$ui[`_lab${what}`].$Label.string = String(value);
    this.$ui[`_ProgressBar${what}`].$ProgressBar.progress = most ? value / most : 0;
  }
}
