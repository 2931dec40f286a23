import { feature, type Row } from '../../feature';

/*
 * What new players are taught: how to find and use what they own, then what the preview of features is for. Accounts
 * whose names begin with "cadet" get it.
 */

const TUTORIAL = 1;
const PREVIEW = 2;
const PREVIEW_FEATURE = 1089;
const CRATE = 2001;

const NERO = { guide_role: 'nero_guaji', mask: 1 };

const step = (id: number, saveserver: number, group: number, columns: Row): Row => ({
  id,
  saveserver,
  group,
  checking: 0,
  Essential: 0,
  type: 1,
  finger_scale: 1,
  ...columns,
});

const TALK = [
  // speaker, character, texts
  [0, 'nero_guaji', '指挥官，欢迎登舰！我是你的副官尼罗。', 'Welcome aboard, commander! I am Nero, your adjutant.'],
  [
    1,
    '21401',
    '机库里的机体都已就位，只等你下令。',
    'All units in the hangar are ready. They only wait for your orders.',
  ],
  [
    0,
    'nero_guaji',
    '出发之前，先去仓库看看舰队为你准备的补给吧。',
    'Before we set out, let us see what supplies the fleet has sent you.',
  ],
] as const;

export default feature({
  tables: {
    public: [{ name: 'guideColseLv', value: [10] }],
    guide: [
      step(101, TUTORIAL, 1, { type: 2, content: 1, mask: 1 }),
      step(102, TUTORIAL, 2, {
        ...NERO,
        Essential: 1,
        ui: 'basePrefab',
        finger: '_btnWarehouse',
        content: 'guide_bag',
        text_pos: [0, -90, 0, 0],
        key_area: [-48, -311, 100, 98, 0],
        nextCondition: 'openUIComplete://bagPrefab',
      }),
      step(103, TUTORIAL, 2, {
        ...NERO,
        ui: 'bagPrefab',
        finger: `_items,$listQuery,_imgColor,id,${CRATE}`,
        move: 1,
        content: 'guide_crate',
        text_pos: [0, -130, 0, 0],
        nextCondition: 'openUIComplete://itemUse',
      }),
      step(104, TUTORIAL, 2, {
        ui: 'itemUse',
        finger: '_btnUse',
        nextCondition: 'openUIComplete://getItems',
      }),
      step(105, TUTORIAL, 2, { type: 8, nextCondition: 'closeUI://getItems' }),
      step(106, TUTORIAL, 3, {
        ...NERO,
        ui: 'bagPrefab',
        finger: '_btnBack',
        content: 'guide_back',
        text_pos: [500, 90, 1, 0],
        key_area: [48, 324, 70, 70, 1],
        nextCondition: 'closeUI://bagPrefab',
      }),
      step(107, TUTORIAL, 4, { type: 5, cmd: `guide_cmd_unlock_${PREVIEW_FEATURE}` }),
      step(108, TUTORIAL, 4, { cmd: 'guide_end' }),

      step(201, PREVIEW, 1, {
        ...NERO,
        ui: 'basePrefab',
        finger: '_btnGamePreview',
        content: 'guide_preview',
        text_pos: [440, 60, 1, 0],
        nextCondition: 'openUIComplete://gamePreview',
      }),
      step(202, PREVIEW, 2, { type: 5, cmd: 'guideHelp:1', delay: 600 }),
      step(203, PREVIEW, 2, { cmd: 'guide_end' }),
    ],
    event_guide: [{ id: PREVIEW, systeam_open_id: PREVIEW_FEATURE, event: '', guide_id: 201 }],
    guide_talk: TALK.map(([pos, character], i) => ({
      talk: 1,
      desc: `guide_talk_${i}`,
      pos,
      npc_spine_left: pos === 0 ? character : '',
      npc_spine_right: pos === 1 ? character : '',
    })),
  },

  texts: {
    ...Object.fromEntries(TALK.map(([, , cn, en], i) => [`guide_talk_${i}`, [cn, en]])),
    guide_bag: [
      '你的一切物资都存放在<color=#ffd27a>仓库</color>里。',
      'All that you own is kept in the <color=#ffd27a>storage</color>.',
    ],
    guide_crate: [
      '这是舰队送来的<color=#ffd27a>补给箱</color>，打开看看！',
      'A <color=#ffd27a>supply crate</color> from the fleet. Open it!',
    ],
    guide_back: ['收获不错！回到基地吧。', 'Not bad! Let us return to the base.'],
    guide_preview: [
      '完成任务就能提前开放新功能，在<color=#ffd27a>功能预告</color>里可以看到它们。',
      'Missions open new features. <color=#ffd27a>Coming up</color> shows which.',
    ],
    guide_next: ['点击继续 ▶', 'Tap to go on ▶'],
    guide_skip: ['跳过', 'Skip'],
  },
});
