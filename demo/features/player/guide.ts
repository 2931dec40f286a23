import { feature, type Row } from '../../feature';

/*
 * What beginners are taught: to fight, to recruit, to place and to raise a unit. Later, when it opens, what the preview
 * of features is for.
 */

const TUTORIAL = 1;
const PREVIEW = 2;
const PREVIEW_FEATURE = 1089;
/** Whom the first draw brings. */
const RECRUIT = 21401;
const WON = 'guide_battle_win_1';

type Step = Row & { group: number };

const NERO = { guide_role: 'nero_guaji', mask: 1 };
/** Where the adjutant speaks, seen from the middle of the screen. */
const LEFT = [-240, 90, 0, 0];
const MIDDLE = [0, 60, 0, 0];

/** Points at something in a screen until the event comes. */
const point = (group: number, ui: string, finger: string, nextCondition: string, more: Row = {}): Step => ({
  group,
  ui,
  finger,
  nextCondition,
  mask: 1,
  ...more,
});
const say = (content: string, text_pos: readonly number[] = MIDDLE): Row => ({ ...NERO, content, text_pos });
const opens = (screen: string): string => `openUIComplete://${screen}`;
const closes = (screen: string): string => `closeUI://${screen}`;
/** Who left in the middle of the group goes on so many steps further; all others pass it by. */
const resume = (group: number, steps: number): Step => ({ group, type: 5, Essential: 1, steps });
/** A group begins in the city, also when it is taken up again. */
const fromCity = (group: number, finger: string, screen: string, content: string): Step[] => [
  resume(group, 1),
  { group, type: 5, cmd: 'guide_cmd_to_base' },
  point(group, 'basePrefab', finger, opens(screen), say(content)),
];

const battle = (group: number, content: string): Step[] => [
  point(group, 'embattle', '_btn_go_battle', 'netMsg://on_battle', say(content, LEFT)),
  { group, type: 8, nextCondition: WON },
];

const STEPS: readonly Step[] = [
  { group: 1, type: 2, content: 1, mask: 1 },

  ...fromCity(2, '_btnReversi', 'mainLinePrefab', 'guide_campaign'),
  point(2, 'mainLinePrefab', '_btnGo', opens('embattle'), say('guide_setOut')),
  ...battle(2, 'guide_fight'),

  ...fromCity(3, '_btnBuild', 'buildPrefab', 'guide_recruit'),
  point(3, 'buildPrefab', '_wishOne', 'netResponse://game.luckyDrawHandler.operation', {
    ...say('guide_draw', LEFT),
    fingerFather: 'prefab:buildSenior',
  }),
  // Nobody has a second free draw to see the cards again.
  resume(4, 3),
  { group: 4, type: 8, nextCondition: opens('buildCardPrefab') },
  point(4, 'buildCardPrefab', '_qure', closes('buildCardPrefab')),

  ...fromCity(5, '_btnFormation', 'formation', 'guide_formation'),
  point(5, 'formation', '_scrollviewHero,1,formationHero', opens('embattle'), {
    ...say('guide_queue', [330, 60, 0, 0]),
    fingerFather: 'prefab:formationItem',
  }),
  point(5, 'embattle', `_scrollviewMecha,$listQuery,_imgTouch,id,${RECRUIT}`, '', {
    ...say('guide_place', LEFT),
    fingerFather: 'prefab:embattleHeroSelect',
  }),
  point(5, 'embattle', '_btn_save_formation', closes('embattle')),

  ...fromCity(6, '_btnJijia', 'varkonPrefab', 'guide_units'),
  point(6, 'varkonPrefab', '_btn_develop', ''),
  point(6, 'varkonPrefab', '_btn_upgrade', 'netResponse://game.heroHandler.heroUpLevel', {
    ...say('guide_raise', LEFT),
    fingerFather: 'prefab:varkonHeroDataPrefab',
  }),
  { group: 6, ...say('guide_raised', LEFT) },

  ...fromCity(7, '_btnReversi', 'mainLinePrefab', 'guide_onward'),
  point(7, 'mainLinePrefab', '_btnGo', opens('embattle')),
  ...battle(7, 'guide_together'),
  { group: 8, ...say('guide_free') },
];

