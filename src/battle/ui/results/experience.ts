import type { ItemAmount } from '@/bag/ItemAmount';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { tween } from '@/engine/tween';
import type { LevelStep } from '@/player/levelProgress';
import { UIHelper } from '@/ui/UIHelper';

type Ui = Record<string, Node>;

/** Lets the bar of the player's experience run from level to level. */
export function showProgress(ui: Ui, gain: number, steps: readonly LevelStep[], ended: () => void): void {
  ui._labExpAdd.$Label.string = `+${gain}`;
  if (gain > 0) UIHelper.playAudioById(musicType.battle_exp_up);
  play(ui, steps, ended);
}

function play(ui: Ui, [step, ...others]: readonly LevelStep[], ended: () => void): void {
  if (!step) {
    ended();
    return;
  }
  const { _labExpLeve, _labExp, _labExpMax, _progressBar, _ani } = ui;
  const { level, levelExp, levelExpTotal, progressStart, progressEnd } = step;
  _labExpLeve.$Label.string = `Lv.${level}`;
  _labExp.$Label.string = String(levelExp);
  _labExpMax.$Label.string = `/${levelExpTotal}`;
  const { $ProgressBar: bar } = _progressBar;
  bar.progress = progressStart;
  tween(bar)
    .to(0.8 * (progressEnd - progressStart) + 0.1, { progress: progressEnd })
    .call(() => {
      // The bar of the highest level stays full.
      if (others.length > 0) {
        _ani.active = true;
        _ani.$Skeleton.setAnimation(0, 'skill0');
      }
      play(ui, others, ended);
    })
    .start();
}

/** Something that comes with the first new level. */
export function showLevelUpReward(
  { _imgLevelUpRewardBg, _imgLevelUpReward, _labLevelUpReward }: Ui,
  reward: ItemAmount,
) {
  _imgLevelUpRewardBg.active = true;
  const img = Invoke.Config.getRowAttr('item', 'id', reward.id, 'img');
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${img}`, _imgLevelUpReward.$Sprite);
  _imgLevelUpReward.setScale(0, 0, 0);
  tween(_imgLevelUpReward).to(0.2, { scale: 1.1 }, 'fade').to(0.1, { scale: 1 }, 'fade').start();
  const count = { value: 0 };
  const show = (): void => {
    _labLevelUpReward.$Label.string = `+${Math.ceil(count.value)}`;
  };
  show();
  tween(count).to(0.5, { value: reward.num }, { onUpdate: show }).start();
}
