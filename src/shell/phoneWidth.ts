import { palette } from '#/shared/style/palette';
import './mouseDrag';

/** Pixels. The screens are designed for phones, so a wider browser window shows them in a column of this width. */
const MAX_WIDTH = 430;

const style = document.createElement('style');
// The transform makes the body the containing block of `position: fixed`, so that dialogs cover only the column.
style.textContent = `
/* As on a phone, a swipe doesn't leave the app, and a double tap selects no text. */
html { overscroll-behavior: none; }
body { -webkit-user-select: none; user-select: none; }
input, textarea { -webkit-user-select: text; user-select: text; }
/* A dialog that closes returns the focus: only for keyboard users may the list below scroll it clear of what covers it. */
html:not([data-keyboard]) * { scroll-padding-bottom: 0 !important; }
/* On touch screens the focus ring shows only once a keyboard is used. */
@media (hover: none) { :where(html:not([data-keyboard]) :focus-visible) { outline: none; } }
/* High contrast removes backgrounds, so controls get an outline, and white images a dark edge. */
@media (forced-colors: active) {
  :is(button, [role=radio], [role=tab], [role=checkbox], [role=slider]) { outline: 1px solid ButtonText; }
  :is([aria-selected=true], [aria-checked=true], [aria-pressed=true]) { outline: 3px solid Highlight; }
  :focus-visible:not([tabindex="-1"]) { outline: 4px double Highlight; }
  button img { filter: drop-shadow(0 0 1px #000) drop-shadow(0 0 1px #000); }
}
@media (min-width: ${MAX_WIDTH + 1}px) {
  html { overflow: hidden; background: ${palette.night}; }
  body { max-width: ${MAX_WIDTH}px; margin: 0 auto; transform: translate(0); }
}`;
document.head.append(style);
// Captured, because fields stop the propagation of key events.
const noteKeyboard = ({ key }: KeyboardEvent) => {
  if (key === 'Tab') document.documentElement.dataset.keyboard = '';
};
addEventListener('keydown', noteKeyboard, { capture: true });
addEventListener('pointerdown', () => delete document.documentElement.dataset.keyboard, { capture: true });

const viewport = window.visualViewport;
// React Native reads the window's width from `visualViewport`.
if (viewport) {
  Object.defineProperty(viewport, 'width', {
    get: () => Math.min(MAX_WIDTH, document.documentElement.clientWidth) / viewport.scale,
  });
}
