import { feature, type Row } from '../../feature';

/*
 * What is told between the events of the main line.
 */

interface Line {
  /** 0: the left one speaks, 1: the right one. */
  pos: 0 | 1;
  cn: string;
  en: string;
  more?: Row;
}

const SCENES = ['hangar', 'orbit', 'ruins'];
/** The two who talk: the text keys of their names, and their skeletons. */
const LEFT = { npc_name_left: 'talk_aide', npc_spine_left: 'nero_guaji' };
const RIGHT = { npc_name_right: 'talk_voice', npc_spine_right: '21403' };

const TALKS: Record<number, readonly Line[]> = {
  101: [
    {
      pos: 0,
      cn: '{0}，前哨的信号恢复了，但对方不是我们的人。',
      en: '{0}, the outpost answers again, but not in our voice.',
    },
    {
      pos: 1,
      cn: '你们来得太晚了，这片航道已经属于我们。',
      en: 'You are late. This lane is ours now.',
      more: { npc_insert: 1, npc_feel_right: 'shengqi', shack: 1 },
    },
    {
      pos: 0,
      cn: '……那就让他们看看，谁才是这里的主人。',
      en: '… Then let us show them whose home this is.',
      more: { npc_feel_left: 'gantanhao', plot_pic: 'outpost' },
    },
  ],
  102: [
    {
      pos: 0,
      cn: '残骸里有一段加密日志，署名是你的名字，{0}。',
      en: 'There is a sealed log in the wreck, and it is signed with your name, {0}.',
      more: { npc_feel_left: 'wenhao' },
    },
    {
      pos: 0,
      cn: '先带回去解读吧，敌人的增援已经在路上了。',
      en: 'Let us read it at home. Their reinforcements are on the way.',
      more: { npc_feel_left: 'liuhan' },
    },
  ],
  103: [
    {
      pos: 0,
      cn: '日志解开了，{0}。它写于很久以后的某一天。',
      en: 'The log is open, {0}. It was written on a day that is still far ahead.',
      more: { npc_feel_left: 'gantanhao' },
    },
    { pos: 0, cn: '上面只有一句话：“别让大门关上。”', en: 'It holds a single line: “Keep the gate open.”' },
  ],
  104: [
    { pos: 0, cn: '最后的防线也打通了，大门仍然开着。', en: 'The last line has fallen, and the gate is still open.' },
    {
      pos: 0,
      cn: '{0}，现在该由你写下那段日志了。',
      en: 'Now it is for you to write that log, {0}.',
      more: { npc_feel_left: 'wenhao' },
    },
  ],
};

const lines = Object.entries(TALKS).flatMap(([id, talk]) =>
  talk.map((line, i) => ({ id: Number(id), order: i + 1, line })),
);

export default feature({
  tables: {
    principal_talk: lines.map(({ id, order, line: { pos, more } }) => ({
      id,
      order_id: order,
      talk_pic: SCENES[id % SCENES.length],
      plot_pic: '',
      pos,
      ...LEFT,
      ...(order > 1 && id === 101 ? RIGHT : { npc_name_right: '', npc_spine_right: '0' }),
      desc: `talk_${id}_${order}`,
      audio: '',
      shack: 0,
      npc_shack: 0,
      npc_insert: 0,
      offset_left: '',
      offset_right: '',
      npc_feel_left: '0',
      npc_feel_right: '0',
      npc_feel_offset_left: '',
      npc_feel_offset_right: '',
      ...more,
    })),
  },
  texts: {
    ...Object.fromEntries(lines.map(({ id, order, line: { cn, en } }) => [`talk_${id}_${order}`, [cn, en]])),
    talk_aide: ['副官 · 尼罗', 'Nero, your adjutant'],
    talk_voice: ['未知信号', 'Unknown voice'],
  },
});
