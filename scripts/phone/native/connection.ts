/** The phone's connection to the network. */
export interface Connection {
  isConnected: boolean;
  /** Replaces the host of the local cloud by that of the one in use. */
  route(address: string): string;
  tell(event: string, value: unknown): void;
}
