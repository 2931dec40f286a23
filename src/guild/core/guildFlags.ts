import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    guildFlag: { id: number; type: FlagPart; available: boolean | number; smallname: string };
  }
}

export enum FlagPart {
  colour = 1,
  shape,
}

/** The numbers of the colours or shapes that can be chosen; those that can't be are counted too. */
export function flagChoices(part: FlagPart): number[] {
  const rows = Invoke.Config.get('guildFlag')?.getRowsFromColName('type', part) ?? [];
  return rows.flatMap((row, i) => (row.getValFromColName('available') ? [i + 1] : []));
}
