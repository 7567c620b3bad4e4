import type { TestProject } from 'vitest/node';
import { startPractice } from '../../practice/main';
import { buildArt, VERSION } from '../../tools/art';
import { buildPages } from '../../tools/pages';

declare module 'vitest' {
    interface ProvidedContext {
        /** Where the game's page lies. */
        address: string;
        /** What a world serves: the pages and the sample world. */
        folders: string[];
    }
}

/** Builds the pages and opens the practice world for all journeys. PAGES names a folder with pages that are built already. */
export default async function setup({ provide }: TestProject): Promise<() => Promise<void>> {
    const { PAGES } = process.env;
    const art = buildArt();
    art.all.catch(error => console.error(error)); // the rest is painted meanwhile
    const [pages] = await Promise.all([PAGES ?? buildPages(), art.first]);
    const folders = [pages, 'resource'];
    const world = await startPractice({ port: 0, socketPort: 0, version: VERSION, folders });
    provide('folders', folders);
    provide('address', `http://127.0.0.1:${world.port}/`);
    return () => world.close();
}
