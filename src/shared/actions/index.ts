/** Every creator of the app: screens take them from here. Those that fill one field stand beside it, in the store. */
export * from '#/app/store/auth';
export * from '#/app/store/main';
export * from '#/app/store/scanQrcode';
export * from './approvals';
export * from './classrooms';
export * from './fixed';
export * from './runningTrack';
export * from './user';
