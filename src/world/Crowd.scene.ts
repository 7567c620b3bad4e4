import { cm } from '#core/cm';
import type { PlayerBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { ITEM } from '#core/tables/item';
import type { Group } from '#kit/Group';
import { classes } from '#main/classes';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { playerBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { EntityManager } from './entities/EntityManager';
import { GameSceneManager } from './scene/GameSceneManager';
import { provideControllers } from './scene/mapControllers';

const [TOWN, STEP, WALK] = [10010, 600, 1];
const [WEAPON, CLOTHES, HEADGEAR] = [1, 5, 401];
/** Settings: names and bars over heads, and what others wear. */
const SHOWN = [1131, 1149, 1151, 1159, 1160, 1171, 1192, 1195];
const DIRECTIONS = [
    [0, -1],
    [1, -1],
    [1, 0],
    [1, 1],
    [0, 1],
    [-1, 1],
    [-1, 0],
    [-1, -1],
] as const;
const long = Long.createLongFromNumber;

/** Somebody dressed in what the tables have for the place of a piece. */
function person(n: number): PlayerBean {
    const worn = [WEAPON, CLOTHES, HEADGEAR].flatMap((equipIndex, at) => {
        const pieces = Object.values(cm.item).filter(item => Number(item[ITEM.slot]) === equipIndex);
        const piece = pieces[(n * 7 + at) % Math.max(1, pieces.length)];
        return piece ? [{ equipIndex, itemId: piece[ITEM.id] }] : [];
    });
    return {
        ...(blank(playerBean) as PlayerBean),
        lid: long(n + 1),
        rid: long(n + 1),
        name: `乡勇${n + 1}`,
        sex: 1 + (n % 2),
        career: 1 + (n % 3),
        level: 30,
        x: 18 + ((n + 10) % 20) * 2,
        y: 18 + (Math.floor(n / 20 + 5) % 10) * 3,
        dir: n % 8,
        hp: long(900),
        maxHp: long(1000),
        performerEquipBean: worn,
    };
}

/** A crowd of layered figures with names that walk about over a map. */
const crowd =
    (count: number) =>
    (place: Group): void => {
        provide({ GameSceneManager });
        EntityManager.init();
        provideControllers(classes as Parameters<typeof provideControllers>[0]);
        gd.player.uid = long(1);
        receive(
            8025,
            SHOWN.map(id => ({ id, state: true, state1: false, value: 0, value2: 0 })),
        );
        receive(67101, { mapId: TOWN, x: 30, y: 30 });
        const people = Array.from({ length: count }, (_, n) => person(n));
        receive(67102, { ...blankAnswer(67102), addPlayers: people });
        const timer = clock.every(STEP, () => people.forEach(walk));
        place.onDispose(() => {
            clock.cancel(timer);
            GameSceneManager.Instance.destroy();
        });
    };

/** A step ahead, and now and then in another direction. */
function walk(one: PlayerBean, n: number): void {
    if ((n + Math.floor(clock.now / STEP)) % 5 === 0) one.dir = (one.dir + 3) % 8;
    const [x, y] = DIRECTIONS[one.dir % 8] ?? [0, 0];
    one.x += x;
    one.y += y;
    receive(67103, { lid: one.lid, x: one.x, y: one.y, mode: WALK });
}

export default windowScene('Crowd', { 'two hundred': crowd(200) });
