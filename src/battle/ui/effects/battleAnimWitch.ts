/*
 * Plays a banner that is made for one use. `show` fills it from the data, then hands over to a
 * tween that fades the layout in and out and finally calls `end`, which destroys the node and
 * tells the one who waits. The root stays hidden from loading until `show`.
 */
import { musicType } from '@/core/SoundsType';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import { UIHelper } from '@/ui/UIHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleAnimWitch: battleAnimWitch;
  }
}

interface Switch {
  /** 0: the battle begins; 1 counts waves, 2 the fights of a battle. */
  type: number;
  value: number;
  cb?: () => void;
}

const FRAME = 1 / 30;
/**
 * Indexed by `type`: 1 gives 'battle/bo', 2 gives 'battle/chang'. The first entry only keeps the
 * places, since type 0 doesn't read it.
 */
const COUNTED = ['', 'battle/bo', 'battle/chang'];

/** The banner with which a battle, a wave or a further fight begins. It plays once, and is gone. */
@component('battleAnimWitch')
export class battleAnimWitch extends DizaView<Switch> {
  onLoad(): void {
    this.$ui._root.active = false;
  }

  protected show({ type, value }: Switch): void {
    const { _root, _spineSwitchBattle, _di, _bo, _lab } = this.$ui;
    const isStart = type === 0;
    _root.active = true;
    _bo.active = _lab.active = !isStart;
    _di.$i18nSprite.string = isStart ? 'battle/start' : 'battle/di';
    if (!isStart) {
      _bo.$i18nSprite.string = COUNTED[type] ?? '';
      _lab.$Label.string = String(value);
    }
    UIHelper.playAudioById(musicType.battle_start);
    _spineSwitchBattle.$Skeleton.setAnimation(0, 'skill0', true);
    this.playBattleSwitch();
  }

  private playBattleSwitch(): void {
    const { _layout } = this.$ui;
    _layout.opacity = 0;
    // The steps add up to 30 frames and 0.3 seconds, 1.3 seconds in all.
    tween(_layout)
      .delay(2 * FRAME)
      .to(20 * FRAME, { opacity: 255 })
      .delay(0.1)
      .to(0.2, { opacity: 203 })
      .to(8 * FRAME, { opacity: 0 })
      .call(() => this.end())
      .start();
  }

  private end(): void {
    this.node.destroy();
    this.data?.cb?.();
  }
}
