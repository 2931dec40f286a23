import type { Mortal } from '../core/emitter';
import type { Easing, EasingName } from './easing';

type KeysOf<T, Kind> = { [K in keyof T]-?: [T[K]] extends [Kind] ? K : never }[keyof T];

/** A position, a size, a colour: an object of numbers that is read and assigned as a whole. */
type ValueKeys<T> = {
  [K in keyof T]-?: [T[K]] extends [object]
    ? T[K] extends Mortal | readonly unknown[] | ((...args: never[]) => unknown)
      ? never
      : [KeysOf<T[K], number>] extends [never]
        ? never
        : K
    : never;
}[keyof T];

/** The target's numbers and values; a single number stands for all fields of a value: `{ scale: 1 }`. */
export type Goals<T> = { [K in KeysOf<T, number>]?: number } & {
  [K in ValueKeys<T>]?: number | { [F in KeysOf<T[K], number>]?: number };
};

/** Takes a number from its start to its end its own way; `ratio` is eased. */
export type Progress = (from: number, to: number, ratio: number) => number;

export interface MoveOptions<T> {
  easing?: EasingName | Easing;
  /** Called after each change, with the eased ratio. */
  onUpdate?: (target: T, ratio: number) => void;
  /** Ways of their own for single properties, or for single fields of a value. */
  progress?: { [K in KeysOf<T, number>]?: Progress } & {
    [K in ValueKeys<T>]?: { [F in KeysOf<T[K], number>]?: Progress };
  };
}
