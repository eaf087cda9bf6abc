import { browserVersion, copyToDist } from './tools/build';

/**
 * Builds the browser version into the folder dist, ready to be published:
 * npx firebase-tools deploy --only hosting --project my-project
 */
export default async () => copyToDist(await browserVersion());
