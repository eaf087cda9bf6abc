export interface Blob {
  blobId: string;
  offset?: number;
  size?: number;
  type?: string;
}

type Part = { type: 'string'; data: string } | { type: 'blob'; data: Blob };

/** Simulates React Native's blob module: JavaScript has only the ids of blobs, their bytes are here. */
export class Blobs {
  private readonly blobs = new Map<string, Buffer>();
  private last = 0;

  store(bytes: Buffer): Blob {
    const blobId = `blob-${++this.last}`;
    this.blobs.set(blobId, bytes);
    return { blobId, offset: 0, size: bytes.length };
  }

  read({ blobId, offset = 0, size }: Blob): Buffer {
    const bytes = this.blobs.get(blobId) ?? Buffer.alloc(0);
    return bytes.subarray(offset, size === undefined ? undefined : offset + size);
  }

  readonly modules = {
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
      release: (id: string) => this.blobs.delete(id),
      createFromParts: (parts: Part[], id: string) => {
        const bytes = parts.map((part) => (part.type === 'string' ? Buffer.from(part.data) : this.read(part.data)));
        this.blobs.set(id, Buffer.concat(bytes));
      },
    },
    FileReaderModule: {
      readAsText: async (blob: Blob) => this.read(blob).toString(),
      readAsDataURL: async (blob: Blob) =>
        `data:${blob.type || 'application/octet-stream'};base64,${this.read(blob).toString('base64')}`,
    },
  };
}
