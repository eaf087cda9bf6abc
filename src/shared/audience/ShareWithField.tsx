import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/shared/common/Field';
import { Picture } from '#/shared/common/Picture';
import { Tag } from '#/shared/common/Tag';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { ShareWithPicker } from './ShareWithPicker';
import type { Huddle } from './visibility';

/** More than these are only counted. */
const SHOWN = 2;

interface Props {
  /** The present choice, as the picker knows it. */
  huddles: readonly Huddle[];
  onChange: (huddles: readonly Huddle[]) => void;
  /** Asks whom this is for. */
  caption: string;
  /** It is what the form asks for now. */
  active: boolean;
  onPress: () => void;
  disabled?: boolean;
}

/** Where a form tells whom its content is shared with. A tap opens the picker. */
export function ShareWithField({ huddles, onChange, caption, active, onPress, disabled }: Props) {
  const say = useSay();
  const [open, setOpen] = useState(false);
  const names = huddles.map(({ value = '' }) => value);
  const more = names.length - SHOWN;
  const shown = more > 0 ? [...names.slice(0, SHOWN), `+${more}`] : names;
  const label = say('Share with', 'แบ่งปันกับ');
  const begin = () => {
    onPress();
    setOpen(true);
  };
  return (
    <FieldFrame label={active ? label : undefined} caption={caption} active={active} raised>
      <Touch label={`${label}: ${names.join(', ')}`} disabled={disabled} onPress={begin} style={styles.choice}>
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
