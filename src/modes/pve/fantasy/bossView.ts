import '@/units/data/monsterRow';
import '@/battle/ui/effects/monsterSigns';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { pveFantasyHelper as fantasy } from './pveFantasyHelper';

type Nodes = Record<string, Node>;

const ROW = 10;
/** The width of one star in its row. */
const STAR = 24;

/** Shows so many stars in the two rows of `StarRows`. */
export function showStarRows({ _stars1, _stars2 }: Nodes, star: number): void {
  setStars(_stars1, Math.min(star, ROW));
  setStars(_stars2, Math.min(star - ROW, ROW));
}

export function setStars(row: Node, count: number): void {
  row.active = count > 0;
  if (count > 0) row.width = STAR * count;
}

/** Who a boss is: its bust and its name. */
export function showBossBust({ _imgBoss, _labName }: Nodes, bossId: number): void {
  const { head, name } = Invoke.Config.getRowInfo('monster', 'bid', bossId) ?? {};
  if (head) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/userImageBust/${head}`, _imgBoss.$Sprite);
  _labName.$i18nLabel.init(name ?? '');
}

interface Enemy {
  bossId: number;
  bossStar: number;
  buffId2: number;
}

/** The two buffs of a boss in a battle. */
export function showBuffs({ _labBuff1, _labBuff2 }: Nodes, { bossId, bossStar, buffId2 }: Enemy): void {
  _labBuff1.$i18nLabel.init(fantasy.getBuffDesc(fantasy.getBossBuffId1(bossId, bossStar)));
  _labBuff2.$i18nLabel.init(fantasy.getBuffDesc(buffId2));
}

/** What is left of a boss, and below which mark the guild can be asked for help. */
export function showHpLeft({ _barHp, _labHp, _mark, _labShare }: Nodes, hpPercent: number): void {
  const share = fantasy.getPercentageShare();
  _barHp.$ProgressBar.progress = hpPercent / 100;
  _labHp.$Label.string = `${Math.floor(10 * hpPercent) / 10}%`;
  const place = Math.min(1, Math.max(0, share / 100));
  _mark.x = _barHp.width * (place - 0.5);
  _labShare.$i18nLabel.init('12_pveFantasy25', [`${share}%`]);
  _labShare.active = hpPercent > 0;
}
