import type { OwnedRecord } from '@/bag/bagData';
import { UnseenStore } from '@/bag/UnseenStore';
import { Invoke, provide } from '@/core/services';
import { robotRow } from './pibroTables';

declare module '@/core/services' {
  interface Services {
    pibroData: PibroData;
  }
}

declare module '@/bag/bagData' {
  interface BagRecord {
    pibroMap: Record<string, PibroRecord>;
  }
}

/** A companion robot, which a unit can take along. */
export interface PibroRecord extends OwnedRecord {
  /** The unit that it goes with; empty when free. */
  heroIdAlias: string;
  level: number;
  star: number;
  step: number;
  /** How far each group of its attributes is strengthened. */
  strongAttrLev: number[];
}

const GROUPS = 5;
/** The keys of robots that the player need not have: as they could become, and as they begin. */
const [MAX, INIT] = ['pb_max_preview_', 'pb_init_preview_'];

/** The player's companion robots, as `Invoke.pibroData`. It also knows robots that nobody owns, for previews. */
export class PibroData extends UnseenStore<'pibroMap'> {
  constructor() {
    super('pibroMap', 'newPibroMap');
  }

  idToAlias(id: number): string {
    return `pb_${id}`;
  }

  getAliasMaxPreview(id: number): string {
    return MAX + id;
  }

  getAliasInitPreview(id: number): string {
    return INIT + id;
  }

  getDataByIdAlias(key: string, live = false): PibroRecord | null {
    const preview = [MAX, INIT].find((prefix) => prefix && key.startsWith(prefix));
    if (!preview) return super.getDataByIdAlias(key, live);
    const id = Number(key.slice(preview.length));
    const { lev = 1, star = 0, step = 0, upgrade_lev_max = 0 } = (preview === MAX && robotRow(id)) || {};
    const strongAttrLev = Array<number>(GROUPS).fill(upgrade_lev_max);
    return { id, idAlias: key, num: 1, heroIdAlias: '', level: lev, star, step, strongAttrLev };
  }
}

const pibroData = new PibroData();
provide('pibroData', () => pibroData);

/** The stored record itself, or a preview; look at it, don't change it. */
export const recordOf = (idAlias: string): PibroRecord | null => Invoke.pibroData.getDataByIdAlias(idAlias, true);
