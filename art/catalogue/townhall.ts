/** The town hall and the university. */
import { palette } from '#/shared/style/palette';
import { cloudPicture, icon, picture } from '../kit/catalogue';
import { at, blend, circle, dull, ellipse, glyph, line, rect, sign } from '../kit/svg';
import { building } from '../pieces/buildings';
import { type FriendName, friend } from '../pieces/friends';
import { placeHeader } from '../pieces/places';

picture('townhall/th-headerbg.png', 375, 154, () => placeHeader(['#FF9671', '#FFC7A8'], building.townhall()));
picture('university/bg-university_new.png', 375, 154, () => placeHeader(['#00A7BE', '#9BE3EF'], building.university()));

icon('townhall/ic-attach_file-24px.png', 16, 'paperclip-bold', palette.smoke);
icon('townhall/ic-poll-24px.png', 16, 'chart-bar-fill', palette.violet);
icon('townhall/check_box_green.png', 16, 'check-square-fill', palette.leaf);
icon('townhall/ic_huddle.png', 16, 'users-three-fill', palette.coral);
icon('townhall/ic_inreply.png', 24, 'arrow-bend-up-left-bold', palette.smoke);
icon('townhall/ic_like_on.png', 24, 'heart-fill', palette.rose);
icon('townhall/ic_like_off.png', 24, 'heart-bold', palette.smoke);
icon('townhall/btn-reply-cancel.png', 24, 'x-circle-fill', palette.smoke);
picture('townhall/btn-smile-modal.png', 24, 24, () => sign('slightly-smiling-face', 12, 12, 23));
const send = () =>
  rect(0.5, 0.5, 43, 31, 15.5, blend(['#8B68F0', palette.violet])) +
  glyph('paper-plane-right-fill', 23, 16, 18, palette.white);
picture('townhall/ic_send.png', 44, 32, send);
picture('townhall/ic_send_disabled.png', 44, 32, () => dull(send()));
icon('university/ic_add.png', 24, 'plus-circle-fill', palette.violet);
icon('university/ic_check.png', 24, 'check-circle-fill', palette.leaf);

/** a guide card: two friends and what they do, 300 x 140 */
const card = (left: FriendName, right: FriendName, middle: string) =>
  rect(0, 0, 300, 140, 22, blend(['#FFE9DC', '#E6DFFB'])) +
  ellipse(150, 130, 130, 7, palette.ink, { opacity: 0.1 }) +
  at(8, 22, friend(left, { mood: 'joy', right: 'point' }), 0.56) +
  at(182, 22, friend(right, { mood: 'happy', left: 'wave', right: 'hip' }), 0.56) +
  middle;
const sheet = rect(116, 24, 68, 84, 10, palette.white);
picture('guide_townhall/guide_townhall_1.png', 300, 140, () =>
  card('feddy', 'rain', sign('speech-balloon', 136, 44, 44) + sign('speech-balloon', 168, 72, 44)),
);
picture('guide_townhall/guide_townhall_2.png', 300, 140, () =>
  card(
    'polly',
    'sam',
    sheet +
      [palette.rose, palette.teal, palette.sun]
        .map((color, i) => rect(126, 38 + i * 22, 48 - i * 12, 12, 6, color))
        .join(''),
  ),
);
picture('guide_townhall/guide_townhall_3.png', 300, 140, () =>
  card(
    'max',
    'will',
    sheet +
      [0, 1, 2]
        .map(
          (i) =>
            glyph('check-square-fill', 134, 46 + i * 21, 18, palette.leaf) +
            line(`M150 ${46 + i * 21}H172`, palette.fog, 7),
        )
        .join(''),
  ),
);

const covers: [string, string, [string, string]][] = [
  ['books', 'light-bulb', ['#5C3EEB', '#B79BFF']],
  ['speech-balloon', 'handshake', ['#FF9671', '#FFD0A8']],
  ['bar-chart', 'magnifying-glass-tilted-left', ['#00A7BE', '#9BE3EF']],
  ['artist-palette', 'sparkles', ['#D65DB1', '#FFB3C7']],
  ['person-in-lotus-position', 'potted-plant', ['#3E9A62', '#A9E0A0']],
  ['laptop', 'gear', ['#3A7BEA', '#9BD0FF']],
  ['camera', 'framed-picture', ['#845EC2', '#FFB3C7']],
  ['studio-microphone', 'clapping-hands', ['#E84C77', '#FFC9A8']],
  ['cooking', 'herb', ['#E07B1C', '#FFE08A']],
  ['globe-showing-asia-australia', 'speaking-head', ['#00A7BE', '#B8F0D0']],
  ['money-bag', 'chart-increasing', ['#2FA572', '#D8F3A0']],
  ['chess-pawn', 'brain', ['#4C32CC', '#D6B8FF']],
];
covers.forEach(([main, beside, colors], i) => {
  cloudPicture(
    `images/classrooms/cover_${i + 1}.png`,
    750,
    400,
    () =>
      rect(0, 0, 750, 400, 0, blend(colors, 'd')) +
      circle(375, 210, 160, palette.white, { opacity: 0.2 }) +
      sign(main, 350, 200, 210) +
      sign(beside, 520, 270, 120),
  );
});
