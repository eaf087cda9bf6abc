import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { store, useAppSelector } from '#/app/store';
import { firstChanged, fourthChanged, secondChanged, thirdChanged } from '#/shared/actions';
import { Input } from '#/shared/common/Input';
import { fontFamily } from '#/shared/common/Text';
import { analytics } from '#/shared/device/analytics';
import { palette } from '#/shared/style/palette';
import { input4digitsAction } from './actions';
import { emptiedFrom, firstEmpty, isComplete, type Pin, typedInto } from './pin';

const changed = [firstChanged, secondChanged, thirdChanged, fourthChanged];

/** Reads the store at every key press, because the next key may come before React has rendered the last one. */
function entry() {
  const { first, second, third, fourth, loading } = store.getState().scanQrcode;
  return { pin: [first, second, third, fourth], checking: loading };
}

function storePin(pin: Pin): void {
  const current = entry().pin;
  changed.forEach((change, box) => pin[box] !== current[box] && store.dispatch(change(pin[box] ?? '')));
}

export const clearPin = (): void => changed.forEach((change) => store.dispatch(change('')));

interface Props {
  keyFirebase: string;
  emailFirebase: string;
}

/** Four boxes for the mailed code. The last digit sends it. */
export function InputPin({ keyFirebase, emailFirebase }: Props) {
  const { first, second, third, fourth, loading } = useAppSelector((state) => state.scanQrcode);
  const [cursor, setCursor] = useState<number>();
  const boxes = useRef<(TextInput | null)[]>([]);
  /**
   * Boxes that this component has focused itself. Native `onFocus`
   * events come late, when the next digits may already be typed.
   */
  const focusedHere = useRef(new Set<number>());
  const focus = useCallback((box: number) => {
    const input = boxes.current[box];
    if (!input || input.isFocused()) return;
    focusedHere.current.add(box);
    input.focus();
  }, []);

  useEffect(() => analytics.screen('InputPin', 'InputPinClass'), []);
  // At the start, and after a wrong code.
  useEffect(() => {
    if (!loading) focus(0);
  }, [loading, focus]);

  const focused = (box: number) => {
    setCursor(box);
    if (focusedHere.current.delete(box)) return;
    const { pin, checking } = entry();
    if (!checking) storePin(emptiedFrom(pin, box));
  };
  const backFrom = (box: number) => {
    if (box === 0) return;
    storePin(emptiedFrom(entry().pin, box - 1));
    focus(box - 1);
  };

  const typed = (box: number, text: string) => {
    const { pin, checking } = entry();
    // One check at a time: the boxes keep the code that is being checked.
    if (checking) return;
    const next = typedInto(pin, box, text);
    if (next === pin) return;
    storePin(next);
    if (isComplete(next)) {
      void store.dispatch(input4digitsAction({ code4digit: next.join(''), keyFirebase, emailFirebase }));
    } else if (next[box]) focus(firstEmpty(next));
    else backFrom(box);
  };

  return (
    <View style={styles.row}>
      {[first, second, third, fourth].map((digit, box) => (
        <Input
          // oxlint-disable-next-line react/no-array-index-key -- the boxes never change their order
          key={box}
          ref={(input) => {
            boxes.current[box] = input;
          }}
          aria-label={`Digit ${box + 1}`}
          value={digit}
          onChangeText={(text) => typed(box, text)}
          onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Backspace' && !digit && backFrom(box)}
          onFocus={() => focused(box)}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          caretHidden
          placeholder={cursor === box ? '•' : ''}
          style={[styles.box, cursor === box && styles.next]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: 310, flexDirection: 'row', justifyContent: 'space-between' },
  box: {
    width: 70,
    height: 70,
    borderRadius: 35,
    textAlign: 'center',
    fontFamily: fontFamily('black'),
    fontSize: 28,
    backgroundColor: palette.white,
  },
  next: { outlineStyle: 'solid', outlineWidth: 3, outlineColor: palette.sun },
});
