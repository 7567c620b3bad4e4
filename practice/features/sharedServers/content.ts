import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

/** What a day's stamina consists of. */
export const STAMINA = price([ITEM.militaryOrder, 2]);

/** Servers that share scenes with this one. */
export const SERVERS = ['桃园', '虎牢', '赤壁', '街亭'].map((serverName, at) => ({
    sid: at + 1,
    mapId: 0,
    serverName,
}));

export default content(() => ({}));
