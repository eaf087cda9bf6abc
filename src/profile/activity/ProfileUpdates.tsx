/** What the user gave, got and reached. Its list shrinks the header: `<List onScroll={useCollapsingHeader()} …>`. */
export function ProfileUpdates() {
  return null;
}
