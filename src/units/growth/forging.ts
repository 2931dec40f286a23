/*
 * Plans what spare equipment can be turned into, without sending any request itself. Forging feeds
 * spare pieces to the worn ones of a unit for experience, while merging makes two pieces of one
 * kind into one of the next kind. Both get the item and the amount to pay from `forgePrice`, and
 * both read the bag at the moment of the call, so a plan is out of date once the bag changes.
 * Within one plan, pieces and money already assigned are deducted before the next step is worked
 * out.
 */
import { sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { EquipRecord } from '../gear/equipData';
import { expOf, type Fodder, fodderExpOf, forgePrice, gatherFodder, missingExp, nextOf } from '../gear/forge';
import { isFree } from '../gear/wearable';
import '../data/heroData';
import { isMainTeamHero } from '../data/mainTeam';

/** The worn pieces of a unit that can be forged now. */
export interface ForgePlan {
  /**
   * In the order in which the unit's worn pieces are visited, which also decides who gets scarce
   * fodder first.
   */
  forgeEquipArr: EquipRecord[];
  /** What is used up, by the piece for which it is. */
  forgeEquipCostIdAlias: Record<string, { addUpgrade_exp: number; equipRecord: Fodder[] }>;
  /** What it costs, by item. */
  forgeResCost: Record<string, number>;
}

/** Two spare pieces of `fromId` make one of `toId`. */
export interface MergeInfo {
  fromId: number;
  toId: number;
  equipCount: number;
  costId: number;
  costNum: number;
  costIdHave: number;
  /**
   * 1 if at least one merge is possible, else 0, so it never exceeds `maxUpCount`.
   */
  minUpCount: number;
  maxUpCount: number;
}

/**
 * A merge of many kinds at once. Pieces that are made on the way and merged again appear neither
 * as cost nor as outcome.
 */
export interface QuickMergePlan {
  pos: number | undefined;
  /** What is used up, by kind. */
  costEquipMap: Record<string, Fodder[]>;
  /** What comes of it. */
  upList: ItemAmount[];
  /**
   * The price of all merges together; `num` is 0 when nothing can be merged.
   */
  upCostItem: ItemAmount;
}

const freePieces = (): EquipRecord[] => Invoke.equipData.getDatas(true).filter(isFree);
const hasSuit = (id: number): boolean => Boolean(Invoke.Config.getRowAttr('itemEquip', 'id', id, 'suit', true, true));

/** Without `anyUnit` only units of the first main team are looked at; with `firstOnly` the first piece is enough. */
export function getHeroEquipCanForge(idAlias: string, anyUnit = false, firstOnly = false): ForgePlan {
  const plan: ForgePlan = { forgeEquipArr: [], forgeEquipCostIdAlias: {}, forgeResCost: {} };
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (!unit || !(anyUnit || isMainTeamHero(idAlias))) return plan;

  const taken = new Set<string>();
  for (const entry of Object.values(unit.wearEquipMap)) {
    const piece = Invoke.equipData.getDataByIdAlias(entry.idAlias, true);
    // Pieces of a suit count as needing nothing, so they are skipped here just like pieces that
    // miss no experience.
    const needed = piece && !hasSuit(piece.id) ? missingExp(piece) : 0;
    if (!piece || !needed) continue;
    const { experience, fodder } = gatherFodder(piece, needed, (key) => taken.has(key));
    // Reserved at once, so that the next worn piece cannot count on the same fodder. This holds
    // even if the piece turns out to lack experience or money below.
    for (const one of fodder) taken.add(one.idAlias);
    if (experience < needed) continue;
    plan.forgeEquipCostIdAlias[piece.idAlias] = { addUpgrade_exp: experience, equipRecord: fodder };
    const { id, num } = forgePrice(experience);
    const committed = plan.forgeResCost[id] ?? 0;
    // What earlier pieces of this plan cost is no longer available: with 59 owned and 40
    // committed, a price of 20 is too much.
    if (Invoke.Bag.getPropertyCount(id) - committed < num) continue;
    plan.forgeEquipArr.push(piece);
    // Leaves before the price is noted, so `forgeResCost` stays empty with `firstOnly`.
    if (firstOnly) break;
    plan.forgeResCost[id] = committed + num;
  }
  if (!plan.forgeEquipArr.length) plan.forgeEquipCostIdAlias = {};
  return plan;
}

/** Whether two spare pieces can be made into a better one. */
export function isExistUpEquip(filter: { pos?: number; toId?: number } = {}): boolean {
  const { Bag } = Invoke;
  // The price of 0 points is asked for only to learn which item pays.
  const owned = Bag.getPropertyCount(forgePrice(0).id);
  if (owned <= 0) return false;
  const counts = new Map<number, number>();
  return freePieces().some(({ id, num }) => {
    const next = nextOf(id);
    if (!next || (filter.toId && next !== filter.toId)) return false;
    if (filter.pos && Bag.GetEquipPosById(id) !== filter.pos) return false;
    // Pieces of one kind may be spread over several records, so the count runs across them: two
    // records of one piece each reach 2 at the second.
    const count = (counts.get(id) ?? 0) + num;
    counts.set(id, count);
    return count >= 2 && owned >= forgePrice(expOf(next)).num;
  });
}

export function getEquipUpInfoByToId(toId: number): MergeInfo {
  // Looks the chain up backwards, for the kind whose `next` is `toId`. It is 0 if there is none.
  const fromId = Number(Invoke.Config.getRowAttr('itemEquip', 'next', toId, 'id', true) ?? 0);
  const equipCount = sumBy(
    freePieces().filter(({ id }) => id === fromId),
    ({ num }) => num,
  );
  const { id: costId, num: costNum } = forgePrice(expOf(toId));
  const costIdHave = Invoke.Bag.getPropertyCount(costId);
  // A price of 0 must not be divided by; the number of pairs is then the only limit.
  const affordable = costNum > 0 ? Math.floor(costIdHave / costNum) : Number.POSITIVE_INFINITY;
  const maxUpCount = Math.min(Math.floor(equipCount / 2), affordable);
  return { fromId, toId, equipCount, costId, costNum, costIdHave, minUpCount: Math.min(1, maxUpCount), maxUpCount };
}

/** Merges all spare pieces, of one place or of all, as long as there is enough to pay; what comes of it is merged on. */
export function getAllEquipQuickUpInfo(pos?: number): QuickMergePlan {
  const spare = spareByKind();
  const made = new Map<number, number>();
  const costEquipMap: QuickMergePlan['costEquipMap'] = {};
  const { id: costId } = forgePrice(0);
  const owned = Invoke.Bag.getPropertyCount(costId);
  let left = owned;

  // A kind that results from a merge is merged on only if its row is visited after the row that
  // made it, so the outcome depends on the order of the table.
  Invoke.Config.forEachTable('itemEquip', (row) => {
    const id = row.getValFromColName('id');
    const next = Number(row.getValFromColName('next'));
    if (!next || (pos && row.getValFromColName('pos') !== pos)) return;
    const pieces = spare.get(id) ?? [];
    const madeBefore = made.get(id) ?? 0;
    const price = forgePrice(fodderExpOf(id)).num;
    // Pieces made by earlier rows count like spare ones. Six spare pieces give 3 of the next kind;
    // those 3 give one pair, and one is left over.
    const pairs = Math.floor((madeBefore + sumBy(pieces, ({ num }) => num)) / 2);
    const count = Math.min(pairs, price > 0 ? Math.floor(left / price) : pairs);
    if (count <= 0) return;
    const used = count * 2;
    // Made pieces are used up first, and only the rest is taken from the bag and listed as cost.
    const ofMade = Math.min(madeBefore, used);
    made.set(id, madeBefore - ofMade);
    if (used > ofMade) costEquipMap[id] = takeFrom(pieces, used - ofMade);
    made.set(next, (made.get(next) ?? 0) + count);
    left -= count * price;
  });

  // Kinds whose made pieces were all merged on are still in the map with 0, and are dropped here.
  const upList = [...made].filter(([, num]) => num > 0).map(([id, num]) => ({ id, num }));
  return { pos, costEquipMap, upList, upCostItem: { id: costId, num: owned - left } };
}

/** The free pieces of each kind: first the packed ones, named by their kind, then the others. */
function spareByKind(): Map<number, Fodder[]> {
  const packs = new Map<number, Fodder>();
  const singles = new Map<number, Fodder[]>();
  for (const { idAlias, id, num, bPack } of freePieces()) {
    if (bPack) packs.set(id, { idAlias: `${id}`, id, num });
    else singles.set(id, [...(singles.get(id) ?? []), { idAlias, id, num: 1 }]);
  }
  const kinds = [...new Set([...packs.keys(), ...singles.keys()])];
  // Packs come first because `takeFrom` uses pieces up in this order.
  return new Map(kinds.map((id) => [id, [...(packs.has(id) ? [packs.get(id)!] : []), ...(singles.get(id) ?? [])]]));
}

function takeFrom(pieces: readonly Fodder[], count: number): Fodder[] {
  const taken: Fodder[] = [];
  let missing = count;
  for (const piece of pieces) {
    if (missing <= 0) break;
    // The last piece may be used in part: 3 wanted from a pack of 5 gives a copy with `num` 3, and
    // the pack itself stays unchanged.
    const num = Math.min(piece.num, missing);
    taken.push({ ...piece, num });
    missing -= num;
  }
  return taken;
}
