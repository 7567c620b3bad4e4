import { writeFileSync } from 'node:fs';
import { build } from 'vite';
import { prepare } from './prepare';

process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true'; // it wants file extensions in imports, which nothing else does

/** Builds front, client and (unless for `production`) the gallery into `dist/`, with the list of the client's scripts. */
export async function buildPages(mode: 'development' | 'production'): Promise<void> {
    await prepare();
    const result = await build({ mode, logLevel: 'warn' });
    const outputs = (Array.isArray(result) ? result : [result]).flatMap(one => ('output' in one ? one.output : []));
    const client = outputs.find(file => file.type === 'chunk' && file.isEntry && file.name === 'client');
    if (!client) throw new Error('The build has no client.');
    writeFileSync('dist/manifest.json', JSON.stringify({ initial: [], game: [client.fileName] }));
}
