/** Pixels; a shorter drag is a click. */
const SHORTEST_DRAG = 8;

function findStrip(target: EventTarget | null): HTMLElement | undefined {
  for (let part = target as HTMLElement | null; part; part = part.parentElement) {
    // Fields and sliders need the drag themselves.
    if (part.matches('input, textarea, [role=slider]')) return undefined;
    const scrolls = part.scrollWidth > part.clientWidth && /auto|scroll/.test(getComputedStyle(part).overflowX);
    if (scrolls) return part;
  }
  return undefined;
}

/** Swallows the click event at the end of a drag. */
function swallowClick(): void {
  const swallow = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  addEventListener('click', swallow, { capture: true });
  // There's no click event if the button was released over another element.
  setTimeout(() => removeEventListener('click', swallow, { capture: true }));
}

/** Lets a mouse drag horizontal scroll views like a finger, because most mice can't scroll sideways. */
addEventListener('pointerdown', (down) => {
  const strip = down.pointerType === 'mouse' && down.button === 0 ? findStrip(down.target) : undefined;
  if (!strip) return;
  const { scrollLeft, clientWidth } = strip;
  const hasPages = getComputedStyle(strip).scrollSnapType !== 'none';
  const listening = new AbortController();
  let isDragged = false;
  const drag = ({ clientX, clientY }: PointerEvent) => {
    const [dx, dy] = [clientX - down.clientX, clientY - down.clientY];
    if (!isDragged) {
      if (Math.hypot(dx, dy) < SHORTEST_DRAG) return;
      if (Math.abs(dy) > Math.abs(dx)) return listening.abort();
      // The click of an unsteady hand still counts. `scrollLeft` can have a fraction.
      if (dx > 0 ? scrollLeft < 1 : scrollLeft > strip.scrollWidth - clientWidth - 1) return;
      isDragged = true;
      // With scroll snapping, the browser moves on to the next page by itself.
      if (hasPages) strip.scrollBy({ left: -Math.sign(dx) * 0.6 * clientWidth, behavior: 'smooth' });
    }
    if (!hasPages) strip.scrollLeft = scrollLeft - dx;
  };
  const end = () => {
    listening.abort();
    if (isDragged) swallowClick();
  };
  addEventListener('pointermove', drag, listening);
  addEventListener('pointerup', end, listening);
  addEventListener('pointercancel', end, listening);
});