const rowOf =
  (saveserver: number, first: number) =>
  ({ steps, ...step }: Step, i: number) => ({
    id: first + i,
    saveserver,
    checking: 0,
    Essential: 0,
    type: 1,
    finger_scale: 1,
    cmd: steps ? `goto:${first + i + Number(steps)}` : '',
    ...step,
  });

const TALK = [
  ['指挥官，欢迎登舰！我是你的副官尼罗。', 'Welcome aboard, commander! I am Nero, your adjutant.'],
  [
    '晨星港外有掠夺者，航道被切断了。机体已经就位。',
    'Raiders have cut the lane off Morningstar Port. Our units stand ready.',
  ],
  ['那就让他们见识一下你的舰队。出发吧！', 'Then let us show them your fleet. We set out!'],
] as const;

export default feature({
  tables: {
    public: [{ name: 'guideColseLv', value: [10] }],
    guide: [
      ...[...STEPS, { group: 8, cmd: 'guide_end' }].map(rowOf(TUTORIAL, 101)),
      ...[
        point(1, 'basePrefab', '_btnGamePreview', opens('gamePreview'), say('guide_preview')),
        { group: 2, type: 5, cmd: 'guideHelp:1', delay: 600 },
        { group: 2, cmd: 'guide_end' },
      ].map(rowOf(PREVIEW, 201)),
    ],
    event_guide: [{ id: PREVIEW, systeam_open_id: PREVIEW_FEATURE, event: '', guide_id: 201 }],
    guide_talk: TALK.map((_, i) => ({
      talk: 1,
      desc: `guide_talk_${i}`,
      pos: 0,
      npc_spine_left: 'nero_guaji',
      npc_spine_right: '',
    })),
  },

  texts: {
    ...Object.fromEntries(TALK.map((text, i) => [`guide_talk_${i}`, text])),
    guide_campaign: [
      '战斗从<color=#ffd27a>主线</color>开始。',
      'All battles begin with the <color=#ffd27a>campaign</color>.',
    ],
    guide_setOut: [
      '下一关就在眼前，<color=#ffd27a>出击</color>！',
      'The next stage lies ahead. <color=#ffd27a>Set out</color>!',
    ],
    guide_fight: ['你的战力高于推荐战力，放心开战吧。', 'Your power is above what is recommended. Go ahead!'],
    guide_recruit: [
      '漂亮的首胜！现在去<color=#ffd27a>招募</color>新的伙伴。',
      'A fine first victory! Now <color=#ffd27a>recruit</color> a new unit.',
    ],
    guide_draw: ['今天的第一次招募是免费的。', 'The first draw of the day is free.'],
    guide_formation: [
      '让霜狼加入<color=#ffd27a>阵容</color>吧。',
      'Let Frostwolf join your <color=#ffd27a>line-up</color>.',
    ],
    guide_queue: ['这里还有空位，点击它。', 'A place is free here. Tap it.'],
    guide_place: ['点击机体，它就会进入空位。', 'Tap a unit, and it takes a free place.'],
    guide_units: [
      '它的等级还很低，去<color=#ffd27a>机体</color>里强化它。',
      'Its level is still low. Raise it among your <color=#ffd27a>units</color>.',
    ],
    guide_raise: ['能量和金币能提升机体等级。', 'Energy and gold raise the level of a unit.'],
    guide_raised: ['升级成功，战力也随之提高。', 'Well done! Its power has risen, too.'],
    guide_onward: ['带上霜狼，继续前进！', 'Take Frostwolf along, and onward!'],
    guide_together: ['四台机体齐上阵，出击！', 'Four units together. To battle!'],
    guide_free: [
      '之后由你来指挥。<color=#ffd27a>主线</color>上总写着下一关，升级会不断开放新的玩法。',
      'From here on you lead. The <color=#ffd27a>campaign</color> always names the next stage, and new levels open new things to do.',
    ],
    guide_preview: [
      '<color=#ffd27a>功能预告</color>里写着接下来开放的功能，完成途中的任务还有奖励。',
      '<color=#ffd27a>Coming up</color> shows what opens next, and the tasks on the way bring rewards.',
    ],
  },
});
