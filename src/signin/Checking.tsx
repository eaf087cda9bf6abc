import { View } from 'react-native';
import { useAppSelector } from '#/app/store';
import { Spinner } from '#/shared/common/Spinner';
import { palette } from '#/shared/style/palette';

/** Turns while a code is checked. */
export const Checking = () => (
  <View style={{ height: 72 }}>
    {useAppSelector((state) => state.scanQrcode.loading) && <Spinner color={palette.white} />}
  </View>
);
