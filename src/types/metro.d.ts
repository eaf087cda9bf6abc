interface NodeRequire {
  /** Every file of a folder whose path matches, by that path. Metro alone knows it: tests replace the module. */
  context(folder: string, recursive: boolean, filter: RegExp): (path: string) => number;
}
