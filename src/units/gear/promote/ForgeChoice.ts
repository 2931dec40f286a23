import { sumBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { EquipRecord } from '@/units/gear/equipData';
import { expOf, fodderExpOf, forgePrice, gatherFodder, missingExp, nextOf } from '@/units/gear/forge';
import { equipPromoteHelper, type ForgePreview } from './equipPromoteHelper';

export interface ChosenPiece {
  idAlias: string;
  num: number;
}

/** Which pieces are to be used up for forging another one, and what comes of it. */
export class ForgeChoice {
  candidates: readonly EquipRecord[] = [];
  chosen: ChosenPiece[] = [];

  constructor(private readonly piece: EquipRecord) {
    this.renew();
  }

  /** Pieces may have come or gone. */
  renew(): void {
    this.candidates = Invoke.equipData.getNormalEquipDatas(this.piece.idAlias);
    this.chosen = this.chosen
      .map(({ idAlias, num }) => ({ idAlias, num: Math.min(num, this.ownedOf(idAlias)) }))
      .filter(({ num }) => num > 0);
  }

  /** The experience that the chosen pieces give. */
  get gathered(): number {
    return sumBy(this.candidates, ({ idAlias, id, num }) => Math.min(this.countOf(idAlias), num) * fodderExpOf(id));
  }

  get price(): ItemAmount {
    return forgePrice(this.gathered);
  }

  get result(): ForgePreview {
    return equipPromoteHelper.getCurrEquipExpInfo(this.piece.id, (this.piece.strongExp ?? 0) + this.gathered);
  }

  /** The experience up to the last kind. */
  get most(): number {
    let sum = -(this.piece.strongExp ?? 0);
    for (let id = nextOf(this.piece.id); id; id = nextOf(id)) sum += expOf(id);
    return sum;
  }

  private ownedOf(idAlias: string): number {
    return this.candidates.find((one) => one.idAlias === idAlias)?.num ?? 0;
  }

  private countOf(idAlias: string): number {
    return this.chosen.find((one) => one.idAlias === idAlias)?.num ?? 0;
  }

  /** One more of the stack; after its last one, none. Says whether that was possible. */
  toggle(idAlias: string): boolean {
    const owned = this.ownedOf(idAlias);
    const count = this.countOf(idAlias);
    if (count < owned && this.gathered >= this.most) {
      if (!count) return false;
      this.set(idAlias, 0);
    } else this.set(idAlias, count < owned ? count + 1 : 0);
    return true;
  }

  private set(idAlias: string, num: number): void {
    this.chosen = this.chosen.filter((one) => one.idAlias !== idAlias);
    if (num) this.chosen.push({ idAlias, num });
  }

  /** The cheapest pieces that lead to the next kind, or all there are. */
  fill(): void {
    const { fodder } = gatherFodder(this.piece, missingExp(this.piece));
    this.chosen = fodder.map(({ idAlias, num }) => ({ idAlias, num }));
  }
}
