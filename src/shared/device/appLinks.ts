/** Links out of the app to a sign-on page, and links that open the app. */
export interface AppLinks {
  leaveFor(page: string): Promise<void>;
  /**
   * Returns the link that started the app, or one that no listener has handled since. Returns it once, and only if
   * `isFor` accepts it.
   */
  takeStartLink(isFor: (link: string) => boolean): Promise<string | null>;
  /**
   * Calls the listener with links that are opened while the app runs. The last added listener is called first, and
   * returns whether it handles the link. Returns an unsubscribe function.
   */
  onLink(listener: (link: string) => boolean): () => void;
}

let startLink: string | null = location.href;

/** In a browser the sign-on page replaces the app, and every return starts the app again. */
export const appLinks: AppLinks = {
  async leaveFor(page) {
    location.assign(page);
  },
  async takeStartLink(isFor) {
    const link = startLink;
    if (!link || !isFor(link)) return null;
    startLink = null;
    // A reload must not use the link again.
    if (location.pathname !== '/') history.replaceState(history.state, '', `/${location.search}`);
    return link;
  },
  onLink: () => () => {},
};
