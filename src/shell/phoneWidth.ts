import { palette } from '#/shared/style/palette';
import './mouseDrag';

/** The screens are drawn for phones: a wider browser window shows them in a column of this width. */
const WIDEST = 430;

const style = document.createElement('style');
// The transform lets what covers the window, such as a dialog, cover the column alone.
style.textContent = `
/* As on a phone: a swipe never leaves the app, and a double tap selects no word. */
html { overscroll-behavior: none; }
body { -webkit-user-select: none; user-select: none; }
input, textarea { -webkit-user-select: text; user-select: text; }
/* Fingers move no focus: the button that a dialog begins with looks like the others, until a keyboard is used. */
@media (hover: none) { :where(html:not([data-keyboard]) :focus-visible) { outline: none; } }
/* High contrast takes all grounds away: controls get an outline, and white pictures a dark edge. */
@media (forced-colors: active) {
  :is(button, [role=radio], [role=tab], [role=checkbox], [role=slider]) { outline: 1px solid ButtonText; }
  :is([aria-selected=true], [aria-checked=true], [aria-pressed=true]) { outline: 3px solid Highlight; }
  :focus-visible:not([tabindex="-1"]) { outline: 4px double Highlight; }
  button img { filter: drop-shadow(0 0 1px #000) drop-shadow(0 0 1px #000); }
}
@media (min-width: ${WIDEST + 1}px) {
  html { overflow: hidden; background: ${palette.night}; }
  body { max-width: ${WIDEST}px; margin: 0 auto; transform: translate(0); }
}`;
document.head.append(style);
// Fields keep their keys to themselves: this must hear of them first.
const noteKeyboard = ({ key }: KeyboardEvent) => {
  if (key === 'Tab') document.documentElement.dataset.keyboard = '';
};
addEventListener('keydown', noteKeyboard, { capture: true });

const viewport = window.visualViewport;
// React Native reads the window's size here.
if (viewport) {
  Object.defineProperty(viewport, 'width', {
    get: () => Math.min(WIDEST, document.documentElement.clientWidth) / viewport.scale,
  });
}
