/** Runs in the page: returns the longest frame within `time` ms. */
export const longestFrameIn = async (time: number) => {
  let now = await new Promise<number>(requestAnimationFrame);
  const end = now + time;
  let longest = 0;
  while (now < end) {
    const next = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, next - now);
    now = next;
  }
  return longest;
};
