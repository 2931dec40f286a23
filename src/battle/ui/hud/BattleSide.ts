import type { BattleResultData } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { ParseBattleData } from '@/battle/ParseBattleData';
import type { MapIdInfo } from '@/battle/parseMapId';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { hasHalos } from '@/formation/halos';
import '@/formation/embattle/embattleHalo';
import { isFloorForUnits } from '@/formation/supportSlots';
import './battleShipSkillIcon';
import './battleSupportIcon';

const EX_ICONS = 'mainScene/img/varkonExPrefab/exskill_icon/';
const TACTICS = '$bundleRes/public/img/tacticsIcon/tacticsMin';
const SUPPORT_ICON = 'battle3dScene/prefabs/battle3dUI/battleSupportIcon';
const SUPPORTS = [0, 1, 2, 3];

/** What the screen of a battle shows of one side besides its units on the field. */
export class BattleSide {
  races: number[] = [];
  /** The nodes of the casters of extra skills, by the casters' ids. */
  private readonly exSkillNodeMap = new Map<number, Node>();
  private is_initReinforce = false;

  constructor(
    private readonly ui: Record<string, Node>,
    private readonly side: 1 | 2,
  ) {}

  private get letter(): 'L' | 'R' {
    return this.side === 1 ? 'L' : 'R';
  }

  show(fight: BattleResultData, place: MapIdInfo | null): void {
    this.setHalo(place);
    this.showShip(fight);
    this.initReinforceInfo(place);
    this.initExInfo(fight);
    this.updateTactics(fight);
  }

  private setHalo(place: MapIdInfo | null): void {
    const row = this.ui[`_imgHalo_${this.side}`];
    row.active = hasHalos(place?.battleScene);
    this.races = BattleInfoMgr.getRacesByCurBattleDataTeamId(this.side);
    row.getChildByName('embattleHalo')!.$embattleHalo.setRaceList(this.races);
  }

  // ---- The ship

  private showShip(fight: BattleResultData): void {
    const { side } = this;
    const row = this.ui[`_ship${this.letter}`];
    row.active = side === 1 ? ParseBattleData.isExistShip1(fight) : ParseBattleData.isExistShip2(fight);
    if (!row.active) return;
    const skills =
      side === 1 ? ParseBattleData.getShip1SkillGroupIds(fight) : ParseBattleData.getShip2SkillGroupIds(fight);
    row.children.forEach((icon, i) => {
      icon.active = skills[i] !== undefined;
      if (icon.active) icon.$battleShipSkillIcon.setData({ id: side, skillId: skills[i], shipEnergy: this.energy() });
    });
  }

  updateEnergy(): void {
    for (const { $battleShipSkillIcon: icon } of this.ui[`_ship${this.letter}`].children) {
      if (icon.data) icon.setData({ ...icon.data, shipEnergy: this.energy() });
    }
  }

  private energy(): number {
    return BattleInfoMgr.getCurPlayBattleData()?.getShipEnergy(this.side) ?? 0;
  }

  // ---- Support units

  private initReinforceInfo(place: MapIdInfo | null): void {
    const isAlone = place?.tacticInfo !== undefined && isFloorForUnits(place.tacticInfo.floor);
    const slots = SUPPORTS.map((index) => this.ui[`_battleSupport${this.letter}${index}`]);
    for (const slot of slots) slot.active = !isAlone;
    if (isAlone || this.is_initReinforce) return;
    this.is_initReinforce = true;
    slots.forEach((slot, index) => {
      Invoke.Loader.loadPrefab(SUPPORT_ICON, slot, ({ $battleSupportIcon }) =>
        $battleSupportIcon.setData({ teamId: this.side, index }),
      );
    });
  }

  // ---- Extra skills

  private initExInfo(fight: BattleResultData): void {
    this.exSkillNodeMap.clear();
    const casters = this.side === 1 ? fight.exSkillDataArr1 : fight.exSkillDataArr2;
    for (const i of [0, 1]) {
      const caster = casters?.[i];
      const node = this.ui[`_nodeEx${this.letter}${i}`];
      node.active = Boolean(caster);
      if (!caster) continue;
      const icon = Invoke.Config.getRowAttr('ex_skill', 'ex_id', caster.heroId, 'skill_icon') ?? '';
      Invoke.Loader.loadSpriteFrame(
        EX_ICONS + icon.replace('skill_icon', ''),
        this.ui[`_iconEx${this.letter}${i}`].$Sprite,
      );
      this.exSkillNodeMap.set(caster.id, node);
    }
    this.updateExCD();
  }

  updateExCD(): void {
    for (const [id, node] of this.exSkillNodeMap) {
      const rounds = BattleInfoMgr.getCurPlayBattleData()?.getExCDById(id) ?? 0;
      node.getChildByName('labCD')!.$Label.string = rounds > 0 ? String(rounds) : '';
    }
  }

  // ---- Tactics

  private updateTactics(fight: BattleResultData): void {
    const { tacticsType = 0, tacticsLevel = 1 } = (this.side === 1 ? fight.tacticsMap1 : fight.tacticsMap2) ?? {};
    const image = this.ui[`_imgTactics${this.side}`];
    image.active = tacticsType > 0;
    if (!tacticsType) return;
    Invoke.Loader.loadSpriteFrame(TACTICS + tacticsType, image.$Sprite);
    this.ui[`_labTacticsLevel${this.side}`].$Label.string = `Lv.${tacticsLevel}`;
  }
}
