/*
 * Shows one attribute line of a study entry, reading the level from the helper and the amounts
 * from the table rows. The data may be set before or after the component starts: setData stores
 * it, and whichever of setData and start comes second draws it.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { Diza } from '@/ui/screens/Diza';
import { commanderStudyHelper } from '../commanderStudyHelper';
import { KNOWLEDGE, studyAttr, studyRow } from '../studyRows';

declare module '@/engine/core/node' {
  interface Node {
    readonly $commanderAttrItem: commanderAttrItem;
  }
}

/** What one type gives now; if it is its turn also what the next level gives. */
@component('commanderAttrItem')
export class commanderAttrItem extends Diza {
  private type = 0;
  private entry = KNOWLEDGE;
  private isPreview = false;

  setData(type: number, entry: number, isPreview = false): void {
    [this.type, this.entry, this.isPreview] = [type, entry, isPreview];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    // Type 0 means that nothing was set yet; types count from 1.
    if (this.type) this.updateUI();
  }

  private updateUI(): void {
    const { type, entry, isPreview } = this;
    const { _img_attr, _txt_name, _txt_addNum, _txt_nextAddNum } = this.$ui;
    const level = commanderStudyHelper.getTypeLevel(entry, type);
    const { key, value } = studyAttr(entry, type, level);
    const inWords = (amount: number) => Invoke.PropertyMgr.getDatasByAttrRate(key, amount);
    showAttribute(key, _img_attr, _txt_name);
    _txt_addNum.$Label.string = inWords(value);
    // This is the whole amount at the next level, not the difference. Beyond the last level
    // studyAttr gives 0, and the line below hides the text.
    _txt_nextAddNum.$Label.string = `[+${inWords(studyAttr(entry, type, level + 1).value)}]`;
    const isNext = type === commanderStudyHelper.getNextType(entry) && studyRow(entry, type, level + 1) !== undefined;
    _txt_nextAddNum.active = isNext && !isPreview;
    // The next amount is hidden in a preview, so the present one takes its place.
    if (isPreview) _txt_addNum.x = _txt_nextAddNum.x;
  }
}
