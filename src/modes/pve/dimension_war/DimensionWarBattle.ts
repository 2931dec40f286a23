/*
 * Shows the enemy group and rewards of a map node and leads on to the line-up for its battle. What
 * the caller passes in is stored first, then row and movability go to the base class, and drawing
 * and the fight button both read from there. Column and row together identify the node.
 */
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import { showNpcGroup } from '../hub/teamUnits';
import { DimensionWarHelper } from './DimensionWarHelper';
import { NodePopup } from './NodePopup';

/** Who waits on a node, and what beating them brings. */
@component('DimensionWarBattle')
export class DimensionWarBattle extends NodePopup {
  private enemy = { npcGroup: 0 };
  private column = 0;
  private rewards: readonly ItemAmount[] = [];

  setData(
    enemy: { npcGroup: number },
    column: number,
    row: number,
    rewards: readonly ItemAmount[],
    movable: boolean,
  ): void {
    [this.enemy, this.column, this.rewards] = [enemy, column, rewards];
    // Comes after the fields are set, so that drawing finds the new enemy, column and rewards.
    this.give(row, movable);
  }

  protected updateUI(): void {
    const { _labNode, _units, _rewards, _btnFight, _labFar } = this.$ui;
    _labNode.$i18nLabel.init(DimensionWarHelper.getNode(this.column, this.row)?.name ?? '');
    showNpcGroup(_units, this.enemy.npcGroup);
    _rewards.$ScrollViewE.initScrollview(explained(this.rewards), 'itemIconPrefab');
    // Exactly one of the two shows: the fight button, or the label for a node that can't be
    // entered.
    _btnFight.active = this.movable;
    _labFar.active = !this.movable;
  }

  _onBtnFightTouchEnd(): void {
    const id = DimensionWarHelper.getNode(this.column, this.row)?.id;
    if (!id) return;
    // Nobody waits here any more when the player comes back from the battle.
    this.node.destroy();
    // The node at column 3, row 1 travels as floorId 3 and index 1; the battle's start sends
    // riftInfo to the server unchanged.
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_RIFT,
      battleMode: BATTLE_MODE.ATTACK,
      npcGroup: this.enemy.npcGroup,
      riftInfo: { id, floorId: this.column, index: this.row },
    });
  }
}
