/**
 * A piece of music. Its parts are of eight bars each, and `form` says in which order they follow; then it begins again.
 * Notes are steps of the scale, the eighth one an octave above the first, and go on from 9 with a, b, c…
 */
export interface Track {
  /** Beats a minute, four of them to a bar. */
  pace: number;
  /** Its first note, in half tones from the middle C. */
  key: number;
  scale: readonly number[];
  /** How the tune sounds: how much of each overtone, and how fast it dies away. */
  voice: { overtones: readonly number[]; fade: number };
  /** What goes on below the tune, eight notes a bar, of the chord's four: a rest where there is none. */
  figure: string;
  form: string;
  parts: Readonly<Record<string, { chords: string; tune: string }>>;
  /** Drum, snare and hiss, sixteen to a bar. */
  beat?: readonly [drum: string, snare: string, hiss: string];
}

const MAJOR = [0, 2, 4, 5, 7, 9, 11];
const MINOR = [0, 2, 3, 5, 7, 8, 10];
const BRIGHT_MINOR = [0, 2, 3, 5, 7, 9, 10];

const BELL = { overtones: [1, 0, 0.35, 0, 0.12], fade: 2.6 };
const FLUTE = { overtones: [1, 0.25, 0.08], fade: 1.1 };
const STRING = { overtones: [1, 0.5, 0.33, 0.25, 0.2], fade: 1.6 };
const HORN = { overtones: [0.8, 1, 0.7, 0.4, 0.2], fade: 1.8 };

export const HOME: Track = {
  pace: 92,
  key: 0,
  scale: MAJOR,
  voice: BELL,
  figure: '1.3.4.3.',
  form: 'ABA',
  parts: {
    A: {
      chords: '15641541',
      tune: 'c...a... 9...5.7. 8...a... b.a.8... c...a.c. d.c.9... 8.9.b.a. a...8...',
    },
    B: {
      chords: '63412645',
      tune: 'a.a.9.8. 7...a... 8.8.b.a. a...c... d.b.d... d.a.8... b.8.6.8. 9...7...',
    },
  },
};

const UNITS: Track = {
  pace: 96,
  key: 5,
  scale: MAJOR,
  voice: FLUTE,
  figure: '1..3..4.',
  form: 'ABA',
  parts: {
    A: {
      chords: '14156425',
      tune: '5.8.c... d...b.a. a.c.a.8. 9....... a.9.8.a. b...d.c. b.a.9... 7.......',
    },
    B: {
      chords: '42514251',
      tune: 'b.d.f... d...b... c.b.9.b. a....... b.a.8.6. 9...b.a. 9.7.9... 8.......',
    },
  },
};

const READY: Track = {
  pace: 112,
  key: 2,
  scale: MINOR,
  voice: STRING,
  figure: '11.1.11.',
  form: 'AABA',
  parts: {
    A: {
      chords: '11661155',
      tune: '8....... ....9.a. 8....... ....6.7. 8...a... c...b.a. 9....... ........',
    },
    B: {
      chords: '44113375',
      tune: 'b...d... b.a.9.8. a...c... a.9.8... c...a... c.d.e... d...b... 9...7...',
    },
  },
  beat: ['x.......x.......', '..............xx', ''],
};

const CHALLENGE: Track = {
  pace: 120,
  key: -3,
  scale: BRIGHT_MINOR,
  voice: BELL,
  figure: '1.2.4.2.',
  form: 'ABAB',
  parts: {
    A: {
      chords: '14141474',
      tune: 'c..a..8. d..b..8. c..a..c. b....... c..a..8. d..f..d. e..b..9. 8.......',
    },
    B: {
      chords: '33774415',
      tune: 'a.c.e... c...a... 9.b.e... b...9... 8.b.d... b.a.9... 8.......  5.7.9...',
    },
  },
  beat: ['x.....x...x.....', '', '..x...x...x...x.'],
};

const ARENA: Track = {
  pace: 126,
  key: -2,
  scale: MAJOR,
  voice: HORN,
  figure: '1.1.3.1.',
  form: 'AABA',
  parts: {
    A: {
      chords: '11441155',
      tune: '5.5.8... 8.9.a... b.b.a.9. 8...6... 5.5.8... a.9.a.c. 9...b.9. 7...5...',
    },
    B: {
      chords: '66332255',
      tune: 'd...c.a. 8...a... c...b.a. 7...a... b...a.9. 6...9... 9.9.a.b. c...7...',
    },
  },
  beat: ['x.......x.......', '....x.xx....x.x.', ''],
};

const ADVENTURE: Track = {
  pace: 116,
  key: 7,
  scale: MAJOR,
  voice: FLUTE,
  figure: '1.4.3.4.',
  form: 'AABA',
  parts: {
    A: {
      chords: '14151451',
      tune: '8.9.a.c. d.c.a.8. a.c.a.9. 9....... 8.9.a.c. d.f.d.b. 9.b.a.9. 8.......',
    },
    B: {
      chords: '64156425',
      tune: '8.a.d... f.d.b... c.a.8.a. 9...7... 8.a.d.c. d.b.8... b.a.9.6. 7...9...',
    },
  },
  beat: ['x.......x..x....', '', '....x.......x...'],
};

const AGAINST_COMPUTER: Track = {
  pace: 144,
  key: 4,
  scale: MINOR,
  voice: STRING,
  figure: '11311131',
  form: 'AABAB',
  parts: {
    A: {
      chords: '11667755',
      tune: '8...8.9. a.9.8.5. 8...a... c.b.a... b...b.a. 9.b.e... c.b.9... 7.9.c...',
    },
    B: {
      chords: '44113755',
      tune: 'd...b.d. f...d... c...a.c. f...c... e.c.a.c. b.9.7.9. c...b.9. 7.......',
    },
  },
  beat: ['x...x...x...x...', '....x.......x...', 'x.x.x.x.x.x.x.x.'],
};

const AGAINST_PLAYERS: Track = {
  pace: 152,
  key: -1,
  scale: MINOR,
  voice: HORN,
  figure: '1.11.111',
  form: 'ABABA',
  parts: {
    A: {
      chords: '11336677',
      tune: 'c.c.8.8. a.9.8... e.e.a.a. c.b.a... d.d.8.8. c.b.a.8. b...9... 7.8.9...',
    },
    B: {
      chords: '66771155',
      tune: 'f...d.8. a...d... e...b.9. b...e... f.e.c.a. 8.a.c... b.9.7.9. c.......',
    },
  },
  beat: ['x..x..x.x..x..x.', '....x.......x..x', '..x...x...x...x.'],
};

/** By the names of their files; what isn't listed sounds like `HOME`. */
export const TRACKS: Readonly<Record<string, Track>> = {
  bgm_hero: UNITS,
  bgm_battle_ready: READY,
  bgm_challenge: CHALLENGE,
  bgm_arena: ARENA,
  bgm_adventure: ADVENTURE,
  bgm_battlePve: AGAINST_COMPUTER,
  bgm_battlePvp: AGAINST_PLAYERS,
};
