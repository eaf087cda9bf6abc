// A phone's window is the app's own.
// oxlint-disable-next-line unicorn/require-module-specifiers -- nothing is what there is to do
export {};
