import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';
import { GUILD_LORD, WORLD_BOSS } from '../worldBosses/content';

const [LEAST, MOST] = [4, 5];
const offer = {
    gold: price([ITEM.boundGold, 500]),
    diamond: price([ITEM.boundLingfu, 5]),
    gtime: 5,
    dtime: 5,
    attribute: `${LEAST}#12|${MOST}#12`,
    type: 1,
};

/** Map -> what a bit of courage costs there, and what it adds. */
export const offers = table('guwu', { [WORLD_BOSS]: offer, [GUILD_LORD]: offer });

/** Strength that is bought for one fight. */
export default content(() => ({ tables: { guwu: offers } }));
