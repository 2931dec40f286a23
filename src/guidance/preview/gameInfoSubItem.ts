import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { TextRow } from '@/ui/list/TextRow';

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
export class gameInfoSubItem extends TextRow<Tip, { cb?(): void }> {
  protected get text(): Node {
    return this.$ui._labGameInfoDesc;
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
      this.keep(WITH_PICTURE);
    } else if (!tip.resetH) this.measureSoon();
    this.node.height = tip.height;
  }

  protected heightWith(text: number): number {
    return this.data!.pic ? WITH_PICTURE : text + FRAME;
  }

  protected keep(height: number): void {
    Object.assign(this.data!, { height, resetH: true });
  }
}
