import { Invoke } from '@/core/services';
import type { Tables } from '@/core/tables';
import { hasPrefab } from '@/engine';

declare module '@/core/tables' {
  interface Tables {
    /** Where the game's "go" buttons lead. */
    jump: {
      id: number;
      /** The feature, in `system_open`, that has to be open; 0 for none. */
      unlock_id: number;
      /** A screen, or "cmdOpen://" and a command. */
      prefabPath: string;
      /** The layer that it opens in; "0" for the usual one. */
      parentType: string;
      /** What then acts: a component of the screen, with a node to tap or a method to call. */
      componentName: string;
      clickNodeName: string;
      funName: string;
      /** The method's arguments, as JSON. */
      funParams: string;
      /** How an item names it among the places where it can be got. */
      icon: string;
      name: string;
    };
  }
}

export type Jump = Tables['jump'];

/** A text key that tells the player why, or true to refuse without a word. */
type Refusal = string | boolean;
type RefusalRule = (jump: Partial<Jump>) => Refusal;
type Command = (...args: string[]) => void;

/** Before the commands among the destinations. */
export const COMMAND = 'cmdOpen://';

const refusals = new Map<number, RefusalRule>();
const commands = new Map<string, Command>();

/**
 * Closes jumps for some time, beside the feature that they lead to:
 *
 *     refuseJump([43], () => !isInGuild() && '5_notGuild');
 */
export function refuseJump(ids: readonly number[], rule: RefusalRule): void {
  for (const id of ids) refusals.set(id, rule);
}

/** Gives a name to a destination that takes more than opening a screen; "shop,3" calls `shop` with "3". */
export function onJumpCommand(name: string, run: Command): void {
  commands.set(name, run);
}

export const refusalOf = (id: number, jump: Partial<Jump>): Refusal => refusals.get(id)?.(jump) ?? false;

const wordsOf = (command: string): string[] => command.split(',').map((part) => part.trim());

export function runJumpCommand(command: string): boolean {
  const [name = '', ...args] = wordsOf(command);
  const run = commands.get(name);
  run?.(...args);
  return run !== undefined;
}

/** Whether a jump has a destination. What is still to come is not offered. */
export function leadsSomewhere(id: number | string | null | undefined): boolean {
  const path = (id && Invoke.Config.getRowAttr('jump', 'id', id, 'prefabPath', true)) || '';
  return path.startsWith(COMMAND) ? commands.has(wordsOf(path.slice(COMMAND.length))[0]) : hasPrefab(path);
}
