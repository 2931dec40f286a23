import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleShipSkillIcon: battleShipSkillIcon;
  }
}

interface ShipSkill {
  /** The side: a ship's skills rest by side and skill. */
  id: number;
  skillId: number;
  shipEnergy: number;
}

/** A skill of a side's ship; it is covered as long as it can't be used. */
@component('battleShipSkillIcon')
export class battleShipSkillIcon extends DizaView<ShipSkill> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.updateShipSkillCD, this.updateUI, this);
    super.start();
  }

  protected show({ id, skillId, shipEnergy }: ShipSkill): void {
    const { _icon, _labEnergy, _labCD, _imgMask } = this.$ui;
    const cost = Invoke.Config.getRowAttr('mothership_skill', 'id', skillId, 'energy') ?? 0;
    const rounds = BattleInfoMgr.getCurPlayBattleData()?.getShipSkillCDById(`${id}_${skillId}`) ?? 0;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/carrierSkillIcon/${skillId}`, _icon.$Sprite);
    _labEnergy.$Label.string = String(cost);
    _labCD.active = rounds > 0;
    _labCD.$Label.string = String(rounds);
    _imgMask.active = shipEnergy < cost || rounds > 0;
  }
}
