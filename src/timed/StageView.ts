import type { ItemAmount } from '@/bag/ItemAmount';
import { explained } from '@/bag/ItemAmount';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { showLock } from './stageChain';

interface Stage {
  /** A text key. */
  name: string;
  reward: readonly ItemAmount[];
  isWon: boolean;
  /** As `lockOf` says. */
  lock?: number;
}

/** A stage in a chain of battles, on a `StageRow` of the kit. The list adds what runs when another one opens. */
export abstract class StageView<T extends Stage> extends DizaView<T, () => void> {
  protected abstract fight(stage: T): void;

  protected show({ name, reward, isWon, lock }: T): void {
    const { _txt_title, _scrollview, _mask, _btnGo, _img_Mask, _txt_unlock } = this.$ui;
    _txt_title.$i18nLabel.init(name);
    _scrollview.$ScrollViewE.setScrollviewDatas(explained(reward));
    _mask.active = isWon;
    _btnGo.active = !isWon && lock === undefined;
    _img_Mask.active = lock !== undefined;
    if (lock !== undefined) showLock(_txt_unlock, lock, () => this.other!());
  }

  _onBtnGoTouchEnd(): void {
    this.fight(this.data!);
  }
}
