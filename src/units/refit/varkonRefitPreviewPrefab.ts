/*
 * Lists what one refit direction gives a unit: the summed attributes in two columns, and up to
 * three special skills as texts. `updateUI` splits the direction's skills by `show` and passes the
 * plain ones to `showAttrs` and the others to `showSkill`. Levels are read from the unit as
 * `unitNow` returns it, while the direction stays the one given to `setData`.
 */
import { partition } from 'es-toolkit';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import type { RefitSkillRow } from '@/units/bonuses/refit';
import { sumAttr } from '@/units/data/attributes';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { getSkillDescI18nByValue, getSkillPassiveProperty } from '@/units/data/heroSkills';
import '@/player/PropertyMgr';
import { Popup } from '@/ui/screens/Popup';
import { unitNow } from '../unitNews';
import { refitLevel, refitSkills } from './refitRules';

const [HAS, LACKS] = [hex('#2A2926'), hex('#737373')];
const TEXTS = [1, 2, 3];

/** All that one direction of a unit's refit gives. */
@component('varkonRefitPreviewPrefab')
export class varkonRefitPreviewPrefab extends Popup {
  private shown!: HeroRecord;
  private type = 1;

  private get unit(): HeroRecord {
    return unitNow(this.shown);
  }

  setData(shown: HeroRecord, type: number): void {
    [this.shown, this.type] = [shown, type];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const [special, plain] = partition(refitSkills(this.type), ({ show }) => Boolean(show));
    this.showAttrs(plain);
    // Places count from 1 and the array from 0; a place without a skill passes undefined, and its
    // label is hidden.
    for (const place of TEXTS) this.showSkill(place, special[place - 1]);
  }

  private showAttrs(skills: readonly RefitSkillRow[]): void {
    const { PropertyMgr } = Invoke;
    const sum = sumAttr(skills.map((row) => getSkillPassiveProperty(row.skillId, refitLevel(this.unit, row))));
    const inWords = ([name, value]: [string, number]): string => {
      const text = i18nMgr._getLabel(PropertyMgr.getPropertyText(name));
      return `${text}  ${PropertyMgr.getDatasByAttrRate_pro(name, value)}`;
    };
    for (const column of [0, 1]) {
      // Deals the attributes out in turn: of four, the first and third go to the left label, the
      // second and fourth to the other.
      const own = Object.entries(sum).filter((_, i) => i % 2 === column);
      this.$ui[`_txt_baseAttr${column + 1}`].$i18nLabel.string = () => own.map(inWords).join('\n');
    }
  }

  private showSkill(place: number, row: RefitSkillRow | undefined): void {
    const label = this.$ui[`_txt_richSkill${place}`];
    label.active = row !== undefined;
    if (!row) return;
    const level = refitLevel(this.unit, row);
    label.$i18nLabel.richColor = level > 0 ? HAS : LACKS;
    // A skill the unit lacks has level 0, but its text is filled with the values of level 1, in
    // the `LACKS` colour.
    label.$i18nLabel.init(row.skill_desc, getSkillDescI18nByValue(row.value, level || 1));
  }
}
