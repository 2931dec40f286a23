import { hex, type Node, rgba } from '@/engine';
import type { HeroRecord } from '../data/HeroRecord';

/** A level that the unit has from its sync slot. */
const SYNCED = rgba(185, 223, 27);
const OWN = hex('#ffffff');

/** The level that counts; `more` stands behind it. */
export function showLevel(label: Node, { level, syncLevel }: Pick<HeroRecord, 'level' | 'syncLevel'>, more = ''): void {
  label.$Label.string = `Lv.${syncLevel || level}${more}`;
  label.$Label.color = syncLevel ? SYNCED : OWN;
}
