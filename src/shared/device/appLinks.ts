/** The ways out of the app to a sign-on page, and back in. */
export interface AppLinks {
  leaveFor(page: string): Promise<void>;
  /** The link that started the app, or one that nobody followed since; told once, and only to those whom it is for. */
  takeStartLink(isFor: (link: string) => boolean): Promise<string | null>;
  /**
   * Tells of links opened while the app runs, until the returned function is called. The listener added last is asked
   * first, and returns whether it follows the link.
   */
  onLink(listener: (link: string) => boolean): () => void;
}

let startLink: string | null = location.href;

/** In a browser the sign-on page takes the app's place, and every return starts the app anew. */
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
