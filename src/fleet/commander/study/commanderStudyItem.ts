/*
 * Draws one entry around the study screen and reports a tap on it. What it shows comes from the
 * helper at each call of show; the item doesn't change the selection itself but sends the entry in
 * an event, upon which the screen sets all items anew.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { commanderStudyHelper } from '../commanderStudyHelper';
import { TYPES } from '../studyRows';
import type { StudyPlace } from './commanderStudy';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.COMMANDERSTUDY]: [entry: number];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $commanderStudyItem: commanderStudyItem;
  }
}

/** An entry of the study with its level, and the types that were raised in the present round. */
@component('commanderStudyItem')
export class commanderStudyItem extends DizaView<StudyPlace, number> {
  protected show({ type: entry }: StudyPlace): void {
    const { _img_commander, _txt_lev, _img_mask, _itemLayer, _levBg, _img_select, _img_red } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/commanderStudy/${entry}`, _img_commander.$Sprite);
    const { studyCampLev, studyCampMaxLev } = commanderStudyHelper.getCommanderStudyByTypeLevel(entry);
    _txt_lev.$Label.string = `${studyCampLev}/${studyCampMaxLev}`;
    const isOpen = commanderStudyHelper.isOpen(entry);
    _img_mask.active = !isOpen;
    _levBg.active = isOpen;
    GrayTool.grayNode(_itemLayer, !isOpen);
    _img_select.active = entry === this.other;
    _img_red.active = commanderStudyHelper.canRaise(entry);
    const next = commanderStudyHelper.getNextType(entry);
    // Types are raised in order, so those before the next one are done in this round. With levels
    // 3, 3, 3, 2, 2, 2 type 4 is next and three marks show; once a round is full type 1 is next
    // and no mark shows.
    for (const type of TYPES) this.$ui[`_img${type}`].active = type < next;
  }

  _onTouchEnd(): void {
    // The data is present as soon as setData has run, which must come before the first tap.
    const entry = this.data!.type;
    if (commanderStudyHelper.isOpen(entry)) Invoke.Event.emit(EventKeyEnum.COMMANDERSTUDY, entry);
    else TooltipText.i18nShow('4_SPACE11');
  }
}
