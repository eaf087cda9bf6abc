import { SubmitView } from '#/shared/common/StripButton';
import { palette } from '#/shared/style/palette';

/** The button at the bottom of a page that opens the next one. */
export const NextStep = ({ onPress, children }: { onPress: () => void; children: string }) => (
  <SubmitView onPress={onPress} backgroundColor={palette.lagoon} borderColor="#005B64">
    {children}
  </SubmitView>
);
