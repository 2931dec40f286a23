/*
 * Draws one tech of a list and lets the player choose it if it is activated. The cells share one
 * TechList object, through which a cell both records the choice and tells the owner of it.
 */
import { Invoke } from '@/core/services';
import { component, hex, rgba } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** What all cells share: the highlighted tech, and who wants to know of another choice. */
export interface TechList {
  curTechId: number;
  choose(techId: number): void;
}

const LOCKED = hex('#7b7b7b');

/** A tech beside the skills of a floor. */
@component('carrierTeamsDetailSkillItem')
export class carrierTeamsDetailSkillItem extends DizaView<number, TechList> {
  protected show(techId: number): void {
    const { _btnTech_0, _btnTech_1, _btnTech_2, _labName, _iconTech } = this.$ui;
    const isActive = Invoke.carrierData.isActivatedByTechId(techId);
    const isChosen = this.other?.curTechId === techId;
    // Exactly one of the three buttons shows: plain, chosen or locked. A locked tech shows the
    // third even when it is the highlighted one.
    _btnTech_0.active = isActive && !isChosen;
    _btnTech_1.active = isActive && isChosen;
    _btnTech_2.active = !isActive;
    _labName.$i18nLabel.string = Invoke.Config.getRowAttr('mothership_tech', 'type', techId, 'name');
    _labName.$Label.color = isActive ? rgba() : LOCKED;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/iconEmbattle/openShipCfg/iconTech${techId}`, _iconTech.$Sprite);
  }

  _onBtnTech_0TouchEnd(): void {
    const { data: techId, other: list } = this;
    if (!techId || !list) return;
    // Set before the call, because choose redraws the list and the cells compare themselves with
    // this value.
    list.curTechId = techId;
    list.choose(techId);
  }
}
