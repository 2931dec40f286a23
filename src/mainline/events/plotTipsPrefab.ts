import { asWritten, type Written } from '@/core/written';
import '@/core/AudioMgr';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, hex, type Node, rgba, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { playerName } from '@/player/playerName';
import { Diza } from '@/ui/screens/Diza';
import '@/ui/widgets/KVRichText';
import { offerFirstPay } from '../screens/firstPayOffer';
import { shakeNode } from './shakeNode';
import { isNamed, offsetOf, type PlotTips, type TalkLine, talkRows, typedParts } from './storyTalk';

const BACKGROUNDS = '$bundleRes/public/bg/';
const INSETS = '$bundleRes/public/plotChartlet/';
const FIGURES = '$bundleBattle/spine/heroSpine/';
const FADE = 0.3;
const SLIDE = 0.2;
const HOST_MENU = 150;
const SILENT = hex('#7d7d7d');
/** The whole talk shakes harder than one speaker, but never shows what lies beneath. */
const QUAKE = { amp: 4, maxY: 35 };

/** The two speakers: their nodes, what their line says of them, and on which side of the window they stand. */
const SIDES = [
  {
    pos: 0,
    side: -1,
    figure: '_halfPic_Left',
    marker: '_img_plot_left',
    label: '_img_plot_left_name',
    bubble: '_spine_Left_emoji',
    bubbleAt: { x: -110, y: 264 },
    name: 'npc_name_left',
    spine: 'npc_spine_left',
    offset: 'offset_left',
    feel: 'npc_feel_left',
    feelOffset: 'npc_feel_offset_left',
  },
  {
    pos: 1,
    side: 1,
    figure: '_halfPic_Right',
    marker: '_img_plot_right',
    label: '_img_plot_right_name',
    bubble: '_spine_Right_emoji',
    bubbleAt: { x: 150, y: 264 },
    name: 'npc_name_right',
    spine: 'npc_spine_right',
    offset: 'offset_right',
    feel: 'npc_feel_right',
    feelOffset: 'npc_feel_offset_right',
  },
] as const;
type Side = (typeof SIDES)[number];

/** A talk of the story, line by line: a tap goes on, and at the end it hands over to whoever opened it. */
@component('plotTipsPrefab')
export class plotTipsPrefab extends Diza {
  readonly roleAlignX = 300;
  readonly plotTxtCodeTime = 0.05;
  readonly emojiCfg: Record<string, number> = { gantanhao: 1, wenhao: 2, liuhan: 3, shengqi: 4, heixian: 5 };

  /** The number of the line that comes next. */
  record_Id = 1;
  rows: TalkLine[] = [];
  leftHalfPos = [0, 0];
  rightHalfPos = [0, 0];
  plotTipsBgUrl = '';
  plotTxtList: string[] = [];
  plotTxtIndex = 0;
  plotTxtShowing = false;
  isAllowTouch = false;
  waitClose = false;
  private record: PlotTips | null = null;

  setData(record: PlotTips): void {
    this.record = record;
  }

  onLoad(): void {
    VLWChatSDKHelper.specialNodeRightSapce(this.$ui._img_jump_btn, HOST_MENU);
  }

  start(): void {
    const { _img_plot_bottom, _halfPic_Left, _halfPic_Right, _node_shakeNode, _blackLayer } = this.$ui;
    this.rows = this.record ? talkRows(this.record) : [];
    this.updatePlotBackground();
    for (const node of [_img_plot_bottom, _halfPic_Left, _halfPic_Right]) fadeIn(node);
    _blackLayer.active = false;
    _node_shakeNode.active = false;
    this.scheduleOnce(this.layOut);
  }

  private layOut(): void {
    const { _node_shakeNode, _halfPic_Left, _halfPic_Right } = this.$ui;
    _node_shakeNode.active = true;
    const x = view.width / 2 - this.roleAlignX;
    this.leftHalfPos = [-x, _halfPic_Left.y];
    this.rightHalfPos = [x, _halfPic_Right.y];
    this.isAllowTouch = true;
    this.updateNextPlot();
  }

  /** The player may also leave amid a line. After its end, another talk may be speaking already. */
  onDestroy(): void {
    if (!this.waitClose) Invoke.AudioMgr.stopStorySound();
  }

  // ---- A line

  updateNextPlot(): void {
    if (this.waitClose) return;
    const line = this.rowOf(this.record_Id);
    Invoke.AudioMgr.stopStorySound();
    this.calmDown();
    if (line) this.showLine(line);
    else this.exitAction();
    this.record_Id++;
  }

  private rowOf(order: number): TalkLine | undefined {
    return this.rows.find(({ order_id }) => Number(order_id) === order);
  }

  /** What still shakes or slides belongs to the last line. */
  private calmDown(): void {
    const { _btnClose } = this.$ui;
    stopTweens(_btnClose);
    _btnClose.setPosition(0, 0);
    for (const { figure, bubble } of SIDES) {
      for (const node of [this.$ui[figure], this.$ui[bubble]]) {
        stopTweens(node);
        node.active = false;
      }
      this.$ui[bubble].opacity = 255;
    }
  }

  private showLine(line: TalkLine): void {
    this.updatePlotBackground();
    this.showInset(line);
    if (line.shack && SIDES.every(({ spine }) => !isNamed(line[spine]))) this.quake();
    for (const side of SIDES) {
      if (isNamed(line[side.spine])) this.showSpeaker(line, side);
      const isSpeaking = line.pos === side.pos;
      this.$ui[side.marker].active = isSpeaking;
      this.$ui[side.figure].$Skeleton.color = isSpeaking ? rgba() : SILENT;
      this.$ui[side.label].$i18nLabel.init(line[side.name], [asWritten(nickname())]);
      this.showFeeling(line, side);
    }
    this.plotTextInit(line.desc);
    if (line.audio) Invoke.AudioMgr.playStorySound(line.audio);
  }

