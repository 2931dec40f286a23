import '@/core/ConfigManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import type { EquipRecord } from '@/units/gear/equipData';
import { equipConfig } from '@/units/gear/forge';
import type { EquipStarRow } from '@/units/gear/strengthening';

const PLACES = [0, 1, 2];
const COLUMNS = ['_text', '_num1', '_num2', '_num3'] as const;
/** One label holds a column of all three places. */
const COLUMN_TEXT = '10_equipPromote_10016';

const plain = (text: string | number): string => `<LAN>${text}</LAN>`;

export const starRow = (star: number): JsonTableRow<EquipStarRow> | null =>
  Invoke.Config.getRow('equip_star', { key: 'lev', value: star, isAllowRowNull: true });

/**
 * Shows what the next star brings to a piece: its attributes now and then, the new cap of its strength, and what else
 * opens with it. The kit of both screens is `RefineGains`.
 */
export function showRefineGains(
  ui: Readonly<Record<string, Node>>,
  piece: Pick<EquipRecord, 'id' | 'pos'>,
  star = 0,
  sign = '',
): void {
  const { Bag, PropertyMgr, equipData } = Invoke;
  const [now, next] = [starRow(star), starRow(star + 1)];
  const keys = equipData.getEquipPromoteRefineKeys({ pos: piece.pos ?? Bag.GetEquipPosById(piece.id) ?? 0 });
  const cells = PLACES.map((place) => {
    const key = keys[place];
    const row = ui[`_card_up_text${place + 1}`];
    row.active = key !== undefined;
    if (!key) return ['', '', '', ''];
    showAttribute(key, row.getChildByName('_img')!);
    const [before, after] = [now, next].map((stars) => Number(stars?.getValFromColName(key) || 0)) as [number, number];
    return [
      plain(PropertyMgr.getPropertyText(key)),
      sign + plain(before),
      sign + plain(after),
      plain(`(+${after - before})`),
    ];
  });
  for (const [column, name] of COLUMNS.entries()) {
    ui[name].$i18nLabel.init(
      COLUMN_TEXT,
      cells.map((row) => row[column]),
    );
  }
  ui._txt_effect1.$i18nLabel.init('equip_56', [String(next?.getValFromColName('equipLvlimit') ?? '')]);
  ui._img_title_val2.active = star + 1 === equipConfig('recast_openlev4');
  ui._img_title_val3.active = star + 1 === equipConfig('recast_openlev3');
}
