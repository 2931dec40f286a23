import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { type Annihilation, scoreName } from './annihilation';
import { annihilationCard } from './annihilationCard';
import { explainPassItem, passItem, showScore } from './scoreBar';

declare module '@/engine/core/node' {
  interface Node {
    readonly $annihilationWin: annihilationWin;
  }
}

const SHARES = [1, 0.9175, 0.835, 0.7525, 0.67, 0.6, 0.53, 0.47, 0.4, 0.34, 0.27, 0.21, 0.14, 0.07, 0];
const SUNDAY = 7;
const CARDS = [0, 1, 2, 3];

/** Grades an annihilation battle, whose rewards lie on cards. */
@component('annihilationWin')
export class annihilationWin extends DizaView<Annihilation> {
  private revealed = 0;

  start(): void {
    Invoke.Event.on(EventKeyEnum.annihilationWin_openCardsSucc, this.countCard, this);
    super.start();
  }

  protected show(settlement: Annihilation): void {
    const { _layout } = this.$ui;
    const more = Invoke.Config.getRowAttr('fb_madestroy_config', 'name', 'more_card_day', 'value') ?? [];
    _layout.active = more.includes(Invoke.userData.getServerRefreshMoment().day() || SUNDAY);
    showScore(this.$ui, settlement.round, scoreName(settlement.score), SHARES);
    annihilationCard.setSettlementInfo(copyJson(settlement));
    for (const i of CARDS) this.$ui[`_annihilationCard_${i}`].$annihilationCard.initUI();
    this.revealed = 0;
    this.showCount();
    this.showPassScore(settlement.pass_score ?? 0);
  }

  private countCard(): void {
    this.revealed++;
    this.showCount();
  }

  private showCount(): void {
    const total = this.data?.rewards.length ?? 0;
    this.$ui._labLevel.$i18nLabel.init('3_battleEnd17', [total]);
    this.$ui._labTotal.$Label.string = `(${Math.max(0, total - this.revealed)}/${total})`;
  }

  private showPassScore(score: number): void {
    const { _nodeRootPassScore, _imgIconPassScore, _labPassScore } = this.$ui;
    _nodeRootPassScore.active = score > 0 && passItem() > 0;
    if (!_nodeRootPassScore.active) return;
    const img = Invoke.Config.getRowAttr('item', 'id', passItem(), 'img');
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${img}`, _imgIconPassScore.$Sprite);
    _labPassScore.$Label.string = `+${score}`;
  }

  _onImgIconPassScoreTouchEnd(): void {
    explainPassItem();
  }
}
