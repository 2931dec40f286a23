import { HP_CHANGE_TYPE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { instantiate } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { battle3dPlay } from '../play/battle3dPlay';
import type { HpChangeInfo } from '../views/HpChangeInfo';

/** What a side has in common, and the number that the numbers over it go by. */
const POOLS = { Shield: 846245250, Armor: 8462456560 } as const;

const HEIGHT = 2;
/** Real seconds after which no number needs the place any more. */
const ANCHOR_LIFE = 8;

/** The shield and the armour that a whole side shares, which take losses before its units do. */
export class TeamPools {
  constructor(private readonly play: battle3dPlay) {}

  /** Gives what passes through: 0, or a smaller loss. */
  playTeamShield(teamId: number, change: number): number {
    return this.absorb('Shield', teamId, change);
  }

  playTeamArmor(teamId: number, change: number): number {
    return this.absorb('Armor', teamId, change);
  }

  private absorb(name: keyof typeof POOLS, teamId: number, change: number): number {
    const { fight, areaBuffs } = this.play;
    const pool = fight?.[`getTeam${name}`](teamId) ?? 0;
    if (pool <= 0 || change >= 0) return change;
    fight![`subTeam${name}`](teamId, change);
    this.showNumber(POOLS[name] + teamId, teamId, Math.min(pool, -change));
    areaBuffs.updateTeamShield(teamId);
    return Math.min(0, change + pool);
  }

  private showNumber(id: number, teamId: number, amount: number): void {
    const { play } = this;
    const anchor = instantiate({ space: true });
    play.$ui._areaAtkRoot.addChild(anchor);
    anchor.position = { ...FormationCfg.getTeamCenter3DPos(teamId), y: HEIGHT };
    const info: HpChangeInfo = {
      id,
      teamId,
      hpChangeType: HP_CHANGE_TYPE.shield,
      showAdd: `d${amount}`,
      follow3dNode: anchor,
      follow3dNode100: null,
      restrain: 0,
    };
    EventManager.Event.emit(EventKeyEnum.battle3dAddHpChange, info);
    play.scheduleOnce(() => anchor.destroy(), ANCHOR_LIFE);
  }
}
