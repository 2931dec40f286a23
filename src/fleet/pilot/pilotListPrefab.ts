/*
 * Shows the pilot of one unit above the list of those who could replace him, and opens the dialogs
 * that raise him. Events about pilots and relics lead to `renew`, which fetches the unit again and
 * passes it to `setData`. `show` then fills the list first and the pilot's own part after it. The
 * dialogs get the pilot's numeric id, not his alias.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import type { pilotStrongUpPrefab } from './pilotStrongUpPrefab';
import type { pilotUpStarPrefab } from './pilotUpStarPrefab';
import '@/player/Reminder';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import '@/ui/widgets/starsPrefab';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import { unitNow } from '@/units/unitNews';
import { getPilotData } from './pilotEntries';
import { pilotHelper } from './pilotHelper';
import './pilotListItemPrefab';
import { starRowOf } from './pilotRules';
import { attributesOf } from './starGrowth';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pilotListPrefab: pilotListPrefab;
  }
}

const FOLDER = 'mainScene/prefabs/pilotPrefab/';

/** The pilot whom a unit carries, who can rise here, and those who could take his place. */
@component('pilotListPrefab')
export class pilotListPrefab extends PopupView<HeroRecord> {
  start(): void {
    for (const event of [EventKeyEnum.PILOT_LIST_SELECT, EventKeyEnum.PILOTBAGSELECT, EventKeyEnum.change_remains]) {
      Invoke.Event.on(event, this.renew, this);
    }
    super.start();
  }

  /**
   * What the events carry is ignored; the unit is looked up by the alias of the one shown. If it
   * is gone, the dialog closes.
   */
  @isComponentValid()
  private renew(): void {
    const unit = this.data && Invoke.heroData.getDataByIdAlias(this.data.idAlias);
    if (unit) this.setData(unit);
    else this.node.destroy();
  }

  protected show(shown: HeroRecord): void {
    const unit = unitNow(shown);
    // Filled before the early return below, since a unit without a pilot needs the list most. The
    // unit goes along because the rows need it for boarding.
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(getPilotData(unit.idAlias, true), unit);
    // Null both for a unit without a pilot and for an alias that has no record; either way the
    // empty layer takes the place of the pilot's.
    const record = unit.pilotIdAlias ? Invoke.pilotData.getDataByIdAlias(unit.pilotIdAlias, true) : null;
    this.$ui._pilotLayer.active = record !== null;
    this.$ui._emptyLayer.active = !record;
    if (!record) return;
    // A record without these fields counts as level 0 with one star.
    const { id, idAlias, level = 0, star = 1 } = record;
    const { _imgPilot, _labName, _labLevel, _starsPrefab, _labSkill, _attrs, _btnLevel, _btnStar } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/pilotBust/${id}`, _imgPilot.$Sprite);
    const { name = '', skill = 0 } = pilotHelper.getPilotDataById(id) ?? {};
    _labName.$i18nLabel.init(name);
    _labLevel.$Label.string = `Lv.${level}`;
    _starsPrefab.$starsPrefab.setStar(star);
    const { string, params } = getSkillDescI18n(skill);
    _labSkill.$i18nLabel.init(string, params);
    const attributes = attributesOf.pilot(record);
    showAttrs(_attrs.children, Object.keys(attributes), attributes);
    // Goes by the table of stars: a pilot with 3 stars keeps the button only if there is a row for
    // 4. The dot below depends on `max_star` and the price instead.
    _btnStar.active = starRowOf('pilot', id, star + 1) !== null;
    _btnLevel.$Reminder.setRedCount(Number(pilotHelper.pilotBagUpgrade(idAlias)));
    _btnStar.$Reminder.setRedCount(Number(pilotHelper.pilotBagUpStar(idAlias)));
  }

  _onBtnLevelTouchEnd(): void {
    this.develop('pilotStrongUpPrefab');
  }

  _onBtnStarTouchEnd(): void {
    this.develop('pilotUpStarPrefab');
  }

  /**
   * Looks the pilot up at the tap, so the dialog opens for whoever is aboard then, and not at all
   * if nobody is.
   */
  private develop(dialog: string): void {
    const record = Invoke.pilotData.getDataByIdAlias(unitNow(this.data!).pilotIdAlias, true);
    if (record) openScreen<pilotStrongUpPrefab | pilotUpStarPrefab>(FOLDER + dialog, 'Canvas', record.id);
  }
}
