import { writeCodecs } from './messages/write-codecs';
import { compileSkins } from './skins/compile';

/** Writes what is generated from the sources and must stand before types are checked or pages built. */
export async function prepare(): Promise<void> {
    compileSkins({ root: process.cwd() });
    await writeCodecs();
}
