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
    heroPart_02: ['点击零件箱，发射抓钩。', 'Tap the box to fire the claw at it.'],
    heroPart_03: [
      '每抓到一件东西，进度都会增加。进度满后，剩下的零件会自己飞来。',
      'Whatever you catch fills the bar. Once it is full, the parts that are left come by themselves.',
    ],
    heroPart_08: ['抓到了！点击这里，更快收回。', 'Got it! Press here to pull it in faster.'],
  },
});
