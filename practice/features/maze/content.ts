import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { breed } from '../../../content/tables/fighters';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER, monsters } from '../../../content/tables/monsters';

/** The instance, and its map: clients know the event by the kind of the map. */
export const MAZE = 160205;
const MAP = 160206;
const [KIND, MAPS] = [30, MapClass.maze];
const [EVENT, MIDNIGHT] = [4, 1439];
const PHANTOM = 1243;
export const WAVES = 6;
const EACH = 6;
const FROM = '6';

export const PRIZE = price([ITEM.treasureBox, 1], [ITEM.militaryOrder, 3], [ITEM.boundGold, 5000]);
export const COMFORT = price([ITEM.boundGold, 800], [ITEM.skillBook, 1]);

/** Waves of phantoms, of whom one carries the clue to the way out; whoever holds it at the end has won. */
export default content(() => ({
    tables: {
        monster: { [PHANTOM]: { ...monsters[MONSTER.skeleton], id: PHANTOM, name: '幻象死士', color: 0xc9a0ff } },
        monsterWave: Object.fromEntries(
            levels(WAVES, 1).map(wave => [100 * MAZE + wave, { mid: PHANTOM, count: EACH }]),
        ),
        duplicate: {
            [MAZE]: {
                id: MAZE,
                mapId: MAP,
                duplicateType: KIND,
                groupId: MAZE,
                showName: '八卦阵',
                tips: '八卦阵',
                condition: FROM,
                totalTime: 600,
                mWaveid: levels(WAVES, 1)
                    .map(wave => 100 * MAZE + wave)
                    .join('&'),
            },
        },
        mapPlay: { [MAP]: { id: MAP, mapType: KIND, condition: FROM, sort: 21 } },
        dailyActivityTime: { [EVENT]: { id: EVENT, name: '八卦阵', overTime: MIDNIGHT } },
    },
    breeds: { [PHANTOM]: breed(6, true) },
    maps: { [MAP]: { on: 'ruins', name: '八卦阵', more: { cls: MAPS } } },
    battles: { [MAZE]: true },
}));
