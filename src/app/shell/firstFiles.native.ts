import { preventAutoHideAsync } from 'expo-splash-screen';

// A phone has its files at hand, but reads them first: its start picture stays until then.
preventAutoHideAsync().catch(() => undefined);
