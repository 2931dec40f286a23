/*
 * Shows the level of a pilot or an artifact, what the next level brings and its price, and asks
 * for that level on a touch. Subclasses supply the kind, the id, the heading and the request; the
 * rest is worked out here from the record and the rules for its kind. After a successful request
 * the dialog announces the change and draws itself again from the record.
 */
import { partition } from 'es-toolkit';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { showAttrs } from '@/player/attrLine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import type { PilotRecord } from './pilotData';
import './pilotStrongUpAddItem';
import './pilotStrongUpCostItem';
import { KINDS, type Kind, levelCap, levelCost, recordOf, rowOf } from './pilotRules';
import { attributesOf } from './starGrowth';

/** The base of the dialogs that raise a pilot or an artifact level by level, as far as the stars let it rise. */
export abstract class LevelDialog extends Popup {
  protected abstract readonly kind: Kind;
  protected abstract readonly id: number | undefined;

  /** Asks the server for the next level. */
  protected abstract raise(record: PilotRecord, done: () => void): void;
  protected abstract showHead(): void;

  start(): void {
    this.updateUI();
  }

  private get record(): PilotRecord | null {
    // Records are keyed by the prefix of their kind followed by the id. Without an id there is no
    // record, and both drawing and raising then do nothing.
    return this.id ? recordOf(this.kind, KINDS[this.kind].key + this.id) : null;
  }

  @isComponentValid()
  protected updateUI(): void {
    const { record, kind } = this;
    if (!record) return;
    this.showHead();
    const { id, star = 1, level = 0 } = record;
    const { _txt_level, _attr1, _attr2, _costs, _steps, _btnUp, _labMax } = this.$ui;
    const cap = levelCap(kind, star);
    const isTop = level >= cap;
    _txt_level.$i18nLabel.init('revStudy_level', [level, cap]);
    const now = attributesOf[kind](record);
    // At the cap there is no next level to compare with, so the previous one is used just to find
    // out which attributes levels change. It isn't shown: `next` is left undefined below.
    const other = attributesOf[kind]({ ...record, level: isTop ? level - 1 : level + 1 });
    // There is no room for all of them: what levels raise comes first.
    const names = partition(Object.keys(now), (name) => other[name] !== now[name]);
    showAttrs([_attr1, _attr2], names.flat(), now, { next: isTop ? undefined : other });
    _costs.active = _btnUp.active = !isTop;
    _labMax.active = isTop;
    const isLastStar = star >= (rowOf(kind, id)?.max_star ?? 0);
    // The cap depends on the star, so being at the top is final just at the last star; before that
    // another star is what lifts it.
    _labMax.$i18nLabel.string = isLastStar ? 'command_complete' : 'revStudy_capped';
    _costs.$ScrollViewE.setScrollviewDatas(levelCost(kind, id, level));
    const steps = Invoke.Config.getRowInfos(KINDS[kind].steps, 'id', rowOf(kind, id)?.step_type ?? 0);
    _steps.$ScrollViewE.setScrollviewDatas(
      steps.map((cfg) => ({ cfg, id })),
      kind,
    );
  }

  _onBtnUpTouchEnd(): void {
    const { record, kind } = this;
    // A truthy result of the price check ends the touch here, before anything is sent.
    if (!record || itemInfoPrefab.checkCountShow(levelCost(kind, record.id, record.level ?? 0))) return;
    this.raise(record, () => {
      TooltipText.i18nShow('revStudy_raised');
      Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
      this.updateUI();
    });
  }
}
