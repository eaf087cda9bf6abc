// On phones all code is in one file.
export {};
