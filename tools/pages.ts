import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { build } from 'vite';
import { ownFolder } from './files';
import { prepare } from './prepare';

/**
 * Builds front, client and gallery, with the list of the client's scripts, and answers the folder that holds them.
 * Each build has its own: an open page goes on with the scripts that it began with, whoever builds meanwhile.
 */
export async function buildPages(): Promise<string> {
    await prepare();
    const folder = ownFolder('.cache/pages');
    const result = await build({ mode: 'development', logLevel: 'warn', build: { outDir: folder } });
    const outputs = (Array.isArray(result) ? result : [result]).flatMap(one => ('output' in one ? one.output : []));
    const client = outputs.find(file => file.type === 'chunk' && file.isEntry && file.name === 'client');
    if (!client) throw new Error('The build has no client.');
    writeFileSync(path.join(folder, 'manifest.json'), JSON.stringify({ initial: [], game: [client.fileName] }));
    return folder;
}
