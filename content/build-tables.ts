/*
 * Has the workshop write the tables as one part, under a mark made from their sources and the
 * version.
 */
import { buildPart, fingerprint } from './interface/cache';
import { workshop } from './workshop/things';
import { NEED } from './workshop/Workshop';

/**
 * Code or data that shapes the tables must be listed here, or a change to it leaves the mark as it
 * was.
 */
const SOURCES = [
    'content/tables',
    'content/maps',
    'content/art/data',
    'content/art/render',
    'content/build-tables.ts',
    'content/feature.ts',
    'content/features.ts',
    'practice/features',
    'src/core/tables',
];

/** Writes the tables and the walking cells below `out`. */
export async function buildTables({ out, version = '100' }: { out: string; version?: string }): Promise<void> {
    await buildPart('tables', fingerprint(SOURCES, version), out, () =>
        workshop.run({ need: NEED.first, isWanted: true }, 'tables', version, out),
    );
}
