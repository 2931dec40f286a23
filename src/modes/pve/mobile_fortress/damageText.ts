import { guildBossPrefab } from '@/guild/boss/guildBossPrefab';

/** Damage as the chests write it: thousands as "12.34K". */
export const damageText = (damage: number): string =>
  damage < 1000 ? `${damage}` : `${guildBossPrefab.get4(`${damage / 1000}`)}K`;
