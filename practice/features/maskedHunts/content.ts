/*
 * Describes two hunts in waves and derives the tables, maps and battles from one list. Each hunt's
 * number serves as instance, map and group at once, and its waves get numbers built from it, by
 * which the instance refers to them. A hunt added to the list reaches the tables and maps by
 * itself, but `battles` names its maps one by one.
 */
import { content } from '../../../content/feature';
import { PAY } from '../../../content/tables/instanceBoxes';
import { MONSTER } from '../../../content/tables/monsters';

/** Each has the number of its map. */
export const [BEASTS, ZOMBIES] = [160021, 160024];

/** Hunts with strangers: the client hides by the class of the map who they are. */
export const HUNTS = {
    [BEASTS]: {
        name: '灵兽山',
        kind: 130,
        maps: 88,
        level: 5,
        lasts: 600,
        box: PAY.small,
        waves: [
            [MONSTER.snake, 10],
            [MONSTER.bat, 10],
            [MONSTER.bear, 6],
        ],
    },
    [ZOMBIES]: {
        name: '尸王殿',
        kind: 138,
        maps: 82,
        level: 7,
        lasts: 300,
        box: PAY.medium,
        waves: [
            [MONSTER.corpse, 9],
            [MONSTER.skeleton, 6],
            [MONSTER.rebelGiant, 1],
        ],
    },
} as const;

/**
 * The second wave of 160021 gets 16002101. The keys of an object arrive as strings, hence
 * `Number`; a hunt may have at most 100 waves before its numbers run into those of the next map.
 */
const waveId = (hunt: string, at: number): number => 100 * Number(hunt) + at;

/**
 * The first wave is also stored under the plain number of the hunt, beside its numbered row.
 * `mWaveid` joins the numbered ones in order: `16002100&16002101&16002102` for the first hunt.
 */
export default content(() => ({
    tables: {
        monsterWave: Object.fromEntries(
            Object.entries(HUNTS).flatMap(([id, { waves }]) => [
                ...waves.map(([mid, count], at) => [waveId(id, at), { mid, count }] as const),
                [id, { mid: waves[0][0], count: waves[0][1] }] as const,
            ]),
        ),
        duplicate: Object.fromEntries(
            Object.entries(HUNTS).map(([id, { name, kind, level, lasts, waves, box }]) => [
                id,
                {
                    id: Number(id),
                    mapId: Number(id),
                    duplicateType: kind,
                    groupId: Number(id),
                    showName: name,
                    tips: name,
                    condition: String(level),
                    showRewards: String(box),
                    totalTime: lasts,
                    mWaveid: waves.map((_, at) => waveId(id, at)).join('&'),
                },
            ]),
        ),
    },
    maps: Object.fromEntries(
        Object.entries(HUNTS).map(([id, { name, maps }]) => [id, { on: 'camp', name, more: { cls: maps } }]),
    ),
    battles: { [BEASTS]: true, [ZOMBIES]: true },
}));
