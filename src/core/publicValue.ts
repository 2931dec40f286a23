import './ConfigManager';
import { Invoke } from './services';

declare module '@/core/tables' {
  interface Tables {
    public: { name: string; value: unknown };
  }
}

/**
 * The game's single settings, rows of table `public`. A feature declares those it reads, next to its code:
 *
 *     declare module '@/core/publicValue' { interface PublicValues { refreshTimeDelay: readonly [hours: number] } }
 */
// biome-ignore lint/suspicious/noEmptyInterface: every feature merges its settings in
export interface PublicValues {}

/** The table's own value: look at it, don't change it. Its absence is logged, unless it is allowed. */
export function publicValue<N extends keyof PublicValues>(name: N, isAllowNull = false): PublicValues[N] | undefined {
  const row = Invoke.Config.getRow('public', { key: 'name', value: name, isAllowRowNull: isAllowNull });
  return row?.getValFromColName('value', true) as PublicValues[N] | undefined;
}
