import { buffRow, buffTypeRow } from '@/battle/battleTables';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/skills/skill_affix';
import { BuffView, type ListedBuff } from './BuffView';

export interface ExplainedBuff extends ListedBuff {
  turn: number;
  /** How high its row is. */
  space: number;
}

/** The height of a row that says little. */
export const SPACE = 72;
const PADDING = 44;
/** So many rounds last as long as the battle. */
const LASTING = 99;

/** One buff with its name, its rest and what it does. The row is as high as that needs. */
@component('battle3dBuffListItem')
export class battle3dBuffListItem extends BuffView<ExplainedBuff> {
  start(): void {
    const { _labName, _labTurn, _labDesc } = this.$ui;
    for (const label of [_labName, _labTurn, _labDesc]) label.$i18nLabel.string = '';
    super.start();
  }

  protected override show(buff: ExplainedBuff): void {
    super.show(buff);
    const { _labName, _labTurn, _labDesc, _content } = this.$ui;
    // Cells stand in the middle of their space.
    _content.y = buff.space / 2;
    const row = buffRow(buff.buffId);
    const type = buffTypeRow(buff.buffId)?.getValFromColName('id');
    _labName.$i18nLabel.init(Invoke.Config.getRowAttr('skill_desc_affix', 'id', type, 'affix_name') ?? '');
    _labDesc.$i18nLabel.init(row?.getValFromColName('desc') ?? '');
    if (row?.getValFromColName('turn') === LASTING) _labTurn.$i18nLabel.init('5_battleStatus2');
    else _labTurn.$i18nLabel.init('5_battleStatus1', [Math.max(0, buff.turn)]);
  }

  update(): void {
    const space = Math.max(SPACE, this.$ui._labDesc.height + PADDING);
    if (!this.data || this.data.space === space) return;
    this.data.space = space;
    Invoke.Event.emit(EventKeyEnum.battle3dBuffList_heightChange);
  }
}
