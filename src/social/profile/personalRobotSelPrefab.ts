/*
 * Loads the saved showcase, lets cards toggle units in it and saves the result on confirmation.
 * The chosen list stays null until the answer arrives, and until then toggling and confirming do
 * nothing. The screen passes itself to the list, so that each card asks it through isChosen and
 * changes it through flip.
 */
import { cloneDeep } from 'es-toolkit';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { whenUnitsChange } from '@/units/unitNews';
import type { Showcase } from './personalRobotSelItem';
import './personalRobotSelItem';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.CHANGE_USERINFOROBOT]: [units: readonly HeroRecord[]];
  }
}

const SHOWCASE = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.SHOWCASE };
const MOST = 6;

/** Chooses the units that other players see in the player's profile. */
@component('personalRobotSelPrefab')
export class personalRobotSelPrefab extends Diza implements Showcase {
  /** In the order of choosing; unknown until the server has told what is saved. */
  private chosen: HeroRecord[] | null = null;

  start(): void {
    const { userId = 0 } = Invoke.userData.getUserInfo();
    askUntilKnown(this, (answered) =>
      battleDataHelper.getOtherBattleData(
        { userId, ...SHOWCASE },
        ({ result }) => answered() && this.showUnits(result?.list?.[0]?.heroIdAliasList ?? []),
      ),
    );
    // Looks the chosen units up again by their aliases, so that the list holds current records and
    // drops units that are gone. Before the first answer there is nothing to refresh.
    whenUnitsChange(this, () => this.chosen && this.showUnits(this.chosen.map(({ idAlias }) => idAlias)));
  }

  private showUnits(chosen: readonly (string | null)[]): void {
    // Empty ids and ids without a unit become an empty array, which flatMap removes. Of ['a',
    // null, 'b'] with no unit 'b', only the record of 'a' is left; the order is kept.
    this.chosen = chosen.flatMap((id) => (id && Invoke.heroData.getDataByIdAlias(id)) || []);
    this.$ui._list.$ScrollViewE.setScrollviewDatas(Invoke.Card.GetAllHeroList(), this);
    this.showCount();
  }

  private showCount(): void {
    this.$ui._count.$Label.string = `${this.chosen?.length ?? 0}/${MOST}`;
  }

  isChosen({ idAlias }: HeroRecord): boolean {
    return Boolean(this.chosen?.some((unit) => unit.idAlias === idAlias));
  }

  flip(unit: HeroRecord): void {
    if (!this.chosen) return;
    // Removal comes before the limit, so a chosen unit can still be taken out when the count is
    // 6/6.
    if (this.isChosen(unit)) this.chosen = this.chosen.filter(({ idAlias }) => idAlias !== unit.idAlias);
    else if (this.chosen.length < MOST) this.chosen.push(unit);
    else TooltipText.i18nShow('1_personalSet_100025');
    this.showCount();
  }

  _onBtnConfirmTouchEnd(): void {
    if (!this.chosen) return;
    // The copy fixes the choice as it is now, so later changes to the unit records don't alter
    // what listeners of the event receive.
    const units = cloneDeep(this.chosen);
    const heroIdAliasList = units.map(({ idAlias }) => idAlias);
    // An empty choice is sent as an empty list, not as a formation without units.
    const list = units.length > 0 ? [{ formationId: 1, heroIdAliasList, techId: 1, tacticsType: 1 }] : [];
    battleDataHelper.setBattleData({ ...SHOWCASE, list }, () =>
      Invoke.Event.emit(EventKeyEnum.CHANGE_USERINFOROBOT, units),
    );
    this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
