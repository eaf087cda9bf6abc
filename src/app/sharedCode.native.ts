// On phones all code is in one file.
// oxlint-disable-next-line unicorn/require-module-specifiers -- nothing is what there is to do
export {};
