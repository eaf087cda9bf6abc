/** The ways out of the app to a sign-on page, and back in. */
export interface AppLinks {
  leaveFor(page: string): Promise<void>;
  /** The link that started the app, told once. */
  takeStartLink(): Promise<string | null>;
  /** Tells of every link opened while the app runs, until the returned function is called. */
  onLink(listener: (link: string) => void): () => void;
}

/** In a browser the sign-on page takes the app's place, and every return starts the app anew. */
export const appLinks: AppLinks = {
  async leaveFor(page) {
    location.assign(page);
  },
  async takeStartLink() {
    const link = location.href;
    // A reload must not use the link again.
    if (location.pathname !== '/') history.replaceState(history.state, '', `/${location.search}`);
    return link;
  },
  onLink: () => () => {},
};
