/*
 * Lists the camps in the order that pvpColstarData.getCampRankList gives and hands the list over
 * again whenever the points of the map change. A row takes its rank from its place in the list,
 * not from its data, so the order of that list is what the player sees as the ranking. The rest of
 * a row is looked up by camp id when it is drawn.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { STAR_PICTURES } from './PointView';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { showCampServers } from './showCampServers';

const OWN_SERVER = '#2fbfe9';

/** The camps of the star-map war, the best first; a page of the rankings' hub. */
@component('pvpColstarRank')
export class pvpColstarRank extends Diza {
  start(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.updateUI, this);
    this.$ui._camps.$ScrollViewE.initScrollview(pvpColstarData.getCampRankList(), 'pvpColstarRankItem');
  }

  private updateUI(): void {
    // Asks for the list anew instead of only redrawing, since a change of points can change the
    // order as well as the scores.
    this.$ui._camps.$ScrollViewE.setScrollviewDatas(pvpColstarData.getCampRankList());
  }
}

@component('pvpColstarRankItem')
export class pvpColstarRankItem extends DizaView<{ campId: number; score: number }> {
  protected show({ campId, score }: { campId: number; score: number }): void {
    const { _imgRank, _imgName, _labName, _labScore, _labPoints, _labServers } = this.$ui;
    // The index starts at 0 and the pictures at 1, so the first row loads "rank1".
    Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}rank${this.index + 1}`, _imgRank.$Sprite);
    Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}pointNameBigBg${cfg.getCampForce(campId)}`, _imgName.$Sprite);
    _labName.$i18nLabel.init(cfg.getCampName(campId));
    _labScore.$Label.string = `${score}`;
    _labPoints.$Label.string = `${pvpColstarData.getCampPointCount(campId)}`;
    showCampServers(_labServers, campId, OWN_SERVER);
  }
}
