/*
 * On an event that carries a side and a skill, writes the skill's name, switches that side's node
 * on, starts two spines and lets picture and name slide in together from the same offset.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CutIn } from './CutIn';

/**
 * Given as side 1 needs it; for side 2 the x is mirrored, so its picture begins 540 to the right
 * of its place.
 */
const OUTSIDE = { x: -540, y: -38 };

/** The captain, while the ship uses a skill. */
@component('battleAnimCaptain')
export class battleAnimCaptain extends CutIn {
  start(): void {
    Invoke.Event.on(Event.battle3d_playCaptainSpine, this.onEventPlayCaptainSpine, this);
  }

  private onEventPlayCaptainSpine(teamId: number, skillId: number): void {
    const name = this.of('_labShipSkillName', teamId);
    name.$i18nLabel.init(Invoke.Config.getRowAttr('mothership_skill', 'id', skillId, 'name', true) ?? '');
    this.of('_nodeCaptain', teamId).active = true;
    this.playSpine(this.makeSpine(this.of('_rootSpineShipCaptain', teamId), 'spine/uiSpine/UI_0020_mjjn_02'));
    this.playSpine(this.makeSpine(this.of('_rootSpineShipCaptain1', teamId), 'spine/uiSpine/UI_0020_mjjn_01'));
    this.slideIn(this.of('_imgUserImage', teamId), teamId, OUTSIDE);
    this.slideIn(name, teamId, OUTSIDE);
  }
}
