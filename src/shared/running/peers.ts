/** Somebody in a runner's list of followed people. Connections stay in it, followed or not. */
export interface Peer {
  email: string;
  /** They work together. */
  rel_type?: boolean;
  selected?: boolean;
}

const peerOf = (peers: readonly Peer[], email: string) => peers.find((peer) => peer.email === email);

export const isConnection = (peers: readonly Peer[], email: string): boolean => peerOf(peers, email)?.rel_type === true;

export function isFollowed(peers: readonly Peer[], email: string): boolean {
  const peer = peerOf(peers, email);
  return peer?.rel_type === true ? peer.selected === true : peer !== undefined;
}

/** The list after somebody was chosen or left: connections are marked, others come and go. */
export function withFollowed(peers: readonly Peer[], email: string, selected: boolean): Peer[] {
  if (isConnection(peers, email)) return peers.map((peer) => (peer.email === email ? { ...peer, selected } : peer));
  const others = peers.filter((peer) => peer.email !== email);
  return selected ? [...others, { email }] : others;
}
