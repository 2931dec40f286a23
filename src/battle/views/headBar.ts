import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { buffIcon, buffTypeRow } from '../battleTables';
import type { BattleBuff } from '../FightState';

/** What a unit has, as its head bar shows it. */
export interface Vitals {
  hp: number;
  maxHp: number;
  /** All shields together. */
  shield: number;
}

/** More than a full bar narrows the hit points, so that the shield finds room. */
export function showVitals(ui: Record<string, Node>, { hp, maxHp, shield }: Vitals): void {
  const whole = Math.max(maxHp, hp + shield) || 1;
  ui._progressBarHP1.$ProgressBar.progress = ui._progressBarHP2.$ProgressBar.progress = hp / whole;
  ui._progressBarHPShield.active = shield > 0;
  ui._progressBarHPShield.$ProgressBar.progress = (hp + shield) / whole;
}

/** Shows the first of the buffs that have an icon, as many as there is room for. */
export function showBuffIcons(row: Node, buffs: readonly BattleBuff[]): void {
  const listed = buffs.filter(({ buffId }) => buffIcon(buffId));
  row.children.forEach((slot, i) => {
    const buff = listed[i];
    slot.active = buff !== undefined;
    if (!buff) return;
    const { buffId, layer = 1 } = buff;
    Invoke.Loader.loadSpriteFrame(`$bundleBattle/buff/${buffIcon(buffId)}`, slot.getChildByName('imgBuff')!.$Sprite);
    slot.getChildByName('_imgDisClear')!.active = buffTypeRow(buffId)?.getValFromColName('isClear') === 0;
    slot.getChildByName('_labBuffNum')!.$Label.string = layer > 1 ? String(layer) : '';
  });
}
