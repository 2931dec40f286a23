import { writePrice } from '@/bag/writePrice';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import type { EquipRecord } from '@/units/gear/equipData';
import './equipPromoteForgeItem';
import { equipPromoteHelper } from './equipPromoteHelper';
import { ForgeChoice } from './ForgeChoice';
import { PromotePanel } from './PromotePanel';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.EQUIPPROMOTESTRONGTIPS]: [tip: string, panel: Node];
  }
}

/** Forges a piece without a suit into the next kind; other pieces are used up for that. */
@component('equipPromoteForgePrefab')
export class equipPromoteForgePrefab extends PromotePanel {
  private choice!: ForgeChoice;

  start(): void {
    Invoke.Event.on(EventKeyEnum.EQUIPPROMOTEFORGE, inFront(this, this.toggle), this);
    super.start();
  }

  onDestroy(): void {
    equipPromoteHelper.cleanEquipForgeExp();
  }

  protected preselect(piece: EquipRecord): void {
    this.choice = new ForgeChoice(piece);
  }

  protected show({ id }: EquipRecord): void {
    this.choice.renew();
    this.showName(id);
    this.showChoice();
  }

  private showChoice(): void {
    const { candidates, chosen, gathered, most, price, result } = this.choice;
    const { _scrollview, _labEmpty, _itemIconNext, _txt_nextName, _txt_attrAfter, _txt_exp } = this.$ui;
    const { _progressBar1, _txt_cost, _img_max_tip, _node_forge, _node_next } = this.$ui;
    equipPromoteHelper.setEquipForgeExp(gathered, most);
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTESTRONGTIPS, most > 0 ? 'equipPromote_tipForge' : '', this.node);
    _img_max_tip.active = most <= 0;
    _node_forge.active = _node_next.active = most > 0;
    if (most <= 0) return;
    _scrollview.$ScrollViewE.setScrollviewDatas(candidates, chosen);
    _labEmpty.active = candidates.length === 0;

    const { strongExp, nextStrongExp, equipItemId: id } = result;
    _itemIconNext.$itemIconPrefab.setData({ id, isClickShowInfo: true });
    _txt_nextName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    Invoke.Bag.setQualityColor(_txt_nextName, id);
    const { equipData } = Invoke;
    _txt_attrAfter.$i18nLabel.init(
      '10_equipPromote_10006',
      equipData.createBaseEquipAttr(equipData.getEquipBaseProperty({ id })),
    );
    _txt_exp.$Label.string = `${strongExp}/${nextStrongExp}`;
    _progressBar1.$ProgressBar.progress = nextStrongExp ? Math.min(1, strongExp / nextStrongExp) : 1;
    writePrice(_txt_cost, '10_equipPromote_10005', price);
  }

  private toggle(idAlias: string): void {
    if (this.choice.toggle(idAlias)) this.showChoice();
    else TooltipText.i18nShow('equip_59');
  }

  _onBtn_allTouchEnd(): void {
    this.choice.fill();
    this.showChoice();
  }

  _onBtn_forgeTouchEnd(): void {
    const { chosen: costArr, price } = this.choice;
    if (!costArr.length) TooltipText.i18nShow('10_equipPromote_10012');
    else if (!Invoke.Bag.isHaveNeed([price])) TooltipText.i18nShow('10_equipPromote_10013');
    else equipPromoteHelper.equipPromoteForge({ idAlias: this.data!.idAlias, costArr }, () => this.settle());
  }

  @isComponentValid()
  private settle(): void {
    this.announce();
    this.renew();
  }
}
