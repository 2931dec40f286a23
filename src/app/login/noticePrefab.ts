import { sortBy } from 'es-toolkit';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, Node, type NodeData, Prefab, UITransform } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { type NoticeBoard, noticeBoardHelper } from './noticeBoardHelper';
import type { NoticeTab } from './noticePrefabTab';
import './noticeConcent';
import './noticePrefabTab';

/** The notice board: one tab and one page for each notice. */
@component('noticePrefab')
export class noticePrefab extends Popup {
  /** A board that its opener has fetched already, for the next one that opens. */
  static noticeInfo: NoticeBoard | null = null;

  /** The page, which holds a `noticeConcent`; in a prefab it is written out in place. */
  pfbConcent: Prefab | NodeData | null = null;
  private tabs: NoticeTab[] = [];

  start(): void {
    const { noticeInfo } = noticePrefab;
    noticePrefab.noticeInfo = null;
    if (noticeInfo) this.showBoard(noticeInfo);
    else noticeBoardHelper.getNoticeBoard((board) => this.showBoard(board));
  }

  @isComponentValid()
  showBoard({ message }: NoticeBoard): void {
    if (!this.isStarted) return;
    const tabs = Object.values(message).map(({ title, content, imgTab, time, sort, c_new = false }) => {
      return { title, content, imgTab, time, sort: sort || 1, c_new };
    });
    this.tabs = sortBy(tabs, ['sort']);
    this.switchTab(0);
  }

  @isComponentValid()
  switchTab(curIndex: number): void {
    const notice = this.tabs[curIndex];
    if (notice) this.setLab(curIndex, notice.content);
    const list = this.$ui._scrollview.$ScrollViewE;
    list.setScrollviewDatas(this.tabs, { curIndex, cb: (index: number) => this.switchTab(index) });
    list.refresh();
  }

  /** Shows the page of a tab; it is made once and then kept. */
  setLab(index: number, content: string): void {
    const { _nodeConcent } = this.$ui;
    const name = `index_${index}`;
    for (const page of _nodeConcent.children) page.active = page.name === name;
    if (_nodeConcent.getChildByName(name) || !this.pfbConcent) return;
    if (!(this.pfbConcent instanceof Prefab)) this.pfbConcent = Prefab.within(this.pfbConcent);
    const page = new Node(name);
    page.attach(UITransform);
    _nodeConcent.addChild(page);
    Invoke.Loader.instantiatePrefab(this.pfbConcent, page).$noticeConcent.setData({ index, content });
  }
}
