import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { buffIcon, buffTypeRow } from '@/battle/battleTables';
import type { BattleBuff } from '@/battle/FightState';
import { Invoke } from '@/core/services';
import { stopTweens, tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';

export interface ListedBuff {
  buffId: number;
  /** How often it is carried. */
  buffNum: number;
}

/** The buffs of a unit that have an icon. */
export const listedBuffs = (unitId: number): (BattleBuff & ListedBuff)[] =>
  (BattleInfoMgr.getCurPlayBattleData()?.getBuffIdListById(unitId) ?? [])
    .filter(({ buffId }) => buffIcon(buffId))
    .map((buff) => ({ ...buff, buffNum: buff.layer ?? 1 }));

/** The base of what shows one buff; a ring that pulses says that it can be dispelled. */
export abstract class BuffView<T extends ListedBuff = ListedBuff> extends DizaView<T> {
  private startTween = false;

  protected show({ buffId, buffNum }: T): void {
    const { _imgBuff, _imgClear, _imgDisClear, _labBuffNum } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/buff/${buffIcon(buffId)}`, _imgBuff.$Sprite);
    const isLasting = buffTypeRow(buffId)?.getValFromColName('isClear') === 0;
    _imgDisClear.active = isLasting;
    _imgClear.active = !isLasting;
    this.pulse(!isLasting);
    _labBuffNum.$Label.string = buffNum > 1 ? String(buffNum) : '';
  }

  private pulse(isOn: boolean): void {
    if (isOn === this.startTween) return;
    this.startTween = isOn;
    const { _imgClear } = this.$ui;
    stopTweens(_imgClear);
    _imgClear.opacity = 255;
    if (isOn) tween(_imgClear).to(1, { opacity: 0 }).to(1, { opacity: 255 }).forever().start();
  }
}
