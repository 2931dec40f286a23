import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { type Node, type Vec3, vec3 } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import { type TravelBlock, travelData } from './travelData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.TRAVEL_SHOW_GO_WAY]: [blockIds: readonly number[]];
  }
}

export enum Travel_event_type {
  None = 0,
  Random4Star,
  Random5Star,
  Exp,
  God,
  Chest,
  Pandora,
  Trader,
  Lucky3,
  Bless,
}

/** The blessing that takes the token on at once; the others last. */
export const CHARGE = 1;
export const TRAVEL_FOLDER = 'mainScene/prefabs/travelPrefab/';
export const TRAVEL_PICTURES = 'mainScene/img/travelPrefab/';

/** Half of a square, as it is drawn. */
const [HALF_WIDTH, HALF_HEIGHT] = [64, 36];
/** The background repeats after so much. */
const TILE = { width: 512, height: 288 };
const REWARD_SECONDS = 2;
const SECONDS_IN_AUTO = 1;

const PREVIEWS: { [type in Travel_event_type]?: ItemAmount } = {
  [Travel_event_type.Random4Star]: { id: 1102, num: 1 },
  [Travel_event_type.Random5Star]: { id: 1103, num: 1 },
  [Travel_event_type.Exp]: { id: 22, num: 10 },
};

/** What the parts of the travels share: the board's geometry, its ways, and whether the token walks by itself. */
@ofPlayer
export class travelHelper {
  static readonly Travel_event_type = Travel_event_type;

  static isAuto = false;
  /** The event that the player still has to see, 0 for none. */
  static pendingEvent = 0;
  /** A request has failed that the server may have granted all the same. */
  static isUnsure = false;
  /** What the charge has found, until the player has seen it. */
  static found: readonly ItemAmount[] | null = null;
  /** The squares that are highlighted. */
  static way: readonly number[] = [];

  static getRewardShowTime(): number {
    return travelHelper.isAuto ? SECONDS_IN_AUTO : REWARD_SECONDS;
  }

  // ---- Where squares lie: the way goes to the left, up with x and down with y

  /** Where the board begins, so that positions stay small on long travels. */
  static getMinPositionX(): number {
    const blocks = Object.values(travelData.getBlockMap());
    return Math.min(...blocks.map(({ pos_x }) => pos_x));
  }

  static getBlockPosition(pos_x: number, pos_y: number, minPosX: number): Vec3 {
    const x = pos_x - minPosX;
    return vec3(-(x + pos_y) * HALF_WIDTH, (x - pos_y) * HALF_HEIGHT);
  }

  /** The background jumps on by whole tiles. */
  static resetMapPosition(background: Node, pos_x: number, pos_y: number, minPosX: number): void {
    const { x, y } = travelHelper.getBlockPosition(pos_x, pos_y, minPosX);
    background.setPosition(Math.round(x / TILE.width) * TILE.width, Math.round(y / TILE.height) * TILE.height);
  }

  // ---- Ways

  /** One square as a rule, two where the way splits. */
  static getNextBlock({ pos_x, pos_y, lineId, isFork }: TravelBlock): TravelBlock[] {
    const blocks = Object.values(travelData.getBlockMap());
    const near = blocks.filter(
      (block) =>
        (block.pos_x === pos_x + 1 && block.pos_y === pos_y) || (block.pos_x === pos_x && block.pos_y === pos_y + 1),
    );
    const onLine = near.filter((block) => block.lineId === lineId);
    return isFork || onLine.length === 0 ? near : onLine;
  }

  /** The squares that lead from one to the other, without the first. */
  static getMoveWay(from: number, to: number): TravelBlock[] {
    const blockMap = travelData.getBlockMap();
    const [start, end] = [blockMap[from], blockMap[to]];
    if (!end) return [];
    const search = (block: TravelBlock): TravelBlock[] | null => {
      if (block.blockId === to) return [];
      if (block.pos_x > end.pos_x || block.pos_y > end.pos_y) return null;
      for (const next of travelHelper.getNextBlock(block)) {
        const rest = search(next);
        if (rest) return [next, ...rest];
      }
      return null;
    };
    return (start && search(start)) || [end];
  }

  /** Where the way splits, the squares among which the player chooses. */
  static getLeftWayInfo(): number[] {
    const block = travelData.getCurrentBlockInfo();
    return block?.isFork ? travelHelper.getNextBlock(block).map(({ blockId }) => blockId) : [];
  }

  static showWay(ids: readonly number[]): void {
    travelHelper.way = ids;
    EventManager.Event.emit(EventKeyEnum.TRAVEL_SHOW_GO_WAY, ids);
  }

  // ---- What things look like

  static getBlessInfo(blessId: number): { name: string; desc: string } {
    return { name: `travel_bless_${blessId}`, desc: `travel_bless_${blessId}_text` };
  }

  static getBlessBigPic(blessId: number): string {
    return `${TRAVEL_PICTURES}bless_${blessId}`;
  }

  static getBlockBg({ isFork, lineId }: TravelBlock): string {
    return `${TRAVEL_PICTURES}block_${isFork ? 'fork' : lineId % 2}`;
  }

  /** Empty for squares that show what they give, or nothing. */
  static getIconPath({ eventType }: TravelBlock): string {
    const hasOwnLook = eventType === Travel_event_type.Trader || eventType in PREVIEWS;
    return eventType && !hasOwnLook ? `${TRAVEL_PICTURES}event_${eventType}` : '';
  }

  static getRewardIdByEventType(eventType: number): ItemAmount | undefined {
    return PREVIEWS[eventType as Travel_event_type];
  }
}
