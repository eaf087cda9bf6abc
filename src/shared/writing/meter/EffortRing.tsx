import { memo, useDeferredValue } from 'react';
import { Text } from '#/shared/common/Text';
import { useAnimate } from '#/shared/common/useAnimate';
import { palette } from '#/shared/style/palette';
import { useWriting } from '../useWriting';
import type { Writing, Written } from '../Writing';
import { ProgressCircle } from './ProgressCircle';

/** A measured effort with its tone, for texts that are not being written. */
export const Ring = memo(({ effort, color, emoji }: { effort: number; color: string; emoji: string }) => {
  const animate = useAnimate();
  return (
    <ProgressCircle
      value={effort / 100}
      size={48}
      color={color}
      unfilledColor={palette.violet}
      animationMethod={animate ? 'timing' : undefined}
      shouldAnimateFirstValue={animate}
    >
      <Text size={24} color={palette.white} fixed>
        {emoji}
      </Text>
    </ProgressCircle>
  );
});

const colorOf = (written: Written) => written.animated_color;

interface Props {
  writing: Writing;
  /** Another colour than the effort's. */
  color?: (written: Written) => string;
}

/** The effort of a text, around its tone. Follows when there is time: the letters come first. */
export function EffortRing({ writing, color = colorOf }: Props) {
  const effort = useWriting(writing, (written) => written.effort);
  const emoji = useWriting(writing, (written) => written.emojiTone);
  const shade = useWriting(writing, color);
  return <Ring effort={useDeferredValue(effort)} color={useDeferredValue(shade)} emoji={useDeferredValue(emoji)} />;
}
