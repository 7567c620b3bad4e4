import { deflateSync } from 'node:zlib';
import { TABLES } from '#core/tables/Row';
import type { Write } from '../interface/cache';
import { furtherMaps } from '../maps/further';
import { Layout } from '../maps/Layout';
import { plans } from '../maps/plans';
import { FILES } from './files';
import { plainTables, tables } from './tables';

/** Tables that readers expect although the client does not declare them. */
const UNDECLARED = [
    'baojilianchongCfg',
    'fashionSuitAttrCfg',
    'kingEquip',
    'rongyaosuitCfg',
    'xiazhuangSuit',
    'xunbaoAct',
];

/** All tables by name; those without content are there too, so that a reload empties them. */
export function allTables(): Record<string, unknown> {
    const declared = Object.entries(TABLES).map(([name, { keys }]) => [name, keys.length > 0 ? {} : []]);
    const undeclared = UNDECLARED.map(name => [name, {}]);
    return { ...Object.fromEntries([...declared, ...undeclared]), ...tables, ...plainTables };
}

/** The walking cells of maps in one packed file: a count, then each map's id, length and cells, big-endian. */
export function packMaps(maps: readonly { id: number; cells: Uint8Array }[]): Buffer {
    const count = Buffer.alloc(2);
    count.writeInt16BE(maps.length);
    const blocks = maps.map(({ id, cells }) => {
        const head = Buffer.alloc(8);
        head.writeInt32BE(id);
        head.writeInt32BE(cells.length, 4);
        return Buffer.concat([head, cells]);
    });
    return deflateSync(Buffer.concat([count, ...blocks]));
}

/** The tables, and the walking cells of all maps. */
export function writeTables(version: string, write: Write): void {
    const all = Object.entries(allTables());
    for (let file = 0; file < FILES.tableFiles; file++) {
        const share = Object.fromEntries(all.filter((_, i) => i % FILES.tableFiles === file));
        write(FILES.tables(file, version), JSON.stringify(share));
    }
    const cells = new Map(plans.map(plan => [plan.id, new Layout(plan).cells()]));
    for (const { id, like } of furtherMaps()) cells.set(id, cells.get(like) ?? new Uint8Array());
    write(FILES.mapPack(version), packMaps([...cells].map(([id, own]) => ({ id, cells: own }))));
    write(FILES.resourceVersions(version), '{}');
    write(FILES.positions, '{}');
}
