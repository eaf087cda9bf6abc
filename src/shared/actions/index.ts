/** Every creator of the app: screens take them from here. */
export * from './approvals';
export * from './classrooms';
export * from './feature';
export * from './runningTrack';
export * from './user';
