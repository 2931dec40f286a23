import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, Node, Sprite } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { type AdventureSlot, isBigSlot, SlotType } from './adventureMap';
import { guildAdventureData } from './guildAdventureData';
import { ART } from './guildAdventureMapItemPrefab';

const CELL = 34;

function pictureOf({ slotType, isOpen, default: isFirst, clear }: AdventureSlot): string {
  const size = isBigSlot(slotType) ? '_big' : '';
  const isStart = slotType === SlotType.start;
  let state = isStart ? 'start' : 'unusable';
  if (isOpen || isFirst) state = 'usable';
  if (clear === 1 && !isStart) state = 'end';
  return `${ART}img_mini_map${size}_${state}`;
}

/** The whole map of the adventure at a glance. */
@component('guildAdventureMiniMapPrefab')
export class guildAdventureMiniMapPrefab extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.GUILDADVENTURE_MAP_REFESH, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const { _map } = this.$ui;
    for (const square of _map.children) square.active = false;
    for (const slot of guildAdventureData.getMapData().mapData) {
      if (!slot.isShow) continue;
      const square = _map.getChildByName(slot.keyId) ?? this.add(slot);
      square.active = true;
      Invoke.Loader.loadSpriteFrame(pictureOf(slot), square.$Sprite);
    }
  }

  private add({ slotType, keyId, id_x: row, id_y: column }: AdventureSlot): Node {
    const square = new Node(keyId);
    square.addComponent(Sprite);
    const isBig = isBigSlot(slotType);
    const shift = isBig ? 0.5 : 0;
    square.width = square.height = isBig ? 2 * CELL : CELL;
    square.setPosition(CELL * (column + shift - 7) + 26.5, CELL * (8 - row - shift) - 18.5);
    this.$ui._map.addChild(square);
    return square;
  }
}
