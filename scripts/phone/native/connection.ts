/** The phone's line to the world. */
export interface Connection {
  isConnected: boolean;
  /** Leads an address elsewhere. */
  route(address: string): string;
  tell(event: string, value: unknown): void;
}
