import { clamp } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { STAR_PICTURES } from './PointView';
import { pvpColstarCfgMgr as cfg, setting } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';

/** Keeps camps with few points from seeming far apart. */
const HEAD_START = 2000;
const MOST = 0.5;

interface Camp {
  campId: number;
  score: number;
}

/** What those who trail a camp get in fights with it, as a share of attack and hit points. */
export function comebackBonus(own: number, other: number): number {
  const behind = 1 - (own + HEAD_START) / (other + HEAD_START);
  return clamp((behind * setting('comeback')) / 10_000, 0, MOST);
}

/** How much stronger the player's camp fights against those that are ahead of it. */
@component('pvpColstarCampBuff')
export class pvpColstarCampBuff extends Popup {
  start(): void {
    const own = pvpColstarData.getSelfMatchCampId();
    const others = Invoke.Config.getRowInfos('colstarCamp').filter(({ id }) => id !== own);
    const camps = others.map(({ id }): Camp => ({ campId: id, score: pvpColstarData.getScoreByCampId(id) }));
    this.$ui._camps.$ScrollViewE.initScrollview(camps, 'pvpColstarCampBuffItem');
  }
}

@component('pvpColstarCampBuffItem')
export class pvpColstarCampBuffItem extends DizaView<Camp> {
  protected show({ campId, score }: Camp): void {
    const { _imgCamp, _labName, _labScore, _labAtk, _labHp } = this.$ui;
    const other = Math.floor(score);
    const own = pvpColstarData.getScoreByCampId(pvpColstarData.getSelfMatchCampId());
    const bonus = `${Math.floor(comebackBonus(own, other) * 1000) / 10}%`;
    Invoke.Loader.loadSpriteFrame(`${STAR_PICTURES}Camp${cfg.getCampForce(campId)}`, _imgCamp.$Sprite);
    _labName.$i18nLabel.init(cfg.getCampName(campId));
    _labScore.$Label.string = `${other}`;
    _labAtk.$Label.string = _labHp.$Label.string = bonus;
  }
}
