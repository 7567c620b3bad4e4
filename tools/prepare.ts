import { writeCodecs } from './messages/write-codecs';
import { compileSkins } from './skins/compile';

process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true'; // it wants file extensions in imports, which nothing else does

/** Writes what is generated from the sources and must stand before types are checked or pages built. */
export async function prepare(): Promise<void> {
    compileSkins({ root: process.cwd() });
    await writeCodecs();
}
