/*
 * Fills the guide for one unit and switches between its tab pages. `start` does what is
 * independent of the unit, such as colours, rings and tabs; `show` passes the unit to the parts
 * and has the strengths drawn; `openPage` loads the page of a tab. They share the name of the page
 * wanted last, by which a new unit reaches the open page and a page that loads too late stays
 * hidden.
 */
import { Invoke } from '@/core/services';
import { type Component, component, hex } from '@/engine';
import { FullView } from '@/ui/screens/FullScreen';
import { useTabs } from '@/ui/widgets/tabs';
import '@/units/cells/heroRaceAndName';
import { showPortrait } from '@/units/cells/showPortrait';
import { FULL } from './heroIntroductionRadar';
import { AXES, type Axis, strengthsOf } from './strengths';

/**
 * The chat and the tab pages are looked up by component name, so this is all that the screen
 * relies on.
 */
interface Page extends Component {
  setData(unit: { id: number }): void;
}

const [GRID, LINE] = ['#3d5a73', '#4dd8f0'].map(hex);

/** What the stars speak of, and the attributes behind that. */
const MARKS: readonly [title: string, axes: readonly Axis[]][] = [
  ['heroIntroduction_output', ['atk', 'crit', 'critDamage']],
  ['heroIntroduction_survival', ['hpMax', 'def']],
  ['heroIntroduction_pace', ['speed']],
];

/** The guide to a unit: its strengths, what players give it and say about it, and the line-ups they share. */
@component('heroIntroduction')
export class heroIntroduction extends FullView<{ id: number }> {
  private page = '';

  start(): void {
    const { _rings, _radar } = this.$ui;
    _rings.$Graphics.drawing.strokeColor = GRID;
    Object.assign(_radar.$Graphics.drawing, { strokeColor: LINE, fillColor: { ...LINE, a: 110 }, lineWidth: 2 });
    // The rings are the frame for the largest values, so they are drawn once with each axis at its
    // full length.
    _rings.$heroIntroductionRadar.setRadar(AXES.map(() => FULL));
    super.start();
    useTabs(this.$ui._tabs, 'heroIntroductionCollocationPrefab', (name) => this.openPage(name));
  }

  protected show(unit: { id: number }): void {
    const { _heroRaceAndName, _lihuiSpine, _imgHeroStand, _chat } = this.$ui;
    _heroRaceAndName.$heroRaceAndName.setData(unit);
    showPortrait(unit.id, _lihuiSpine, _imgHeroStand);
    _chat.getComponent<Page>('heroIntroductionChatPrefab')!.setData(unit);
    this.showStrengths(unit.id);
    // Empty until a tab has been chosen; there is no page to pass the unit to before that.
    if (this.page) this.openPage(this.page);
  }

  private showStrengths(id: number): void {
    const strengths = strengthsOf(id);
    const { PropertyMgr } = Invoke;
    // Strengths count up to 100, so a strength of 50 reaches half of `FULL`.
    this.$ui._radar.$heroIntroductionRadar.setRadar(AXES.map((axis) => (strengths[axis] * FULL) / 100));
    const rows = AXES.map((axis) => ({
      title: PropertyMgr.getPropertyText(PropertyMgr.toLowerCase(axis)),
      num: strengths[axis],
    }));
    this.$ui._data.$ScrollViewE.initScrollview(rows, 'heroIntroductionDataPrefab');
    const marks = MARKS.map(([title, axes]) => {
      const mean = axes.reduce((sum, axis) => sum + strengths[axis], 0) / axes.length;
      // Every 20 points begin a new star: strengths of 90, 50 and 40 have a mean of 60 and give 3,
      // a mean of 61 gives 4. A mean of 0 would give none, so 1 is the least. The number also
      // picks the description.
      const num = Math.max(1, Math.ceil(mean / 20));
      return { title, desc: `heroIntroduction_mark${num}`, num };
    });
    this.$ui._marks.$ScrollViewE.initScrollview(marks, 'heroIntroductionStarItemPrefab');
  }

  private openPage(name: string): void {
    this.page = name;
    const { _content } = this.$ui;
    for (const page of _content.children) page.active = false;
    Invoke.Loader.loadPrefabSingle(`mainScene/prefabs/heroIntroduction/${name}`, _content, name, (node) => {
      // Loading takes time. If a second tab is chosen meanwhile, the first page finds another name
      // here and stays hidden.
      node.parent!.active = name === this.page;
      // The unit is read on arrival, so a page that was slow to load gets the one shown by then.
      node.getComponent<Page>(name)!.setData(this.data!);
    });
  }
}
