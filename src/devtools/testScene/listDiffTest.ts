/*
 * Shows a scroll list that mixes cells of several types and sizes. The entries are laid out once,
 * in groups padded to whole lines, and the type derived from an entry decides both the size that
 * the list is told and the way its cell is made. Numbers get their data whenever their cell is
 * asked for, whereas titles load a prefab when their cell is new and are reused as they are.
 */
import { range } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Popup } from '@/ui/screens/Popup';
import './listTestItem';

type Entry = { cellType: string } | number | null;

const COLUMNS = 4;
/**
 * Keyed by what typeOf returns, so the filler's key is the word null and not the value. A new cell
 * type needs an entry here, or its size is undefined.
 */
const SIZES: Record<string, number> = { null: 0, title1: 40, title2: 80, default: 70 };
const TITLES: Record<string, string> = {
  title1: 'testScene/prefabs/listDiffTestTitle1',
  title2: 'testScene/prefabs/listDiffTestTitle2',
};

const typeOf = (entry: Entry): string => {
  // Has to come first: typeof null is 'object' too, and the next line would then read cellType
  // from null.
  if (entry === null) return 'null';
  return typeof entry === 'object' ? entry.cellType : 'default';
};

/** Whole lines. */
const padded = (entries: Entry[]): Entry[] => {
  // 17 entries leave a remainder of 1 and get 3 fillers. The outer remainder turns 4 into 0, so a
  // group that is already whole gets none.
  return [...entries, ...Array<null>((COLUMNS - (entries.length % COLUMNS)) % COLUMNS).fill(null)];
};

/** A grid with titles of two heights between its numbers. */
@component('listDiffTest')
export class listDiffTest extends Popup {
  /**
   * The ends of both ranges are excluded: 1 to 17 and 101 to 118. Padding makes the groups 4, 20,
   * 4 and 20 long, 48 entries in all, so that a title has its line to itself and the numbers after
   * it begin a new one.
   */
  private readonly entries = [
    [{ cellType: 'title1' }],
    range(1, 18),
    [{ cellType: 'title2' }],
    range(101, 119),
  ].flatMap(padded);

  start(): void {
    const sizeOf = (index: number): number => SIZES[typeOf(this.entries[index]!)];
    this.$ui._scrollview.$ScrollViewE.setScrollview(() => this.entries.length, sizeOf, this.cellOf, this);
  }

  private cellOf(index: number, list: ScrollViewE): Node {
    const entry = this.entries[index]!;
    const type = typeOf(entry);
    if (type === 'default') {
      const cell = list.takeCell(type);
      cell.children[0].$listTestItem.setData(entry as number);
      return cell;
    }
    const used = list.dequeueCell(type);
    if (used) return used;
    const cell = list.newCell(type);
    // Fillers have no prefab, so their cell stays empty.
    if (TITLES[type]) Invoke.Loader.loadPrefab(TITLES[type], cell);
    return cell;
  }
}
