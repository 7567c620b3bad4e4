import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { build } from 'vite';
import { prepare } from './prepare';

/** Builds front, client and gallery into a folder, with the list of the client's scripts. */
export async function writePages(folder: string): Promise<void> {
    await prepare();
    const result = await build({ mode: 'development', logLevel: 'warn', build: { outDir: folder } });
    const outputs = (Array.isArray(result) ? result : [result]).flatMap(one => ('output' in one ? one.output : []));
    const client = outputs.find(file => file.type === 'chunk' && file.isEntry && file.name === 'client');
    if (!client) throw new Error('The build has no client.');
    writeFileSync(path.join(folder, 'manifest.json'), JSON.stringify({ initial: [], game: [client.fileName] }));
}
