import type { ItemAmount } from '@/bag/ItemAmount';
import { CoinTool } from '@/core/CoinTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveMFHurtRewardPrefab: pveMFHurtRewardPrefab;
    readonly $bossChallengetTipPrefab: bossChallengetTipPrefab;
  }
}

type Items = readonly ItemAmount[];

/** What the kinds of boxes are told by. */
export interface BoxKinds {
  /** A tier of damage, with its row of the tier table. */
  tier: { hurt: number; line: { show_items: Items } };
  boss: { damage: number; reward: Items };
  guild: { need: number; reward: Items };
}

type Content = [items: Items, text: string, needed: string | number];

/** What a box holds, and the text that says what it takes. Modes add their kinds. */
export const boxContents = {
  tier: ({ hurt, line }) => [line.show_items, '4_FORTRESS9', CoinTool.damage(hurt)],
  boss: ({ damage, reward }) => [reward, '4_FORTRESS23', CoinTool.damage(damage)],
  guild: ({ need, reward }) => [reward, '3_taskPrefab10', need],
} as { [kind in keyof BoxKinds]: (box: BoxKinds[kind]) => Content };

/** A bubble beside a closed box that shows what it holds. */
@component('pveMFHurtRewardPrefab')
export class pveMFHurtRewardPrefab extends Diza {
  private content?: Content;

  setData(box: BoxKinds['tier']): void;
  setData<K extends keyof BoxKinds>(box: BoxKinds[K], kind: K): void;
  setData(box: never, kind: keyof BoxKinds = 'tier'): void {
    this.content = boxContents[kind](box);
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.content) return;
    const [items, text, needed] = this.content;
    const { _labActiveReward, _items } = this.$ui;
    _labActiveReward.$i18nLabel.init(text, [needed]);
    const shown = items.map(({ id, num }) => ({ id, num, isClickShowInfo: true }));
    _items.$ScrollViewE.initScrollview(shown, 'itemIconPrefab');
  }
}

/** The same bubble on the screens of activities. */
@component('bossChallengetTipPrefab')
export class bossChallengetTipPrefab extends pveMFHurtRewardPrefab {}
