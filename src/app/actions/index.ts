/** Every creator of the app: screens take them from here. */
export * from './feature';
export * from './user';
