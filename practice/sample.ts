import { readFile } from 'node:fs/promises';
import { inflateSync } from 'node:zlib';
import { buildTables } from '../content/build-tables';
import { plans } from '../content/maps/plans';
import { FILES } from '../content/tables/files';
import { MONSTER, monsters } from '../content/tables/monsters';
import { mapNpcs, npcs } from '../content/tables/npcs';
import { FIELD, GATES, HOMES, TOWN } from '../content/tables/places';
import { bonusOf, breeds, drops, growth, skillNumbers, skillsAt } from '../content/tables/practice';
import { skillLevels } from '../content/tables/skills';
import type { MapData, PracticeData } from './game/data';
import { Grid } from './game/field/Grid';
import type { Breed } from './game/field/Monster';

const VERSION = '100';

/** The sample world as the game server sees it: the client's own tables and walking cells, and the server's numbers. */
export async function sampleData(out = 'resource'): Promise<PracticeData> {
    await buildTables({ out, version: VERSION });
    const cells = readMaps(inflateSync(await readFile(`${out}/${FILES.mapPack(VERSION)}`)));
    const maps = plans.map(({ id, columns, rows, start }): MapData => {
        const [x = 0, y = 0] = start;
        return {
            id,
            grid: new Grid(columns, rows, cells.get(id) ?? new Uint8Array(columns * rows)),
            start: { x, y },
            npcs: Object.values(mapNpcs).flatMap(({ npcid = 0, mapid, x = 0, y = 0 }) =>
                mapid === id ? [{ npcId: npcid, mapNpcId: npcid, name: npcs[npcid]?.name ?? '', x, y }] : [],
            ),
            gates: GATES.filter(({ map }) => map === id).map(({ event, at, to: [map, toX, toY] }) => ({
                eventId: event,
                x: at[0],
                y: at[1],
                to: { map, x: toX, y: toY },
            })),
            monsters: id === FIELD ? wildlife() : [],
        };
    });
    const [town] = maps;
    return {
        maps,
        home: { map: TOWN, ...(town?.start ?? { x: 0, y: 0 }) },
        growth,
        skillsAt,
        skill(id) {
            const numbers = skillNumbers[id];
            return numbers && { id, mp: skillLevels[id]?.[1]?.mpCost ?? 0, ...numbers };
        },
        loot: id => drops[id] ?? [],
        bonus: bonusOf,
    };
}

const wildlife = (): MapData['monsters'] =>
    Object.entries(HOMES).flatMap(([name, homes]) => {
        const breed = breedOf(MONSTER[name as keyof typeof MONSTER]);
        return homes.map(([x, y]) => ({ breed, x, y }));
    });

function breedOf(id: number): Breed {
    const numbers = breeds[id];
    if (!numbers) throw new Error(`The practice world knows nothing of monster ${id}.`);
    return { id, name: monsters[id]?.name ?? '', ...numbers };
}

/** The walking cells of all maps, as the client's own file packs them. */
function readMaps(pack: Buffer): Map<number, Uint8Array> {
    const maps = new Map<number, Uint8Array>();
    let at = 2;
    for (let left = pack.readInt16BE(0); left > 0; left--) {
        const length = pack.readInt32BE(at + 4);
        maps.set(pack.readInt32BE(at), pack.subarray(at + 8, at + 8 + length));
        at += 8 + length;
    }
    return maps;
}