  updatePlotBackground(): void {
    const { _imgBg, _txt_plot_text } = this.$ui;
    const picture = this.rowOf(this.record_Id)?.talk_pic;
    _imgBg.active = Boolean(picture);
    const url = BACKGROUNDS + picture;
    if (picture && url !== this.plotTipsBgUrl) {
      this.plotTipsBgUrl = url;
      logger.log('plotTipsPrefab', 'background', url);
      Invoke.Loader.loadSpriteFrame(url, _imgBg.$Sprite, undefined, undefined, true);
    }
    _txt_plot_text.$KVRichText.maxWidth = _txt_plot_text.parent!.width;
  }

  private showInset({ plot_pic }: TalkLine): void {
    const { _img_plotChartlet } = this.$ui;
    if (plot_pic) Invoke.Loader.loadSpriteFrame(INSETS + plot_pic, _img_plotChartlet.$Sprite);
    stopTweens(_img_plotChartlet);
    tween(_img_plotChartlet)
      .to(1, { opacity: plot_pic ? 255 : 0 })
      .start();
  }

  private showSpeaker(line: TalkLine, { pos, side, figure, spine, offset }: Side): void {
    const node = this.$ui[figure];
    const [restX = 0, y = 0] = side < 0 ? this.leftHalfPos : this.rightHalfPos;
    node.active = true;
    Invoke.Loader.loadSpineSkeleton(FIGURES + line[spine], node.$Skeleton, () =>
      node.$Skeleton.setAnimation(0, 'idle', true),
    );
    const x = restX + offsetOf(line[offset]).x;
    node.setPosition(x, y);
    if (line.pos !== pos) return;
    if (line.shack) this.quake();
    if (line.npc_insert) {
      node.x = restX + (side * view.width) / 2;
      tween(node)
        .to(SLIDE, { x })
        .call(() => line.npc_shack && shakeNode(node))
        .start();
    } else if (line.npc_shack) shakeNode(node);
  }

  private quake(): void {
    shakeNode(this.$ui._btnClose, QUAKE);
  }

  private showFeeling(line: TalkLine, { bubble, bubbleAt, feel, feelOffset }: Side): void {
    const kind = this.emojiCfg[line[feel]];
    if (!kind) return;
    const node = this.$ui[bubble];
    const { x, y } = offsetOf(line[feelOffset]);
    node.setPosition(bubbleAt.x + x, bubbleAt.y + y);
    node.active = true;
    node.$Skeleton.setAnimation(0, `run${kind}`);
    const stand = node.$Skeleton.addAnimation(0, `stand${kind}`);
    if (stand) stand.onComplete = () => fadeOut(node);
    Invoke.AudioMgr.playSound('plotRoleFeel');
  }

  // ---- Its text appears like typed

  plotTextInit(key: string): void {
    this.plotTxtList = typedParts(Invoke.i18n._getLabel(key, [asWritten(nickname())], true));
    this.plotTxtIndex = 0;
    this.plotTxtShowing = true;
    this.$ui._txt_plot_text.$KVRichText.string = '';
    this.schedule(this.showPlotText, this.plotTxtCodeTime);
  }

  showPlotText(): void {
    const { length } = this.plotTxtList;
    this.plotTxtIndex = this.plotTxtShowing ? this.plotTxtIndex + 1 : length;
    this.$ui._txt_plot_text.$KVRichText.string = this.plotTxtList.slice(0, this.plotTxtIndex).join('');
    if (this.plotTxtIndex < length) return;
    this.plotTxtShowing = false;
    this.unschedule(this.showPlotText);
  }

  _onBtnCloseTouchEnd(): void {
    if (!this.isAllowTouch) return;
    if (this.plotTxtShowing) {
      this.plotTxtShowing = false;
      this.showPlotText();
    } else this.updateNextPlot();
  }

  // ---- The end

  _onImg_jump_btnTouchEnd(): void {
    if (this.isAllowTouch) this.exitAction();
  }

  exitAction(): void {
    if (this.waitClose) return;
    this.waitClose = true;
    this.unschedule(this.showPlotText);
    Invoke.AudioMgr.stopStorySound();
    const { _blackLayer, _node_shakeNode } = this.$ui;
    Object.assign(_blackLayer, { active: true, opacity: 0 });
    _node_shakeNode.active = false;
    tween(_blackLayer)
      .to(FADE, { opacity: 255 })
      .delay(FADE)
      .call(() => this.handOver())
      .start();
  }

  @isComponentValid()
  private handOver(): void {
    const { endEvent, isEmbattle } = this.record ?? {};
    try {
      endEvent?.();
    } finally {
      if (!isEmbattle) {
        this.passChapterShowFirstRecharge();
        this.node.destroy();
      }
    }
  }

  passChapterShowFirstRecharge(): void {
    offerFirstPay();
  }
}

const nickname = (): Written => playerName(Invoke.userData.getUserInfo().nickname);

/** Also when the node itself is moved meanwhile. */
function fadeIn(node: Node): void {
  node.opacity = 0;
  tween(node.$UIOpacity).to(FADE, { opacity: 255 }, 'cubicIn').start();
}

/** A bubble that has been seen goes, and is ready for the next line. */
function fadeOut(node: Node): void {
  if (!node.isValid) return;
  tween(node).delay(0.3).to(0.2, { opacity: 0 }).set({ opacity: 255, active: false }).start();
}
