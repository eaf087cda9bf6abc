import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Table } from './table';

/** Metadata that an upload can set, with the names that Storage uses. */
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
  /**
   * Download tokens, comma-separated, newest first. Each upload adds one, so the URL changes and no cache shows the old
   * file.
   */
  token: string;
  /** ISO time. */
  created: string;
  /** ISO time. */
  updated: string;
  /** The bytes, or the name of the file on disk that contains them. */
  content: Buffer | string;
}

/** The uploaded files of one data set, by path. With a `folder`, their bytes are stored on disk. */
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

  /** Stores new bytes under a new name, so a crash can't leave a half-written file under the old one. */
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

  /** The bytes, or the full path of the file on disk that contains them. */
  locate({ content }: StoredFile): Buffer | string {
    return typeof content === 'string' ? join(this.folder ?? '', content) : content;
  }

  /** Deletes files on disk that no entry refers to, as a crash can leave them. */
  removeOrphans(): void {
    if (!this.folder) return;
    const used = new Set(this.entries().map(([, { content }]) => content));
    for (const name of readdirSync(this.folder)) if (!used.has(name)) rmSync(join(this.folder, name));
  }
}
