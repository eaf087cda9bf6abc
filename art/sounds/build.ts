/**
 * Renders the sounds in `sounds.ts` to src/sounds. The results are committed, so only changing a sound needs ffmpeg.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { sounds } from './sounds';
import { wav } from './voices';

const codecs: Record<string, string[]> = {
  mp3: ['-c:a', 'libmp3lame', '-q:a', '4'],
  m4a: ['-c:a', 'aac', '-b:a', '96k', '-movflags', '+faststart'],
};

mkdirSync('src/sounds', { recursive: true });
for (const [name, sound] of Object.entries(sounds)) {
  const file = join('src/sounds', name);
  const codec = codecs[name.slice(-3)];
  if (!codec) writeFileSync(file, wav(sound));
  else
    execFileSync(
      'ffmpeg',
      ['-v', 'error', '-y', '-i', 'pipe:0', ...codec, '-map_metadata', '-1', '-fflags', '+bitexact', file],
      {
        input: wav(sound),
      },
    );
}
console.log(`${Object.keys(sounds).length} sounds written.`);
