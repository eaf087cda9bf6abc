import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/shared/common/Field';
import { Picture } from '#/shared/common/Picture';
import { Tag } from '#/shared/common/Tag';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { ShareWithPicker } from './ShareWithPicker';
import type { Huddle } from './visibility';

/** Number of names that show; the others are only counted. */
const MAX_SHOWN = 2;

interface Props {
  /** Current selection, see `ShareWithPicker`. */
  huddles: readonly Huddle[];
  onChange: (huddles: readonly Huddle[]) => void;
  /** Question below the field. */
  caption: string;
  /** Whether this is the form's active field. */
  active: boolean;
  onPress: () => void;
  disabled?: boolean;
}

/** Field of a form for its audience. A tap opens the picker. */
export function ShareWithField({ huddles, onChange, caption, active, onPress, disabled }: Props) {
  const say = useSay();
  const [open, setOpen] = useState(false);
  const names = huddles.map(({ value = '' }) => value);
  const more = names.length - MAX_SHOWN;
  const shown = more > 0 ? [...names.slice(0, MAX_SHOWN), `+${more}`] : names;
  const label = say('Share with', 'แบ่งปันกับ');
  const openPicker = () => {
    onPress();
    setOpen(true);
  };
  return (
    <FieldFrame label={active ? label : undefined} caption={caption} active={active} raised>
      <Touch label={`${label}: ${names.join(', ')}`} disabled={disabled} onPress={openPicker} style={styles.choice}>
        <View aria-hidden style={styles.tags}>
          {shown.map((name) => (
            <View key={name} style={styles.tag}>
              <Tag>{name}</Tag>
            </View>
          ))}
        </View>
        <Picture source={require('#/images/townhall/ic_audience_lock.png')} width={20} height={20} />
      </Touch>
      {open && (
        <ShareWithPicker
          huddles={huddles}
          onCloseShareModal={() => setOpen(false)}
          onSelectShareWith={(chosen) => {
            onChange(chosen);
            setOpen(false);
          }}
        />
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  choice: { height: 54, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  tags: { flex: 1, flexDirection: 'row', gap: 6, pointerEvents: 'none' },
  tag: { flexShrink: 1 },
});
