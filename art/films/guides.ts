/** The moving illustrations of the welcome pages. */
import { gold, palette as c } from '../../src/shared/style/palette';
import { Film, type Key } from '../kit/film';
import { at, blend, ellipse, heart, line, path, rect, sign, sparkle, star } from '../kit/svg';
import { type FriendName } from '../pieces/friends';
import { coin, gem } from '../pieces/things';
import { puppet, swing } from './puppet';

const guide = (page: number) => {
  const film = new Film(`welcome-guide-${page}`, 720, 830, 30, 120);
  const ground = ellipse(
    360,
    360,
    350,
    350,
    blend(
      [
        [0, '#FFFFFF', 0.3],
        [0.75, '#FFFFFF', 0.12],
        [1, '#FFFFFF', 0],
      ],
      'r',
    ),
  );
  film.show(film.picture(ground, 720, 720, undefined, 0.25), { x: 360, y: 430, size: swing(120, 1, 96, 103) });
  return film;
};

/** a white speech bubble, 200 x 150, with a drawing in it */
const bubble = (inner: string, tail: 'left' | 'right' = 'left') => {
  const tip = tail === 'left' ? 'M44 108L34 146L88 112Z' : 'M156 108L166 146L112 112Z';
  return (
    rect(6, 10, 188, 110, 34, c.ink, { opacity: 0.12 }) + path(tip, c.white) + rect(6, 4, 188, 110, 34, c.white) + inner
  );
};

const writing = line('M46 44H154M46 74H116', c.fog, 14);

type Popup = { x: number; y: number; from: number; size?: number; to?: number };

/** pops up, floats and goes again */
const popUp = (film: Film, drawing: string, w: number, h: number, { x, y, from, size = 100, to = 108 }: Popup) =>
  film.show(film.picture(drawing, w, h, undefined, 1.2), {
    pos: [
      [from, [x, y + 14]],
      [(from + to) / 2, [x, y - 8]],
      [to, [x, y + 6]],
    ],
    size: [
      [from, 0, 'back'],
      [from + 12, size],
      [to, size],
      [to + 9, 0],
    ],
  });

/** three friends wave and ask */
const welcome = () => {
  const film = guide(1);
  const wave = (from: number): Key[] => swing(120, 4, from, from + 20);
  puppet(film, 'polly', {
    x: 176,
    y: 720,
    scale: 1.4,
    sharp: 1.2,
    mood: 'joy',
    left: ['wave', wave(-20)],
    right: 'hip',
  });
  puppet(film, 'max', {
    x: 544,
    y: 720,
    scale: 1.4,
    sharp: 1.2,
    mood: 'happy',
    blink: 50,
    right: ['wave', wave(0)],
    left: 'hip',
  });
  puppet(film, 'harry', {
    x: 360,
    y: 770,
    scale: 1.8,
    sharp: 1.2,
    mood: 'joy',
    left: ['up', wave(-12)],
    right: ['up', wave(-8)],
    size: swing(120, 2, [100, 100], [102, 97]),
  });
  popUp(
    film,
    bubble(sign('smiling-face-with-smiling-eyes', 62, 58, 66) + sign('thinking-face', 138, 58, 66)),
    200,
    150,
    { x: 230, y: 250, from: 6, size: 110 },
  );
  popUp(film, bubble(writing, 'right'), 200, 150, { x: 500, y: 170, from: 20, size: 96 });
  popUp(film, heart(40, 40, 30, c.rose), 80, 80, { x: 620, y: 330, from: 34 });
  popUp(film, star(40, 40, 32, gold.main), 80, 80, { x: 96, y: 390, from: 40 });
  return film;
};

/** coins rain on a glad friend */
const rewards = () => {
  const film = guide(2);
  puppet(film, 'amy', {
    x: 360,
    y: 760,
    scale: 2,
    sharp: 1.1,
    mood: 'joy',
    left: ['up', swing(120, 5, 4, -10)],
    right: ['up', swing(120, 5, -4, 10)],
    size: swing(120, 3, [100, 100], [103, 96]),
  });
  const one = film.picture(at(50, 48, coin()), 100, 100, undefined, 1.2);
  const jewel = film.picture(at(50, 50, gem()), 100, 100, undefined, 1.2);
  const places = [
    [90, 300],
    [230, 160],
    [360, 240],
    [500, 150],
    [630, 290],
    [150, 480],
    [580, 480],
  ];
  places.forEach(([x = 0, y = 0], i) => {
    const from = i * 7;
    film.show(i % 3 === 2 ? jewel : one, {
      pos: [
        [from, [x, -80], 'in'],
        [from + 16, [x, y]],
        [from + 24, [x, y - 26]],
        [from + 32, [x, y]],
        [119, [x, y + 14]],
      ],
      size: [
        [0, 90 + (i % 2) * 30],
        [108, 90 + (i % 2) * 30],
        [119, 0],
      ],
      turn: [
        [from, -30],
        [from + 32, 8],
      ],
    });
  });
  return film;
};

