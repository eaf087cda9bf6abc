import type { Ref } from 'react';
import { ScrollView, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { fontFamily, Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import type { Colleague } from './colleague';

/** Somebody who was found; the rest only where not everybody can be chosen. */
interface Found extends Colleague {
  available?: boolean;
  status?: string;
}

interface Props<T extends Found> extends Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'autoFocus'> {
  ref?: Ref<TextInput>;
  found: readonly T[];
  onChoose(person: T): void;
}

function Row({ title, image, available = true, status }: Found) {
  return (
    <>
      <Avatar picture={image} />
      <View style={styles.name}>
        <Text size={15} color={palette.ink} numberOfLines={1}>
          {title}
        </Text>
        {status && (
          <View style={styles.status}>
            <View style={[styles.dot, { backgroundColor: available ? '#66BB6A' : '#F44336' }]} />
            <Text size={12} color="#6F6F7C" numberOfLines={1}>
              {status}
            </Text>
          </View>
        )}
      </View>
    </>
  );
}

/** Finds people by name; who is found drops down over what lies below. */
export function PeopleField<T extends Found>({ found, onChoose, ...input }: Props<T>) {
  return (
    <View style={styles.place}>
      <TextInput
        {...input}
        aria-label={input.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        placeholderTextColor="#8C8C9A"
        style={styles.field}
      />
      {found.length > 0 && (
        <ScrollView style={styles.list} keyboardShouldPersistTaps="always" nestedScrollEnabled>
          {found.map((person) => (
            <Touch
              key={person.email}
              disabled={person.available === false}
              onPress={() => onChoose(person)}
              style={[styles.row, person.available === false && styles.unavailable]}
            >
              <Row {...person} />
            </Touch>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  field: {
    height: 50,
    paddingHorizontal: 14,
    borderRadius: 6,
    backgroundColor: palette.white,
    fontFamily: fontFamily('regular'),
    fontSize: 16,
    color: palette.ink,
  },
  list: {
    position: 'absolute',
    top: 52,
    left: 0,
    right: 0,
    maxHeight: 180,
    borderRadius: 6,
    backgroundColor: palette.white,
    boxShadow: '0 6px 16px rgba(0, 0, 0, 0.25)',
  },
  row: { height: 45, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  unavailable: { opacity: 0.5 },
  name: { flex: 1, marginLeft: 10 },
  status: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 5 },
});
