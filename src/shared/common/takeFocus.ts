/** For a `ref`: goes on where what had the focus has left the page. Whoever writes or chooses elsewhere keeps it. */
export function takeFocus(part: unknown): void {
  const isNowhere = document.activeElement === null || document.activeElement === document.body;
  if (part && isNowhere) (part as HTMLElement).focus({ preventScroll: true });
}
