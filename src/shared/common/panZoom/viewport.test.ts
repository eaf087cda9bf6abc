import { frameOf, revealIn, viewOf, viewportOf, zoomView } from './viewport';

const map = { width: 2600, height: 2000 };
const frame = (width: number, height: number) => frameOf(map, { width, height }, 0.4, 0.8);

test.each([
  [
    'fills a window that is higher than the small map',
    430,
    932,
    { x: 0, y: 0, scale: 0.4 },
    { x: 0, y: 0, scale: 0.466 },
  ],
  ['is never larger than allowed', 400, 800, { x: 0, y: 0, scale: 3 }, { x: 0, y: 0, scale: 0.8 }],
  ['opens where it was left', 400, 800, { x: -140, y: 6, scale: 0.5 }, { x: -140, y: 6, scale: 0.5 }],
  ['shows nothing beyond its edge', 400, 800, { x: 5000, y: -5000, scale: 0.5 }, { x: 900, y: -200, scale: 0.5 }],
])('a map %s', (_, width, height, start, shown) => {
  expect(viewportOf(viewOf(frame(width, height), start))).toEqual(shown);
});

test('the point under the fingers stays in place while the map is zoomed in and out', () => {
  const start = viewOf(frame(400, 800), { x: 0, y: 0, scale: 0.5 });
  const near = zoomView(frame(400, 800), start, 1.5, { x: 300, y: 400 });
  expect(near).toEqual({ x: -50, y: 0, scale: 0.75 });
  expect(zoomView(frame(400, 800), near, 1 / 1.5, { x: 300, y: 400 })).toEqual(start);
});

test.each([
  ['stays where it is if the control is visible', { left: 10, top: 10, right: 90, bottom: 90 }, { x: 0, y: 0 }],
  ['moves right to a control on the left', { left: -120, top: 10, right: -20, bottom: 90 }, { x: 120, y: 0 }],
  ['moves left to a control on the right', { left: 380, top: 10, right: 480, bottom: 90 }, { x: -80, y: 0 }],
])('the map %s', (_, box, moved) => {
  const start = viewOf(frame(400, 800), { x: 0, y: 0, scale: 0.5 });
  expect(revealIn(frame(400, 800), start, box)).toMatchObject(moved);
});
