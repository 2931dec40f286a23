import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import '@/bag/BagManager';
import { type AdventureSlot, adventureMap } from './adventureMap';
import { type AdventureBattleRecord, type Difficulty, stateOfGuild } from './adventureState';

export enum MessageType {
  fight = 1,
  box,
}

export interface AdventureMessage {
  userId: number;
  nickname: Written;
  timeStamp: number;
  /** Where somebody has fought, in the player's present language, or the text key of what a box held. */
  readonly name: string;
  /** How many of it. */
  num?: number;
  messageType: MessageType;
}

const COLUMNS = ' ABCDEFGHIJKLM';
export const DIFFICULTIES: Record<Difficulty, string> = { 1: '9_guild_29', 2: '9_guild_30', 3: '9_guild_31' };

const inWords = (key: string): string => Invoke.i18n._getLabel(key);

/** As players call it: "E3" for the fifth column of the third row. */
export const cellName = (row: number, column: number): string => `${COLUMNS[column] ?? ''}${row}`;

/** Such as "E3-Raider-Hard". */
export const placeName = (row: number, column: number, enemy: string, difficulty: Difficulty = 1): string =>
  [cellName(row, column), inWords(enemy), inWords(DIFFICULTIES[difficulty])].join('-');

const slotName = ({ id_x, id_y, enemy_name = '' }: AdventureSlot, difficulty: Difficulty): string =>
  placeName(id_x, id_y, enemy_name, difficulty);

/** Where a fight was; a slot that the present map lacks goes by its key. */
export function placeOf({ xy, difficulty }: AdventureBattleRecord, slots = adventureMap().mapData): string {
  const slot = slots.find(({ keyId }) => keyId === xy);
  return slot ? slotName(slot, difficulty) : xy;
}

/** What members have done, the newest first. */
export function adventureMessages(kind: MessageType | 0 = 0): AdventureMessage[] {
  const fights = kind === MessageType.box ? [] : fightMessages();
  const boxes = kind === MessageType.fight ? [] : boxMessages();
  return orderBy([...fights, ...boxes], ['timeStamp'], ['desc']);
}

function fightMessages(): AdventureMessage[] {
  const slots = new Map(adventureMap().mapData.map((slot) => [slot.keyId, slot]));
  return Object.values(stateOfGuild().battleRecordMap ?? {}).flatMap((record) => {
    const { userId, nickname, timeStamp, xy, difficulty } = record;
    const slot = slots.get(xy);
    if (!slot) return [];
    const message = {
      userId,
      nickname,
      timeStamp,
      messageType: MessageType.fight,
      get name() {
        return slotName(slot, difficulty);
      },
    };
    return [message];
  });
}

const boxMessages = (): AdventureMessage[] =>
  Object.values(stateOfGuild().boxRecordMap ?? {}).flatMap(({ userId, nickname, timeStamp, rewards }) =>
    rewards.map(({ id, num }) => {
      const name = Invoke.Bag.GetNameById(id);
      return { userId, nickname, timeStamp, name, num, messageType: MessageType.box };
    }),
  );
