import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Table } from './table';

/** What an upload may say about a file, by the names that Storage uses. */
export interface FileDetails {
  cacheControl?: string;
  contentDisposition?: string;
  contentEncoding?: string;
  contentLanguage?: string;
  contentType?: string;
  metadata?: Record<string, string>;
}

export interface StoredFile {
  details: FileDetails;
  size: number;
  md5: string;
  /** What its addresses can end with, the newest first: each upload gets a new one, so that no cache shows the last. */
  token: string;
  created: string;
  updated: string;
  /** The bytes, or the name of the file that holds them. */
  content: Buffer | string;
}

/** The uploaded files of one data set, by path. With a folder their bytes lie on disk. */
export class Files extends Table<StoredFile> {
  constructor(private readonly folder?: string) {
    super();
    if (folder) mkdirSync(folder, { recursive: true });
  }

  write(path: string, bytes: Buffer, details: FileDetails, time: string): StoredFile {
    const old = this.get(path);
    const file: StoredFile = {
      details,
      size: bytes.length,
      md5: createHash('md5').update(bytes).digest('base64'),
      token: [randomUUID(), ...(old ? [old.token] : [])].join(','),
      created: time,
      updated: time,
      content: bytes,
    };
    this.set(path, file);
    return file;
  }

  /** New bytes get a new name, so that a crash never leaves half of the new ones under the old name. */
  override set(path: string, file: StoredFile): void {
    const old = this.get(path)?.content;
    if (this.folder && typeof file.content !== 'string') {
      const name = randomUUID();
      writeFileSync(join(this.folder, name), file.content);
      file.content = name;
    }
    super.set(path, file);
    if (old !== file.content) this.discard(old);
  }

  override delete(path: string): void {
    const old = this.get(path)?.content;
    super.delete(path);
    this.discard(old);
  }

  private discard(content: StoredFile['content'] | undefined): void {
    if (this.folder && typeof content === 'string') rmSync(join(this.folder, content), { force: true });
  }

  /** The bytes, or the full name of the file on disk that holds them. */
  locate({ content }: StoredFile): Buffer | string {
    return typeof content === 'string' ? join(this.folder ?? '', content) : content;
  }

  /** Clears away what a crash left behind. */
  removeOrphans(): void {
    if (!this.folder) return;
    const used = new Set(this.entries().map(([, { content }]) => content));
    for (const name of readdirSync(this.folder)) if (!used.has(name)) rmSync(join(this.folder, name));
  }
}
