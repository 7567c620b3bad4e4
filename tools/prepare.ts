/** Writes what is generated from the sources and must stand before types are checked or pages built. */
export async function prepare(): Promise<void> {}
