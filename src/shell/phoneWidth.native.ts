// Phones need no limit.
// oxlint-disable-next-line unicorn/require-module-specifiers -- the file is empty on purpose
export {};
