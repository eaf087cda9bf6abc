/** Loads all catalogue files in this folder: new ones are found automatically. */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

for (const file of readdirSync(__dirname)) if (file !== 'index.ts') require(join(__dirname, file));

export { catalogue } from '../kit/catalogue';
