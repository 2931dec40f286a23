import { Invoke } from '@/core/services';
import { component, NodeEvent } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** A piece of advice. */
export interface Tip {
  /** Text keys. */
  name: string;
  desc: string;
  /** The picture's name; may be empty. */
  pic: string;
  /** The height of its cell, and whether that is known. */
  height: number;
  resetH: boolean;
}

const WITH_PICTURE = 184;
/** Around the text. */
const FRAME = 48;

/** Advice with a picture beside it, or as high as its text. */
@component('gameInfoSubItem')
export class gameInfoSubItem extends DizaView<Tip, { cb?(): void }> {
  start(): void {
    // Another language needs other room.
    this.$ui._labGameInfoDesc.on(NodeEvent.SizeChanged, this.measureSoon, this);
    super.start();
  }

  protected show(tip: Tip): void {
    const { _labGameInfoTitle, _imgGameInfoPicBg, _imgGameInfoPic, _labGameInfoDesc, _labGameInfoDesc1 } = this.$ui;
    const hasPicture = Boolean(tip.pic);
    _labGameInfoTitle.$i18nLabel.init(tip.name);
    for (const node of [_imgGameInfoPicBg, _imgGameInfoPic, _labGameInfoDesc1]) node.active = hasPicture;
    _labGameInfoDesc.active = !hasPicture;
    (hasPicture ? _labGameInfoDesc1 : _labGameInfoDesc).$i18nLabel.init(tip.desc);
    if (hasPicture) {
      Invoke.Loader.loadSpriteFrame(`mainScene/img/recommendedLineup/${tip.pic}`, _imgGameInfoPic.$Sprite);
      Object.assign(tip, { height: WITH_PICTURE, resetH: true });
    } else if (!tip.resetH) this.measureSoon();
    this.node.height = tip.height;
  }

  /** Not while the list is still making its cells. */
  private measureSoon(): void {
    this.scheduleOnce(this.measure, 0);
  }

  private measure(): void {
    const tip = this.data;
    if (!tip || tip.pic) return;
    const height = this.$ui._labGameInfoDesc.height + FRAME;
    tip.resetH = true;
    if (height === tip.height) return;
    tip.height = height;
    this.node.height = height;
    this.other?.cb?.();
  }
}
