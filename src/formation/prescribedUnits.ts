import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { EmbattleParam } from './EmbattleParam';

declare module '@/core/tables' {
  interface Tables {
    story_challenge: PrescribingRow;
    event_special_train: PrescribingRow & {
      /** 1 for the stages of the chain, 2 for the challenge after them. */
      type: number;
      /** The formations and the slots that may be chosen, and how many units. */
      formation: number[];
      position: number[];
      limit_member: number;
    };
  }
}

/** A stage that says who fights it; it is known by its id and order. */
interface PrescribingRow {
  id: number;
  order: number;
  name: string;
  reward: readonly ItemAmount[];
  /** The day of the activity on which it opens. */
  opentime: number;
  /** The enemies. */
  monster: number;
  /** Who has to take part. */
  must_id: number[];
  /** Who may only take part once the player has collected the unit. */
  unlock_id: number[];
  /** A text key, empty without a hint. */
  hint_text: string;
}

const TABLES = {
  [BATTLE_SCENE.STORY]: 'story_challenge',
  [BATTLE_SCENE.SPECIAL_TRAINING]: 'event_special_train',
} as const;

type PrescribingScene = keyof typeof TABLES;

export const isPrescribing = (scene: BATTLE_SCENE): scene is PrescribingScene => scene in TABLES;

/** What the stage of a line-up prescribes; nothing for all other scenes. */
export function prescribed<C extends keyof PrescribingRow>(
  { battleScene, activityStory }: EmbattleParam,
  column: C,
): NonNullable<PrescribingRow[C]> | null {
  if (!isPrescribing(battleScene) || !activityStory) return null;
  const { id, order } = activityStory;
  return Invoke.Config.getRowAttrByPrimaryKey2(TABLES[battleScene], 'id', id, 'order', order, column);
}
