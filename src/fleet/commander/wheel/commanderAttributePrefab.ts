/*
 * Lists the bonuses of the knowledge and, below a picture and name, those of each commander. Both
 * lists end in the same commanderDetail lines, so both bring their data into its form of an
 * attribute and an amount.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { type CommanderListEntry, commanderHelper } from '../commanderHelper';
import { KNOWLEDGE, studyAttr } from '../studyRows';
import './commanderDetail';

/** All that the knowledge and the commanders give. */
@component('commanderAttributePrefab')
export class commanderAttributePrefab extends Popup {
  start(): void {
    this.setData();
  }

  setData(): void {
    // The amounts come from the table at the level reached; no gain is given, so a line shows only
    // what is there now.
    const knowledge = commanderHelper.getKnowledgeListData().map(({ type, lev }) => {
      const { key, value } = studyAttr(KNOWLEDGE, type, lev);
      return { atr: key, num: value };
    });
    this.$ui._layer.$ScrollViewE.initScrollview(knowledge, 'commanderDetail');
    this.$ui._layer1.$ScrollViewE.initScrollview(commanderHelper.getCommanderListData(), 'commanderAttributeItem');
  }
}

/** What one commander gives. */
@component('commanderAttributeItem')
export class commanderAttributeItem extends DizaView<CommanderListEntry> {
  protected show({ type, element }: CommanderListEntry): void {
    const { _sp, _name, _lines } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/commander/attribute${type}`, _sp.$Sprite);
    _name.$i18nLabel.string = element.name;
    const sums = commanderHelper.getCommanderAtrDatas()[type];
    // An attribute not yet raised is missing from the sums and is listed with 0.
    const lines = commanderHelper.getShownAttributes(type).map((atr) => ({ atr, num: sums[atr] ?? 0 }));
    _lines.$ScrollViewE.initScrollview(lines, 'commanderDetail');
  }
}
