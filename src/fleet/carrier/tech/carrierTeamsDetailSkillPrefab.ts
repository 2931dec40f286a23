/*
 * Adds a list of techs to the floor page, so that the tech can be changed while the floor stays
 * the same. A choice in a cell replaces the page's data and redraws both the skills and the list.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openWanted } from '@/ui/screens/openScreen';
import type { TreeFloor } from '../core/carrierRmHelper';
import type { TechList } from './carrierTeamsDetailSkillItem';
import { FloorPage } from './FloorPage';

const TECHS = 'mainScene/prefabs/carrierPrefab/carrierPage/carrierTeamDetailPrefab';

/** The skills of one floor, with the techs to choose from. */
@component('carrierTeamsDetailSkillPrefab')
export class carrierTeamsDetailSkillPrefab extends FloorPage {
  private readonly techs: TechList = {
    curTechId: 0,
    choose: (techId) => {
      // Makes a new object, so the one that the opener passed in keeps its tech.
      this.data = { ...this.data!, scienceId: techId };
      this.updateUI();
    },
  };

  start(): void {
    // Set before the base class starts, so that the highlight is there by the time the cells are
    // drawn.
    this.techs.curTechId = techIds()[0] ?? 0;
    super.start();
  }

  protected show(at: TreeFloor): void {
    super.show(at);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(techIds(), this.techs);
  }

  /** It is the captain's page that is beneath. */
  protected toTechs(): void {
    // This page closes only in the callback, not at once.
    openWanted(TECHS, 'TopFullScreen', () => this.close());
  }
}

/**
 * Stands below the class that uses it, which works because it is called only after the module has
 * loaded.
 */
const techIds = (): number[] => Invoke.Carrier.GetDatasByMotherShipItems().map(({ type }) => type);
