/** Somebody in a runner's list of followed people. Connections stay in it, followed or not. */
export interface Peer {
  email: string;
  /** They work together. */
  rel_type?: boolean;
  selected?: boolean;
}

const peerOf = (peers: readonly Peer[], email: string) => peers.find((peer) => peer.email === email);

/** What is known of somebody with whom the runner works; nothing of anybody else. */
export function connectionWith(peers: readonly Peer[], email: string): Peer | undefined {
  const peer = peerOf(peers, email);
  return peer?.rel_type === true ? peer : undefined;
}

export function isFollowed(peers: readonly Peer[], email: string): boolean {
  const peer = peerOf(peers, email);
  return peer?.rel_type === true ? peer.selected === true : peer !== undefined;
}

/** The list after somebody was chosen or left: connections are marked, others come and go. */
export function withFollowed(peers: readonly Peer[], email: string, selected: boolean): Peer[] {
  if (connectionWith(peers, email)) return peers.map((peer) => (peer.email === email ? { ...peer, selected } : peer));
  const others = peers.filter((peer) => peer.email !== email);
  return selected ? [...others, { email }] : others;
}
