/** A person in a runner's list of followed people. Those whom the runner works with stay in it, followed or not. */
export interface Peer {
  email: string;
  /** The runner works with this person. */
  rel_type?: boolean;
  selected?: boolean;
}

const peerOf = (peers: readonly Peer[], email: string) => peers.find((peer) => peer.email === email);

/** Returns the list's entry of a person whom the runner works with; undefined for others. */
export function connectionWith(peers: readonly Peer[], email: string): Peer | undefined {
  const peer = peerOf(peers, email);
  return peer?.rel_type === true ? peer : undefined;
}

export function isFollowed(peers: readonly Peer[], email: string): boolean {
  const peer = peerOf(peers, email);
  return peer?.rel_type === true ? peer.selected === true : peer !== undefined;
}

/**
 * Returns the list after a person was followed or unfollowed. People whom the runner works with are marked, others are
 * added or removed.
 */
export function withFollowed(peers: readonly Peer[], email: string, selected: boolean): Peer[] {
  if (connectionWith(peers, email)) return peers.map((peer) => (peer.email === email ? { ...peer, selected } : peer));
  const others = peers.filter((peer) => peer.email !== email);
  return selected ? [...others, { email }] : others;
}
