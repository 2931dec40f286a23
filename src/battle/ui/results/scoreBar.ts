import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { tween } from '@/engine/tween';

type Ui = Record<string, Node>;

/** Shows the rounds that a battle took, fills a bar that is shorter the more they were, and stamps the grade. */
export function showScore(ui: Ui, rounds: number, grade: string, shares: readonly number[]): void {
  const { _labRound, _imgScore, _ProgressBar } = ui;
  _labRound.$i18nLabel.init('3_battleEnd18', [rounds]);
  Invoke.Loader.loadSpriteFrame(`battleScene/img/battleScore/score_${grade}`, _imgScore.$Sprite);
  _imgScore.active = false;
  const { $ProgressBar: bar } = _ProgressBar;
  bar.progress = 0;
  tween(bar)
    .to(0.7, { progress: shares[rounds - 1] ?? shares.at(-1)! })
    .call(() => stamp(_imgScore))
    .start();
}

function stamp(image: Node): void {
  image.active = true;
  image.opacity = 50;
  image.setScale(5, 5, 5);
  tween(image).to(0.2, { scale: 1, opacity: 255 }, 'cubicIn').start();
}

/** What brings the battle pass of these modes on; 0 while there is none. */
export const passItem = (): number => Invoke.Config.getRowAttr('passConfig', 'id', 'MAPass', 'exp_item', true) ?? 0;

export const explainPassItem = (): void => itemInfoPrefab.show({ id: passItem(), idAlias: '' });