/** an employee and a manager talk in turn */
const talk = () => {
  const film = guide(3);
  puppet(film, 'feddy', {
    x: 190,
    y: 740,
    scale: 1.75,
    sharp: 1.2,
    mood: 'happy',
    blink: 70,
    right: ['point', swing(120, 3, 0, -14)],
  });
  puppet(film, 'max', {
    x: 532,
    y: 740,
    scale: 1.75,
    sharp: 1.2,
    mood: 'proud',
    blink: 30,
    left: ['hip', 0],
    right: 'hip',
    size: swing(120, 2, [100, 100], [101, 98]),
  });
  popUp(film, bubble(writing), 200, 150, { x: 236, y: 320, from: 4, size: 140 });
  popUp(film, bubble(heart(66, 60, 26, c.rose) + line('M108 46H156M108 74H140', c.fog, 14), 'right'), 200, 150, {
    x: 484,
    y: 180,
    from: 44,
    size: 140,
  });
  return film;
};

/** bars grow beside a friend who has an idea */
const insights = () => {
  const film = guide(4);
  const board =
    rect(6, 12, 408, 300, 28, c.ink, { opacity: 0.14 }) +
    rect(6, 4, 408, 300, 28, c.white) +
    line('M44 264H376', c.fog, 10);
  film.show(film.picture(board, 420, 320), { x: 410, y: 340 });
  const colors = [c.rose, c.sun, c.teal, c.violet];
  [70, 120, 96, 190].forEach((high, i) => {
    const bar = film.picture(rect(0, 0, 48, high, 12, colors[i] ?? c.rose), 48, high);
    film.show(
      bar,
      {
        x: 296 + i * 76,
        y: 440,
        size: [
          [8 + i * 8, [100, 0], 'back'],
          [24 + i * 8, [100, 100]],
          [108, [100, 100]],
          [119, [100, 0]],
        ],
      },
      { pivot: [0.5, 1] },
    );
  });
  puppet(film, 'coal', {
    x: 210,
    y: 764,
    scale: 1.85,
    sharp: 1.2,
    mood: 'joy',
    right: ['point', swing(120, 3, -6, -24)],
    left: 'hip',
    size: swing(120, 2, [100, 100], [102, 97]),
  });
  popUp(film, sign('light-bulb', 60, 60, 116), 120, 120, { x: 152, y: 250, from: 40, size: 130 });
  popUp(film, sparkle(40, 40, 36, gold.light), 80, 80, { x: 610, y: 160, from: 56 });
  return film;
};

/** everybody hops for joy under confetti */
const thanks = () => {
  const film = guide(6);
  const team: [FriendName, number, number, number][] = [
    ['will', 130, 1.2, 0],
    ['sam', 590, 1.2, 14],
    ['ronreef', 250, 1.4, 22],
    ['iro', 478, 1.4, 8],
    ['harry', 362, 1.75, 30],
  ];
  for (const [name, x, scale, from] of team) {
    const jump: Key[] = [
      [0, 0],
      [from, 0, 'out'],
      [from + 12, 50, 'in'],
      [from + 24, 0],
      [from + 50, 0, 'out'],
      [from + 62, 50, 'in'],
      [from + 74, 0],
      [120, 0],
    ];
    puppet(film, name, {
      x,
      y: 680 + scale * 50,
      scale,
      sharp: 1.2,
      mood: 'joy',
      left: ['up', 0],
      right: ['up', 0],
      jump,
    });
  }
  const colors = [c.rose, c.sun, c.teal, c.white, c.coral, c.mint];
  for (let i = 0; i < 26; i++) {
    const [x, start] = [30 + ((i * 137) % 660), -((i * 211) % 820)];
    const fill = colors[i % 6] ?? c.rose;
    for (const y of [start, start + 840])
      film.shapes([{ x: 0, y: 0, w: 20, h: i % 2 ? 20 : 9, fill }], {
        pos: [
          [0, [x, y], 'line'],
          [120, [x + 30, y + 840]],
        ],
        turn: [
          [0, 0, 'line'],
          [120, i % 2 ? 360 : -360],
        ],
      });
  }
  popUp(film, heart(60, 60, 48, c.rose), 120, 120, { x: 362, y: 250, from: 10, size: 130 });
  return film;
};

export const guides = { 1: welcome, 2: rewards, 3: talk, 4: insights, 6: thanks };
