import { logger } from '@/core/Logger';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { type Component, hasPrefab, type Node } from '@/engine';
import { tellMissing } from '@/ui/screens/openScreen';
import { ActivityHelper } from './ActivityHelper';
import { ActivityTag, type ActivityType } from './activityTypes';

/** The panel of a kind of activity, and how its tab looks. */
export interface ActivityUICfgEntry {
  activityType: ActivityType;
  panelPrefab: string;
  /** The component that is told the activity; named like the prefab unless it says otherwise. */
  panelPrefabComp: string;
  /** The tab's pictures, without and with the choice on it; without them it has the container's plain look. */
  imgTab0Path?: string;
  imgTab1Path?: string;
  i18nTab?: string;
  /** The activities' `styleType` that it is for, where a kind has several looks. */
  styleType?: number;
  /** Explains the activity behind the container's help button. */
  i18nHelp?: string;
}

export type PanelLook = Partial<Omit<ActivityUICfgEntry, 'activityType' | 'panelPrefab'>>;

interface Panel extends Component {
  setActivityId?(activityId: number): void;
  renew?: () => void;
}

/** Runs once the panel is there. */
export type Shown = (panel: Node) => void;

const HEADS = 'mainScene/img/activity/head/';

/** The headline, which not all panels have, is called like the activity's tab; behind it the festival is seen. */
export function showHead(panel: Node, activityId: number): void {
  const activity = ActivityHelper.getActivityInfoById(activityId);
  const head = panel.findDescendant('head');
  if (!activity || !head) return;
  head.findDescendant('_labTitle')?.$i18nLabel.init(activity.i18nTab || activity.name);
  const picture = head.findDescendant('_headPicture');
  if (picture) Invoke.Loader.loadSpriteFrame(HEADS + ActivityTag[activity.tag], picture.$Sprite);
}

const instances = new Map<unknown, PanelTable>();

/**
 * Which panel a family of containers shows for which kind of activity. The festivals have tables of their own, such as
 * `qixiUIManager`.
 */
export abstract class PanelTable {
  readonly activityUICfg = new Map<ActivityType, ActivityUICfgEntry[]>();
  /** Begins its lines in the log. */
  protected abstract readonly label: string;

  static getInstance<T extends PanelTable>(this: new () => T): T {
    let table = instances.get(this) as T | undefined;
    if (!table) {
      table = new this();
      instances.set(this, table);
      table.initActivityUICfg();
    }
    return table;
  }

  protected initActivityUICfg(): void {}

  add(activityType: ActivityType, panelPrefab: string, look: PanelLook = {}): void {
    const panelPrefabComp = panelPrefab.slice(panelPrefab.lastIndexOf('/') + 1);
    const rows = this.activityUICfg.get(activityType) ?? [];
    this.activityUICfg.set(activityType, [...rows, { activityType, panelPrefab, panelPrefabComp, ...look }]);
  }

  /** The first look of the kind if there is none for the style. */
  getActivityUICfg(type: ActivityType, styleType?: number): ActivityUICfgEntry | null {
    const rows = this.activityUICfg.get(type) ?? [];
    const row = (styleType && rows.find((entry) => entry.styleType === styleType)) || rows[0];
    if (!row) this.complain(`活动界面未配置！！！activityType='${type}' ${this.constructor.name}.initActivityUICfg()`);
    return row ?? null;
  }

  addActivityPanel(node: Node, type: ActivityType, activityId: number, styleType?: number, shown?: Shown): void {
    const row = this.getActivityUICfg(type, styleType);
    if (!row || !hasPrefab(row.panelPrefab)) {
      tellMissing();
      return;
    }
    const { panelPrefab, panelPrefabComp: name } = row;
    LoaderManager.getInstance().loadPrefab(panelPrefab, node, (panelNode) => {
      showHead(panelNode, activityId);
      const panel = panelNode.getComponent<Panel>(name);
      if (panel) panel.renew = () => this.addActivityPanel(node, type, activityId, styleType);
      if (!panel) this.complain(`活动界面活动脚本组件失败！！！ getComponent('${name}')`);
      else if (panel.setActivityId) panel.setActivityId(activityId);
      else this.complain(`活动界面活动脚本组件设置活动id接口不存在！！！ getComponent('${name}').setActivityId()`);
      shown?.(panelNode);
    });
  }

  private complain(what: string): void {
    logger.error(this, this.label + what);
  }
}
