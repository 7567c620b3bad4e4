import { readFile } from 'node:fs/promises';
import { inflateSync } from 'node:zlib';
import { MASKED_MAPS } from '#core/registries/MapClass';
import { buildTables } from '../content/build-tables';
import { ofFeatures } from '../content/features';
import { furtherMaps } from '../content/maps/further';
import { plans } from '../content/maps/plans';
import { DENS } from '../content/tables/bosses';
import { FILES } from '../content/tables/files';
import { hostingPay, yieldAt } from '../content/tables/hosting';
import { ITEM } from '../content/tables/items/ids';
import { MONSTER } from '../content/tables/monsters';
import { pickup } from '../content/tables/others';
import { FIELD, GATES, HOMES, TOWN } from '../content/tables/places';
import { breeds, drops, growth, neighbours, newcomer, skillNumbers } from '../content/tables/practice';
import { signatures } from '../content/tables/signatures';
import { tables } from '../content/tables/tables';
import { ROOMS } from '../content/tables/training';
import type { LookData, MapData, NeighbourData, PracticeData, SkillData } from './game/data';
import { Grid } from './game/field/Grid';
import type { Breed } from './game/field/Monster';
import { rules } from './game/rules';
import { activities, dailyGifts, fundOf, fundPrice } from './sample/activities';
import { ascents, elixirs, gems, stickPrice, sticks } from './sample/ascents';
import { bosses } from './sample/bosses';
import { companion } from './sample/companions';
import { crafts, finds } from './sample/crafts';
import { forging } from './sample/forging';
import { gloryGains } from './sample/glory';
import { guilds } from './sample/guilds';
import { hunts } from './sample/hunts';
import { instances } from './sample/instances';
import { attributesIn, itemData, offers, recyclingGroup, shares } from './sample/items';
import { letters } from './sample/letters';
import { outfits } from './sample/outfits';
import { bargains, product } from './sample/recharges';
import { randomRecipe, recipeData } from './sample/recipes';
import { skillGrowth } from './sample/skillGrowth';
import { lines } from './sample/tasks';
import { weekly } from './sample/weekly';

const {
    conditions,
    global,
    mapnpc: mapNpcs,
    monster: monsters,
    npc: npcs,
    skills_condition: skillLevels,
    title: looks,
    titlelevel: lookLevels,
} = tables;
const moreDrops = ofFeatures('drops');

const VERSION = '100';
const CHAT_PAUSES = 43459;
const PHONE_GIFT = 13901;

