/*
 * Draws one knowledge in the scrolling list: its level, its name, its present bonus, and the gain
 * of the next level. show() fills the labels and then starts a tween on shownBonus, whose updates
 * write the bonus label. A tap only reports the index to the screen, which moves the selection and
 * refreshes the list.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { Invoke } from '@/core/services';
import { type Color, component, hex } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import type { KnowledgeListEntry } from '../commanderHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $knowledgeItemPrefab: knowledgeItemPrefab;
  }
}

const [SELECTED, PLAIN, COMPLETE] = ['#2A2926', '#7B7B7B', '#FFEA00'].map(hex);
/** The first count waits until the screen has slid in. */
const COUNT_DELAY = 0.45;

/** A kind of knowledge with its level, its bonus, and what the next level adds. */
@component('knowledgeItemPrefab')
export class knowledgeItemPrefab extends DizaView<KnowledgeListEntry, { choose(index: number): void }> {
  /**
   * The number now on display, which the tween moves. It outlasts a refresh, so after a study the
   * count goes on from the old bonus instead of from 0.
   */
  shownBonus = 0;
  /** Of a level that can still be raised. */
  private levelColor?: Color;

  start(): void {
    const { _jiantou, _level } = this.$ui;
    // Must be stored before show() draws a level that can still be raised, since show() puts this
    // colour back after COMPLETE has replaced it.
    this.levelColor = _level.$Label.color;
    tween(_jiantou).by(1, { y: 12 }).by(0.95, { y: -12 }).forever().start();
    super.start();
  }

  protected show({ type, element, element1, select }: KnowledgeListEntry): void {
    const { _sp, _level, _knowleName, _tip, _add1 } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/commander/${type}`, _sp.$Sprite);
    _level.$Label.string = `Lv.${element.lev}`;
    _level.$Label.color = element1 ? this.levelColor! : COMPLETE;
    _knowleName.$i18nLabel.string = element.name;
    _tip.$i18nLabel.string = element1 ? '4_knowledge4' : '4_knowledge9';
    _tip.y = element1 ? 12 : 0;
    _add1.active = element1 !== undefined;
    if (element1) _add1.$Label.string = this.gainInWords();
    this.select(select);
    this.count();
  }

  _onTouchEnd(): void {
    this.other?.choose(this.index);
  }

  select(isSelected: boolean): void {
    const { _knowItem2, _jiantou, _add1 } = this.$ui;
    _knowItem2.active = _jiantou.active = isSelected;
    _add1.$Label.color = isSelected ? SELECTED : PLAIN;
  }

  /**
   * Rows hold whole bonuses, so the gain is the difference: 250 now and 300 next give 50. Only the
   * first attribute of the map is compared, and a missing one counts as 0.
   */
  private gainInWords(): string {
    const { element, element1 } = this.data!;
    const [next] = Object.values(element1!.atr[0] ?? {});
    const gain = (next ?? 0) - (Object.values(element.atr?.[0] ?? {})[0] ?? 0);
    return gain > 0 ? `+${this.inWords(gain)}` : '0';
  }

  private inWords(value: number): string {
    const { element, element1 } = this.data!;
    // The next row is asked first for the attribute's name, so a level without a bonus of its own
    // can still word the gain.
    const [attribute] = Object.keys((element1 ?? element).atr[0] ?? {});
    return attribute ? Invoke.PropertyMgr.getDatasByAttrRate(attribute, value) : String(value);
  }

  /** Counts up to the bonus of the level. */
  private count(): void {
    const bonus = Object.values(this.data!.element.atr?.[0] ?? {})[0] ?? 0;
    const delay = this.shownBonus ? 0 : COUNT_DELAY;
    // A refresh can come in the middle of a count. Without this stop two tweens would write
    // shownBonus at once.
    stopTweens(this);
    tween<knowledgeItemPrefab>(this)
      .delay(delay)
      .to(0.6, { shownBonus: bonus }, { onUpdate: () => this.showBonus() })
      .start();
  }

  private showBonus(): void {
    const { $Label } = this.$ui._add;
    const text = `+${this.inWords(Math.ceil(this.shownBonus))}`;
    // Many frames round up to the same text: 12.3 and 12.8 both show as 13. Skipping them keeps
    // the sound to one for each visible change.
    if (text === $Label.string) return;
    $Label.string = text;
    AudioMgr.getInstance().playSound('numJump');
  }
}
