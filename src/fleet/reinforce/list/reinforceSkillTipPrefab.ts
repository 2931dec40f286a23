/*
 * Shows the name and description of a keyword near a touched point. setData may come before or
 * after start: data that comes early is stored and drawn by start, later data is drawn at once.
 */
import { Invoke } from '@/core/services';
import { component, type Vec2, view } from '@/engine';
import '@/units/skills/skill_affix';
import { Popup } from '@/ui/screens/Popup';

/** Explains a keyword of a text where the player has touched it. */
@component('reinforceSkillTipPrefab')
export class reinforceSkillTipPrefab extends Popup {
  private affix?: number | string;
  private point: Vec2 = { x: 0, y: 0 };

  setData(affix: number | string, point: Vec2): void {
    [this.affix, this.point] = [affix, point];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.affix) return;
    const { _content, _str, _desc } = this.$ui;
    const { affix_name = '', affix_desc = '' } =
      Invoke.Config.getRowInfo('skill_desc_affix', 'id', this.affix, true) ?? {};
    _str.$i18nLabel.init(affix_name);
    _desc.$i18nLabel.init(affix_desc);
    const { x, y } = this.node.toLocal(this.point);
    const { width } = _content;
    // Keeps the box inside the right edge, with x measured from the middle of the view. In a view
    // 1000 wide, a box of 400 at x 350 would reach 550, past 500; it moves to 500 - 240 = 260 and
    // ends at 460.
    const isBeyond = x + width / 2 > view.width / 2;
    _content.setPosition(isBeyond ? view.width / 2 - 0.6 * width : x, y);
  }
}
