import { Picture } from '#/shared/common/Picture';
import { CONGRATS } from './card';
import { reactionKinds, renderShowText } from './reactionKinds';

/** The icon of a reaction. Types that this version does not know yet get the icon of congratulations. */
export const ReactionPicture = ({ type, size }: { type: string; size: number }) => (
  <Picture
    source={(reactionKinds[type] ?? reactionKinds[CONGRATS])!.picture}
    width={size}
    height={size}
    label={renderShowText(type)}
  />
);
