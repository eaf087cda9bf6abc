/**
 * All action creators: screens import them from here. Those that set a single field are in the store. Code of the first
 * download imports them from their own files instead, because this index would add all of them to it.
 */
export * from '#/app/store/auth';
export * from '#/app/store/main';
export * from '#/app/store/scanQrcode';
export * from './approvals';
export * from './classrooms';
export * from './fixed';
export * from './runningTrack';
export * from './user';
