import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { isComponentValid } from '@/core/GameDecorator';
import { Component, component, type NodeTouchEvent } from '@/engine';
import type { reinforceSkillTipPrefab } from '@/fleet/reinforce/list/reinforceSkillTipPrefab';
import { openBrowser } from '@/net/bridges/openBrowser';
import { openScreen } from '@/ui/screens/openScreen';

const AFFIX_TIP = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceSkillTipPrefab';

/**
 * Answers taps on the links of the rich text beside it; its methods are the names that a link may give:
 *
 *     <img src="5" click="item_info" param="1021"/>   <on click="hyperlink" param="https://…">rules</on>
 */
@component('richClick')
export class richClick extends Component {
  static readonly once = true;

  handler(event: NodeTouchEvent, affixId: string): void {
    this.skill_desc_affix(event, affixId);
  }

  @isComponentValid()
  skill_desc_affix(event: NodeTouchEvent, affixId: string): void {
    openScreen<reinforceSkillTipPrefab>(AFFIX_TIP, 'Canvas', affixId, event.touch.location);
  }

  @isComponentValid()
  item_info(_event: NodeTouchEvent, itemId: string): void {
    itemInfoPrefab.show({ id: Number(itemId), idAlias: '' });
  }

  hyperlink(_event: NodeTouchEvent, address: string): void {
    openBrowser(address);
  }
}
