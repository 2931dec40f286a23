import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { CAMPS, KNOWLEDGE, TYPES } from '../studyRows';
import './commanderAttrItem';
import './commanderStudyAttrItem';

/** All that the study gives: the knowledge to every unit, and each camp to its race. */
@component('commanderStudyAttrPrefab')
export class commanderStudyAttrPrefab extends Popup {
  start(): void {
    for (const type of TYPES) this.$ui[`_attr${type}`].$commanderAttrItem.setData(type, KNOWLEDGE, true);
    for (const camp of CAMPS) this.$ui[`_camp${camp}`].$commanderStudyAttrItem.setData(camp);
  }

  _onImg_maskTouchEnd(): void {
    this.node.destroy();
  }
}
