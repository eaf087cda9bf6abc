import { palette } from '#/shared/style/palette';

const arrow = 'M216 128H40M112 56L40 128L112 200';
const cross = 'M56 56L200 200M200 56L56 200';

const svg = (inner: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${inner}</svg>`)}`;

const sign = (path: string, color: string, place = '') =>
  `<path d="${path}" ${place} fill="none" stroke="${color}" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/>`;

const onDisc = (path: string, color: string, disc: string) =>
  svg(
    `<circle cx="128" cy="128" r="124" fill="${disc}"/>${sign(path, color, 'transform="translate(56 56) scale(.5625)"')}`,
  );

const darkCross = svg(sign(cross, palette.ink));

/**
 * The back arrows and crosses of `src/images` as inline SVG for browsers, by file name. On a slow connection image
 * files load last, and until then a scene would show no back button. When an icon is redrawn, change it here too.
 */
export const inlineIcons: Readonly<Record<string, string | undefined>> = {
  ic_keyboard_backspace_white: svg(sign(arrow, palette.white)),
  'round-close': onDisc(cross, palette.ink, palette.white),
  round_close_onscroll: onDisc(cross, palette.ink, palette.mist),
  ic_close_modal: onDisc(cross, palette.ink, palette.white),
  ic_expand_close: onDisc(cross, palette.ink, palette.white),
  close: onDisc(cross, palette.white, palette.violet),
  close_white: onDisc(cross, palette.ink, palette.white),
  ic_close_20px: darkCross,
  ic_close2_24px: darkCross,
  ic_close_black: darkCross,
};
