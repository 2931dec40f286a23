import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { DizaView } from '@/ui/screens/DizaView';
import { type ChapterTitle, progressOf } from './chapterTitles';

declare module '@/engine/core/node' {
  interface Node {
    readonly $newWorldTitlePrefab: newWorldTitlePrefab;
  }
}

const [WHITE, GREY] = [hex('#FFFFFF'), hex('#909090')];
const DONE = hex('#99ff3f');
const MAIN = hex('#EFFF3F');
const BRANCHES = hex('#539cff');

/** A chapter on the map of the new world, with what the player has done there. */
@component('newWorldTitlePrefab')
export class newWorldTitlePrefab extends DizaView<ChapterTitle> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.NEW_WORLD_TITLE, this.changeSp, this);
    onUserChange(this, ['level'], this.follow);
    super.start();
  }

  private changeSp(chapter: number): void {
    if (this.data?.chapter === chapter) this.follow();
  }

  private follow(): void {
    if (!this.data) return;
    Object.assign(this.data, progressOf(this.data.chapter, this.data.opacity > 0));
    this.updateUI();
  }

  protected show(title: ChapterTitle): void {
    const { _title, _num, _star, _blackBg } = this.$ui;
    _title.$i18nLabel.init('new_inlet_name1', [title.chapter]);
    _star.active = false;
    _num.$i18nLabel.init('');
    _blackBg.active = title.opacity > 0 || title.levLimit !== undefined;
    if (title.opacity > 0) {
      this.setTitle(title.center);
      this.showProgress(title);
    } else if (title.levLimit !== undefined) {
      _num.$i18nLabel.init('new_desc2', [title.levLimit]);
      _num.$Label.color = GREY;
    }
  }

  /** First the main road counts, then its branches. */
  private showProgress({ mainNum, mainCount, branchNum, branchCount, center }: ChapterTitle): void {
    const { _num, _star } = this.$ui;
    const isMainDone = mainNum >= mainCount;
    if (isMainDone && branchNum >= branchCount) {
      _num.$i18nLabel.init('new_desc3');
      _num.$Label.color = DONE;
      return;
    }
    _star.active = true;
    _num.$i18nLabel.init(isMainDone ? `${branchNum}/${branchCount}` : `${mainNum}/${mainCount}`);
    if (isMainDone) _num.$Label.color = BRANCHES;
    else if (!center) _num.$Label.color = MAIN;
  }

  setTitle(isFocused: boolean): void {
    if (this.data) this.data.center = isFocused;
    this.$ui._title.$Label.color = isFocused ? WHITE : GREY;
  }
}
