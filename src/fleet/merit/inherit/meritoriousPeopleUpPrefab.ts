import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { showChosen } from '@/ui/widgets/tabs';
import { InheritSide, meritoriousCaptainHelper } from '../meritoriousCaptainHelper';
import { bondsOf, placesOf } from './bonds';
import './meritoriousPeopleUpItemPrefab';

/** What stands below the places of a side: while there are some left, and once all are taken. */
const NOTES = {
  [InheritSide.inherit]: ['merit_inheritHint', '7_meritorious29'],
  [InheritSide.beInherited]: ['merit_heirsHint', '7_meritorious30'],
} as const;
const [SELECTED, PLAIN] = ['#B9DF1B', '#FFFFFF'].map(hex);

/** Whom the player inherits merit from, and who inherits from the player. */
@component('meritoriousPeopleUpPrefab')
export class meritoriousPeopleUpPrefab extends Popup {
  private side = InheritSide.inherit;

  start(): void {
    Invoke.Event.on(EventKeyEnum.MERITORIOUS_PEOPLEUP, this.updateUI, this);
    this.choose(InheritSide.inherit);
  }

  private choose(side: InheritSide): void {
    this.side = side;
    const { _successor, _inheritor, _successorLayer, _inheritorLayer } = this.$ui;
    const isInheriting = side === InheritSide.inherit;
    markTab(_successor, isInheriting);
    markTab(_inheritor, !isInheriting);
    _successorLayer.active = isInheriting;
    _inheritorLayer.active = !isInheriting;
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    const { side } = this;
    const { _meritoriousPeopleUpItemPrefab, _scrollvew, _successorDesc } = this.$ui;
    const users = bondsOf(side);
    const slots = Array.from({ length: placesOf(side) }, (_, i) => ({ side, user: users[i] }));
    if (side === InheritSide.inherit) {
      _meritoriousPeopleUpItemPrefab.$meritoriousPeopleUpItemPrefab.setData(slots[0]);
    } else _scrollvew.$ScrollViewE.setScrollviewDatas(slots);
    _successorDesc.$i18nLabel.string = NOTES[side][users.length >= slots.length ? 1 : 0];
  }

  _onSuccessorTouchEnd(): void {
    if (this.side !== InheritSide.inherit) this.choose(InheritSide.inherit);
  }

  _onInheritorTouchEnd(): void {
    const { level = 0 } = meritoriousCaptainHelper.getSerData();
    if (level < meritoriousCaptainHelper.getConfig('meritorious_inherit_lv')) {
      TooltipText.i18nShow('meritorious_inherit_tips5');
    } else if (this.side !== InheritSide.beInherited) this.choose(InheritSide.beInherited);
  }
}

function markTab(tab: Node, isSelected: boolean): void {
  showChosen(tab, isSelected);
  tab.getChildByName('lab')!.$Label.color = isSelected ? SELECTED : PLAIN;
}
