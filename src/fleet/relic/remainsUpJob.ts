import '@/player/Reminder';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import {
  ALL_JOBS,
  getJobAttrShowListByJob,
  getJobLevelLimit,
  getJobMax,
  getLevelByJob,
  getUpJobLevCost,
  JOBS,
  type JobAttrLine,
  jobLevUpgrade,
} from './relicJobs';

const ICONS = '$bundleRes/public/itemIconMin/';
const [ENOUGH, SHORT] = ['#48D835', '#C51B19'];

/** The levels of the jobs: they strengthen the units of a job, and that of all jobs every unit. */
@component('remainsUpJob')
export class remainsUpJob extends Popup {
  curJob = 3;

  start(): void {
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    for (const job of JOBS) {
      this.$ui[`_labLv${job}`].$Label.string = `Lv.${getLevelByJob(job)}`;
      this.$ui[`_nodeRed${job}`].$Reminder.refreshReminder(Red.remainsJobRedByJob, job);
    }
    this.showJob(this.curJob);
  }

  private select(job: number): void {
    this.curJob = job;
    this.updateUI();
  }

  private showJob(job: number): void {
    const { _jobSelect, _labJobName, _labTotalLv0, _labTotalLv1, _btnUp, _imgNext, _labMax, _nodeCost } = this.$ui;
    const level = getLevelByJob(job);
    const isComplete = level >= getJobMax(job);
    _jobSelect.position = this.$ui[`_job${job}`].position;
    _labJobName.$i18nLabel.init(`1_remainsJob_${job}`);
    _labTotalLv0.$Label.string = `Lv.${level}`;
    _labTotalLv1.$Label.string = `Lv.${level + 1}`;
    _btnUp.$Reminder.refreshReminder(Red.remainsJobRedByJob, job);
    _labMax.active = isComplete;
    _imgNext.active = _labTotalLv1.active = _nodeCost.active = !isComplete;
    if (!isComplete) this.showCost(job, level);
    this.showAttrs(job, isComplete);
  }

  private showCost(job: number, level: number): void {
    const { _labJob0UpLimit, _richCost } = this.$ui;
    _labJob0UpLimit.active = job === ALL_JOBS;
    if (job === ALL_JOBS) _labJob0UpLimit.$i18nLabel.init('1_remains_9', [`${level + 1}`]);
    const cost = getUpJobLevCost(job);
    _richCost.active = cost.length > 0;
    if (cost.length === 0) return;
    const pictures = cost.map(({ id }) => `${Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? ''}`);
    Invoke.Loader.loadRichtextImageAtlas(_richCost.$RichText, ICONS, pictures);
    _richCost.$i18nLabel.init('1_remains_5', [cost.map((item, i) => inWords(item, pictures[i])).join('')]);
  }

  private showAttrs(job: number, isComplete: boolean): void {
    const next = isComplete ? [] : getJobAttrShowListByJob(job, true);
    this.$ui._scrollviewAttr0.$ScrollViewE.setDefaultItemDatas<JobAttrLine>(getJobAttrShowListByJob(job), {
      cbUpdateUI({ $ui }, { iconPath, attrName, attrNameParam, attrVal }, index) {
        Invoke.Loader.loadSpriteFrame(iconPath, $ui._sprAttr.$Sprite);
        $ui._labAttrName.$i18nLabel.init(attrName, attrNameParam);
        $ui._labAttrValue.$Label.string = `+${attrVal}`;
        const grown = next[index];
        $ui._addIcon.active = $ui._labAttrNextValue.active = grown !== undefined;
        if (grown) $ui._labAttrNextValue.$Label.string = `+${grown.attrVal}`;
      },
    });
  }

  _onBtnUpTouchEnd(): void {
    const job = this.curJob;
    const level = getLevelByJob(job);
    const limit = getJobLevelLimit(job);
    if (level >= limit) {
      if (job === ALL_JOBS && level < getJobMax(job)) TooltipText.i18nShow('1_remains_9', [`${level + 1}`]);
      else TooltipText.i18nShow('1_remains_8', [`${limit}`]);
    } else if (!itemInfoPrefab.checkCountShow(getUpJobLevCost(job))) jobLevUpgrade({ job }, () => this.updateUI());
  }

  _onJob0TouchEnd(): void {
    this.select(0);
  }

  _onJob1TouchEnd(): void {
    this.select(1);
  }

  _onJob2TouchEnd(): void {
    this.select(2);
  }

  _onJob3TouchEnd(): void {
    this.select(3);
  }

  _onJob4TouchEnd(): void {
    this.select(4);
  }

  _onJob5TouchEnd(): void {
    this.select(5);
  }

  _onBtn_helpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: '1_remains_6', isI18nText: true });
  }
}

function inWords({ id, num }: ItemAmount, picture: string): string {
  const owned = Invoke.Bag.getPropertyCount(id);
  const icon = `<img src="${picture}" width=30 height=30 align=center offset=0 click="item_info" param="${id}"/>`;
  return `${icon}<color=${owned >= num ? ENOUGH : SHORT}>${owned}</color>/${num}  `;
}
