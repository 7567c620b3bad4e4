/*
 * Adds four wearable artifacts and a stackable teleport stone to the game's content, along with
 * what drops them. Icon, item number and slot all follow from the place of a name in `ARTIFACTS`,
 * so the order of that list is part of the data: moving a name gives it to another item number.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { KIND } from '../../../content/tables/items/item';
import { MONSTER } from '../../../content/tables/monsters';

const FIRST = 110_155;
export const STONE = 13_912;
const ARTIFACTS = ['七星宝刀', '太平要术', '青囊神鼎', '传国玉玺'];
/**
 * Runs parallel to `ARTIFACTS`; a name without an icon here would get 0.
 */
const ICONS = [9072, 9076, 9054, 9036];
/**
 * Feeds only the global entry; the 4s in the artifacts and in `opens` are written out separately
 * and don't follow a change here.
 */
const FROM = '4';
/** Where the stone leads to, as far as the player has come. */
const WAYS = [2, 1, 131, 132, 133, 134, 135, 136];

/** Where artifacts are worn. */
export const POSITIONS = ARTIFACTS.map((_, at) => 155 + at);
/**
 * Positions count from 155, so position 157 gives 110_155 + 157 - 155 = 110_157.
 */
export const artifactAt = (position: number): number => FIRST + position - 155;

/** Artifacts, which can lie at hand in a fight, and the stone that leads to many places. */
export default content(() => ({
    things: {
        ...Object.fromEntries(
            ARTIFACTS.map((name, at) => [
                FIRST + at,
                {
                    name,
                    kind: KIND.equipment,
                    typeText: '神器',
                    slot: 155 + at,
                    icon: ICONS[at] ?? 0,
                    quality: 'orange',
                    level: 4,
                    condition: 4,
                    attributes: '1#40|2#20',
                    rank: 1,
                    power: 12,
                    equipClass: 1,
                },
            ]),
        ),
        [STONE]: {
            name: '传送石',
            icon: 9078,
            quality: 'blue',
            typeText: '道具',
            stack: 99,
            useParameter: WAYS.join('#'),
            link: `1#1410#${STONE}`,
            description: '使用后可选择一处地点，立即传送。',
        },
    },
    global: { 43118: FROM },
    opens: { 805: { 0: 4 }, 806: { 0: 4 } },
    drops: {
        [MONSTER.boss]: [...ARTIFACTS.map((_, at) => loot(FIRST + at, 0.15)), loot(STONE, 1, 3)],
        [MONSTER.rebel]: [loot(STONE, 0.05)],
    },
}));
