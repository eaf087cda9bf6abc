import { Picture } from '#/shared/common/Picture';
import { CONGRATS } from './card';
import { reactionKinds, renderShowText } from './reactionKinds';

/** The sign of a reaction; that of a kind which this version does not know yet looks like congratulations. */
export const ReactionPicture = ({ type, size }: { type: string; size: number }) => (
  <Picture
    source={(reactionKinds[type] ?? reactionKinds[CONGRATS])!.picture}
    width={size}
    height={size}
    label={renderShowText(type)}
  />
);
