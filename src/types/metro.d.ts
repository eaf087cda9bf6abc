interface NodeRequire {
  /**
   * Returns a `require` for the files of a folder whose path matches `filter`. Only Metro has this: tests mock the
   * modules that use it.
   */
  context(folder: string, recursive: boolean, filter: RegExp): (path: string) => number;
}