/** The sample world as the game server sees it: the client's own tables and walking cells, and the server's numbers. */
export async function sampleData(out = 'resource'): Promise<PracticeData> {
    await buildTables({ out, version: VERSION });
    const cells = readMaps(inflateSync(await readFile(`${out}/${FILES.mapPack(VERSION)}`)));
    const maps = [...plans, ...furtherMaps()].map(({ id, columns, rows, start }): MapData => {
        const [x = 0, y = 0] = start;
        return {
            id,
            grid: new Grid(columns, rows, cells.get(id) ?? new Uint8Array(columns * rows)),
            start: { x, y },
            isMasked: MASKED_MAPS.includes(tables.map[id]?.cls ?? 0),
            npcs: Object.values(mapNpcs).flatMap(({ npcid = 0, mapid, x = 0, y = 0 }) =>
                mapid === id ? [{ npcId: npcid, mapNpcId: npcid, name: npcs[npcid]?.name ?? '', x, y }] : [],
            ),
            gates: GATES.filter(({ map }) => map === id).map(({ event, at, to: [map, toX, toY] }) => ({
                eventId: event,
                x: at[0],
                y: at[1],
                to: { map, x: toX, y: toY },
            })),
            monsters: [...(id === FIELD ? wildlife() : []), ...chiefsOn(id), ...dwellersOn(id)],
            revival: revivalOn(id),
        };
    });
    const [town] = maps;
    return {
        maps,
        home: { map: TOWN, ...(town?.start ?? { x: 0, y: 0 }) },
        lines,
        hunts,
        weekly,
        guilds,
        letters,
        ...bosses,
        instances,
        breed: id => (breeds[id] ? breedOf(id) : undefined),
        activities,
        dailyGifts,
        fundPrice,
        fundOf,
        trainingRooms: Object.values(ROOMS).map(({ at: [x, y], experience, price }) => ({
            place: { map: TOWN, x, y },
            experience,
            price: price && { itemId: price[0], count: price[1] },
        })),
        offers,
        product,
        mysteries: bargains,
        phoneGift: shares(String(global[PHONE_GIFT]?.value).split('|')[1]),
        newcomer: { ...newcomer, items: newcomer.items.map(([itemId, count]) => ({ itemId, count })) },
        neighbours: [neighbour(0), neighbour(1), neighbour(2), neighbour(3)],
        pickUpSettings: Object.values(pickup).flatMap(rows => Object.keys(rows).map(Number)),
        chatPauses: String(global[CHAT_PAUSES]?.value).split('#').map(Number),
        growth,
        skillsOf: career => skills.filter(({ id }) => [0, career].includes(skillNumbers[id]?.career ?? -1)),
        skill: id => skills.find(skill => skill.id === id),
        skillGrowth,
        gloryGains,
        hostingYield: yieldAt,
        hostingPay,
        crafts,
        ascents,
        gems,
        outfits,
        elixirs,
        sticks,
        stickPrice,
        loot: id => [
            ...(drops[id] ?? []),
            ...(finds[id] ?? []),
            ...moreDrops.flatMap(([of, loot]) => (Number(of) === id ? loot : [])),
        ],
        item: itemData,
        look: lookData,
        ...forging,
        signature: id => attributesIn(signatures[id]?.attribute),
        recipe: recipeData,
        randomRecipe,
        companion,
        recyclingGroup,
        teleport(id) {
            const row = tables.deliver[id];
            if (!row?.toMapId) return undefined;
            const { x = 0, y = 0 } = row.x
                ? row
                : (mapNpcs[row.toNpcId ?? 0] ?? maps.find(map => map.id === row.toMapId)?.start ?? {});
            const level = Number(conditions[row.condition ?? '']?.conditionParam ?? 0);
            return { map: row.toMapId ?? 0, x, y, level, price: shares(row.cost) };
        },
    };
}

const skills: readonly SkillData[] = Object.entries(skillNumbers).map(([key, numbers]) => {
    const id = Number(key);
    return { id, mp: skillLevels[id]?.[1]?.mpCost ?? 0, ...numbers };
});

function lookData(id: number): LookData | undefined {
    const row = looks[id];
    if (!row) return undefined;
    const levels = (lookLevels[id] ?? []).map(({ attribute, cost, condition }) => ({
        attributes: attributesIn(attribute),
        cost: shares(cost).filter(({ count }) => count > 0),
        level: Number(conditions[condition ?? '']?.conditionParam ?? 1),
    }));
    return { kind: row.type ?? 0, attributes: attributesIn(row.attribute), levels };
}

function neighbour(at: 0 | 1 | 2 | 3): NeighbourData {
    const { map, x, y, ...self } = neighbours[at];
    return { ...self, home: { map, x, y } };
}

function revivalOn(map: number): MapData['revival'] {
    const row = tables.map[map];
    const [base = 0, step = 0, most = 0] = String(row?.hereReliveCost ?? '')
        .split('#')
        .map(Number);
    return row?.canBuyRelive === 1 ? { money: ITEM.lingfu, base, step, most } : null;
}

const wildlife = (): MapData['monsters'] =>
    Object.entries(HOMES).flatMap(([name, homes]) => {
        const breed = breedOf(MONSTER[name as keyof typeof MONSTER]);
        return homes.map(([x, y]) => ({ breed, x, y }));
    });

const chiefsOn = (id: number): MapData['monsters'] =>
    DENS.filter(([map]) => map === id).map(([, monster, x, y]) => ({ breed: breedOf(monster), x, y }));

const dwellersOn = (id: number): MapData['monsters'] =>
    ofFeatures('maps').flatMap(([key, { monsters: dwellers = [] }]) =>
        Number(key) === id ? dwellers.map(([monster, x, y]) => ({ breed: breedOf(monster), x, y })) : [],
    );

function breedOf(id: number): Breed {
    const numbers = breeds[id];
    if (!numbers) throw new Error(`The practice world knows nothing of monster ${id}.`);
    const { name = '', reliveDelay } = monsters[id] ?? {};
    return { id, name, ...numbers, away: Number(reliveDelay ?? rules.monsterReturn) };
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
