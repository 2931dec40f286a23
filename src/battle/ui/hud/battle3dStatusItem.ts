import type { BattleUnitData } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BD_HeroType } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { type ListedBuff, listedBuffs } from './BuffView';
import { onBuffsChanged } from './onBuffsChanged';
import './battle3dStatusItem1';

const BUFFS = 'battle3dScene/prefabs/battle3dUI/battle3dBuffList';
const MONSTERS: readonly (BD_HeroType | undefined)[] = [BD_HeroType.monster, BD_HeroType.summon_monster];

/** A unit with its buffs; a tap explains them. */
@component('battle3dStatusItem')
export class battle3dStatusItem extends DizaView<BattleUnitData> {
  private bDie = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.battle_hero_die_change, this.onDieChange, this);
    onBuffsChanged(this, 1, () => this.updateBuffs());
    // Touches go to the row and the outer list.
    this.$ui._buffs.$ScrollView.enabled = false;
    super.start();
  }

  protected show({ id, heroId, level, syncLevel, star, c_heroType }: BattleUnitData): void {
    const { _itemIconPrefab } = this.$ui;
    // What is coloured while it is grey would get back the colours of the unit before.
    if (this.bDie) GrayTool.grayNode(_itemIconPrefab, false);
    _itemIconPrefab.$itemIconPrefab.setData({
      id: heroId,
      isMonsterId: MONSTERS.includes(c_heroType),
      isClickShowInfo: false,
      heroLevel: level,
      heroSyncLevel: syncLevel,
      fixedStar: star,
    });
    this.onDieChange(id, BattleInfoMgr.getCurPlayBattleData()?.isDieMecha(id) ?? false);
  }

  private onDieChange(id: number, isDead: boolean): void {
    if (id !== this.data?.id) return;
    this.bDie = isDead;
    GrayTool.grayNode(this.$ui._itemIconPrefab, isDead);
    this.updateBuffs();
  }

  private updateBuffs(): void {
    const { _buffs, _none } = this.$ui;
    const { buffs } = this;
    _none.active = buffs.length === 0;
    _buffs.$ScrollViewE.initScrollview(buffs, 'battle3dStatusItem1');
  }

  private get buffs(): ListedBuff[] {
    return this.bDie || !this.data ? [] : listedBuffs(this.data.id);
  }

  _onRowTouchEnd(): void {
    if (this.buffs.length === 0) return;
    const { id } = this.data!;
    Invoke.Loader.loadPrefab(BUFFS, 'Canvas', ({ $battle3dBuffList }) => $battle3dBuffList.setId(id));
  }
}
