import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, component, type Node, TOGGLED } from '@/engine';
import { Help } from '@/ui/overlays/Help';
import { DizaView } from '@/ui/screens/DizaView';
import type { EquipRecord } from '@/units/gear/equipData';
import { equipConfig } from '@/units/gear/forge';
import './equipPromoteBlessPrefab';
import './equipPromoteForgePrefab';
import './equipPromoteHandBookPrefab';
import './equipPromoteReformPrefab';
import './equipPromoteStrongPrefab';

const EQUIP = 'mainScene/prefabs/CardDetails/cardEquip/';

interface Page {
  panel: string;
  /** What stands at the top while it shows. */
  tips: string;
  isOffered(piece: EquipRecord, hasSuit: boolean): boolean;
}

/** The panels by the names of their tabs, in their order. */
const PAGES: Readonly<Record<string, Page>> = {
  _toggle_strong: {
    panel: 'equipPromoteStrongPrefab',
    tips: 'equipPromote_tipStrong',
    isOffered: (_, hasSuit) => hasSuit,
  },
  _toggle_forge: {
    panel: 'equipPromoteForgePrefab',
    tips: 'equipPromote_tipForge',
    isOffered: (_, hasSuit) => !hasSuit,
  },
  _toggle_bless: {
    panel: 'equipPromoteBlessPrefab',
    tips: 'equipPromote_tipBless',
    isOffered: ({ star }, hasSuit) => hasSuit && star >= (equipConfig('recast_openlev4') ?? 0),
  },
  _toggle_reform: {
    panel: 'equipPromoteReformPrefab',
    tips: 'equipPromote_tipReform',
    isOffered: ({ star }, hasSuit) => hasSuit && star >= (equipConfig('recast_openlev3') ?? 0),
  },
  _toggle_handBook: { panel: 'equipPromoteHandBookPrefab', tips: 'equipPromote_tipHandBook', isOffered: () => true },
};

/** Develops one piece of equipment; each way has a panel and a tab. */
@component('equipPromotePrefab')
export class equipPromotePrefab extends DizaView<EquipRecord> {
  start(): void {
    const { Event } = Invoke;
    Event.on(EventKeyEnum.EQUIPPROMOTESTRONGTIPS, this.changeStrongTopTips, this);
    Event.on(EventKeyEnum.change_bag_equipList, () => this.updateToggleInfo(), this);
    for (const tab of Object.keys(PAGES)) this.$ui[tab].on(TOGGLED, () => this.showPage(tab));
    super.start();
  }

  protected show(): void {
    this.updateToggleInfo();
    const first = Object.keys(PAGES).find((tab) => this.$ui[tab].active)!;
    this.$ui[first].$Toggle.isChecked = true;
    this.showPage(first);
  }

  /** More ways open as the piece grows. */
  updateToggleInfo(): void {
    const piece = this.piece;
    if (!piece) return;
    const hasSuit = Boolean(Invoke.Config.getRowAttr('itemEquip', 'id', piece.id, 'suit', true, true));
    let y = this.$ui._toggle_strong.y;
    for (const [tab, { isOffered }] of Object.entries(PAGES)) {
      const node = this.$ui[tab];
      node.active = isOffered(piece, hasSuit);
      if (!node.active) continue;
      node.y = y;
      y -= node.height + 8;
    }
  }

  private get piece(): EquipRecord | null {
    return Invoke.equipData.getDataByIdAlias(this.data?.idAlias ?? '') ?? this.data ?? null;
  }

  private showPage(tab: string): void {
    const { panel, tips } = PAGES[tab];
    this.updateTopTips(tips);
    for (const node of this.$ui._panels.children) node.active = node.name === panel;
    Invoke.Loader.loadPrefabSingle(EQUIP + panel, this.$ui._panels, panel, (node) => {
      node.getComponent<Component & { setData(piece: EquipRecord | null): void }>(panel)!.setData(this.piece);
    });
  }

  updateTopTips(key: string): void {
    this.$ui._txt_topTips.$i18nLabel.init(key);
  }

  /** What a panel has to say while it shows; there may be another hub beneath. */
  changeStrongTopTips(tip: string, panel: Node): void {
    if (panel.activeInHierarchy && panel.isInside(this.node)) this.updateTopTips(tip);
  }

  _onBtn_helpTouchEnd(): void {
    Help.show({ strTitle: 'equipPromote_title', isI18nTitle: true, strText: 'equipPromote_help', isI18nText: true });
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
