import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';

export const LAND = 160203;
/** The client knows the event by the kind of its map. */
const [KIND, EVENT, MIDNIGHT] = [42, 19, 1439];

/** A land whose bosses and their men are counted. */
export default content(() => ({
    global: { 43115: [ITEM.officerBox, ITEM.runeStone, ITEM.boundGold].join('#') },
    tables: {
        dailyActivityTime: { [EVENT]: { id: EVENT, name: '无敌城禁地', overTime: MIDNIGHT } },
        mapPlay: { [LAND]: { id: LAND, mapType: KIND, condition: '8', sort: 12 } },
    },
    maps: { [LAND]: { on: 'ruins', name: '无敌城禁地', more: { canBuyRelive: 0 } } },
    battles: { [LAND]: true },
}));
