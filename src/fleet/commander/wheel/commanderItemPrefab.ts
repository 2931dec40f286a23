/*
 * Draws a commander's picture and level, and sets how he looks when selected or not. The wheel
 * uses it both for the five commanders and for the copies that leave during a turn.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { commanderHelper } from '../commanderHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $commanderItemPrefab: commanderItemPrefab;
  }
}

/** What is not selected stands back. */
export const FAINT = 180;

/** A commander on the wheel; he is given his place in the list. */
@component('commanderItemPrefab')
export class commanderItemPrefab extends DizaView<number> {
  protected show(index: number): void {
    const entry = commanderHelper.getCommanderListDataByType(index);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/commander/commander${entry.type}`, this.$ui._sp.$Sprite);
    this.$ui._level.$Label.string = `Lv.${commanderHelper.getShownLevel(entry).level}`;
  }

  /**
   * Sets scale and opacity outright, whatever they were before, so it also undoes the fading of an
   * earlier turn.
   */
  select(isSelected: boolean): void {
    const { _kuang1, _detail } = this.$ui;
    _kuang1.active = isSelected;
    _detail.active = !isSelected;
    const scale = isSelected ? 0.9 : 0.8;
    this.node.setScale(scale, scale, 1);
    this.node.opacity = isSelected ? 255 : FAINT;
  }
}
