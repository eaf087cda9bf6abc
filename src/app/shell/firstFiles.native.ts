// A phone has its files at hand.
// oxlint-disable-next-line unicorn/require-module-specifiers -- nothing is what there is to do
export {};
