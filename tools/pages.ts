import { writeFileSync } from 'node:fs';
import { build } from 'vite';
import { prepare } from './prepare';

/** Builds front, client and gallery into `dist/`, with the list of the client's scripts. */
export async function buildPages(): Promise<void> {
    await prepare();
    const result = await build({ mode: 'development', logLevel: 'warn' });
    const outputs = (Array.isArray(result) ? result : [result]).flatMap(one => ('output' in one ? one.output : []));
    const client = outputs.find(file => file.type === 'chunk' && file.isEntry && file.name === 'client');
    if (!client) throw new Error('The build has no client.');
    writeFileSync('dist/manifest.json', JSON.stringify({ initial: [], game: [client.fileName] }));
}
