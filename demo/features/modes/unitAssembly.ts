import { feature, table } from '../../feature';

/*
 * The drill of the assembly centre: the parts of a unit are fished out of a field of scrap, and then put together.
 */

/** The boxes, one for each part. */
const PARTS = [1, 2, 3, 4, 5, 6];

export default feature({
  tables: {
    heroPartConfig: table(
      ['id', 'value'],
      [
        ['claw_shoot_speed', [900]],
        ['pull_speed_addition', [50]],
      ],
    ),
    heroPart: table(
      ['id', 'name', 'icon', 'value', 'pull_speed', 'scale', 'move_speed', 'join_speed_min', 'join_speed_max'],
      [
        ...PARTS.map((id) => [id, 'box', `part${id}`, 100, 300, 9_000, 60, 60, 120] as const),
        [11, 'stone', '', 10, 200, 10_000, 30, 40, 80],
        [12, 'copper', '', 30, 260, 8_500, 45, 50, 100],
        [13, 'silver', '', 50, 320, 7_000, 70, 70, 130],
      ],
    ),
    heroPartNum: [
      { id: 1, initial_ore: [...PARTS.flatMap((id) => [id, 1]), 11, 4, 12, 3, 13, 2], join_ore: [11, 3, 12, 3, 13, 2] },
    ],
  },

  texts: {
    assembly_drill: ['组装演练', 'Assembly drill'],
    heroPart_title: ['打捞零件', 'Salvage'],
    heroPart_01: [
      '指挥官，一台机体在残骸带解体了。先把六个零件捞回来，再把它拼好吧。',
      'Commander, a unit has come apart in a field of wrecks. Let us fish out its six parts, and then put it together.',
    ],
    heroPart_02: ['点击零件箱，发射抓钩。', 'Tap the box to fire the claw at it.'],
    heroPart_03: [
      '每抓到一件东西，进度都会增加。进度满后，剩下的零件会自己飞来。',
      'Whatever you catch fills the bar. Once it is full, the parts that are left come by themselves.',
    ],
    heroPart_08: ['抓到了！按住这里，更快收回。', 'Got it! Press here to pull it in faster.'],
    heroPart_pull: ['加速收回', 'Pull'],
    heroPart_go: ['开始打捞', 'Start'],
    heroPart_leave: ['现在离开，打捞到的零件会遗失。确定离开？', 'Leave now? The parts that you have found are lost.'],
    heroPart_complete: ['零件齐了！', 'All parts are here!'],
    heroPart_next: ['下一步：把它们拼成一台机体。', 'Next: make a unit of them.'],
    heroPart_assemble: ['开始拼装', 'Put it together'],

    heroAssemble_title: ['机体拼装', 'Put it together'],
    heroAssemble_desc: ['把零件拖到机体上它所属的位置。', 'Drag each part onto its place on the unit.'],
    heroAssemble_help: [
      '按住两侧的零件，拖到机体上发光的同名部位，靠近后会自动吸附。来不及时，剩下的零件会自动装好；也可以随时点击“自动拼装”。',
      'Hold a part and drag it to the glowing place on the unit: it snaps in when it is near. What is left when the time is up is put in for you, and so it is whenever you tap “Do it for me”.',
    ],
    heroAssemble_auto: ['自动拼装', 'Do it for me'],
    heroAssemble_late: ['时间到，剩下的交给工程组', 'Time is up. The engineers do the rest'],
    heroAssemble_done: [
      '严丝合缝！它随时可以出击，指挥官。',
      'A perfect fit! This unit is ready for action, commander.',
    ],
    heroAssemble_helped: [
      '工程组搭了把手，机体已经就绪。下次试试全部亲手完成？',
      'The engineers lent a hand, and the unit is ready. Will you do it all by yourself next time?',
    ],
  },
});
