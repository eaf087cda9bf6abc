const CODES = {
  INVALID_ARGUMENT: { rpc: 3, http: 400 },
  NOT_FOUND: { rpc: 5, http: 404 },
  ALREADY_EXISTS: { rpc: 6, http: 409 },
  PERMISSION_DENIED: { rpc: 7, http: 403 },
  RESOURCE_EXHAUSTED: { rpc: 8, http: 429 },
  FAILED_PRECONDITION: { rpc: 9, http: 400 },
  UNIMPLEMENTED: { rpc: 12, http: 501 },
};

/** An error with a status that Firestore clients understand. */
export class DocumentError extends Error {
  constructor(
    readonly status: keyof typeof CODES,
    message: string,
  ) {
    super(message);
  }

  get codes() {
    return CODES[this.status];
  }

  get body() {
    return { error: { code: this.codes.http, status: this.status, message: this.message } };
  }
}

/**
 * Converts any error. A system error, such as a full disk, gets a status after which clients retry; any other counts as
 * an invalid request.
 */
export function asDocumentError(error: unknown): DocumentError {
  if (error instanceof DocumentError) return error;
  const fromSystem = error instanceof Error && 'syscall' in error;
  return new DocumentError(fromSystem ? 'RESOURCE_EXHAUSTED' : 'INVALID_ARGUMENT', String(error));
}
