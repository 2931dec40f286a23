import { Invoke } from '@/core/services';

type Value = number | readonly number[] | { readonly id: number };

declare module '@/core/tables' {
  interface Tables {
    /** Settings of the elite championship. Whatever else flies by in the game does so as its chat. */
    pveEliteConfig: { id: string; value: readonly Value[] };
  }
}

/** Most settings are lists of one; a missing one is empty. */
export const eliteConfig = <T extends Value = number>(id: string, isOptional = false): readonly T[] =>
  (Invoke.Config.getRowAttr('pveEliteConfig', 'id', id, 'value', isOptional) ?? []) as readonly T[];
