/*
 * Checks that baseData finds, replaces and deletes records by alias, and that changes to what it
 * hands out don't reach the stored records.
 */
import { expect, test } from 'vitest';
import { baseData } from './baseData';

interface Chip {
  id: number;
  idAlias?: string;
  level?: number;
}

function store(...records: Chip[]): baseData<Chip> {
  const chips = new baseData<Chip>();
  chips.setDatas(records);
  return chips;
}

test('records are told apart by alias, by default their id', () => {
  const chips = store({ id: 7 }, { id: 7, idAlias: 'a' }, { id: 8, idAlias: 'a', level: 1 });
  expect(chips.getDatasById(7).map((chip) => chip.idAlias)).toEqual(['7', 'a']);
  expect(chips.getDataByIdAlias(7)).toEqual({ id: 7, idAlias: '7' });

  chips.addData({ id: 9, idAlias: 'a' });
  chips.addData({ id: 10 });
  chips.modifyData({ id: 11 });
  // The record with id 9 takes the place of the first 'a', 10 goes to the end, and 11 is dropped
  // because modifyData adds nothing.
  expect(chips.getDatas().map((chip) => chip.id)).toEqual([7, 9, 8, 10]);

  chips.delData('a');
  // Only the first 'a' was deleted, so the record with id 8 answers now.
  expect(chips.getAttrByIdAlias('a', 'level')).toBe(1);
  expect(chips.getAttrByIdAlias('7', 'level')).toBeUndefined();
  expect(chips.getAttrByIdAlias('gone', 'level')).toBeNull();
});

test('what is read is a copy', () => {
  const chips = store({ id: 1, level: 1 });
  chips.getDataByIdAlias('1')!.level = 99;
  expect(chips.getAttrByIdAlias('1', 'level')).toBe(1);
});
