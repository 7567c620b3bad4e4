/*
 * Makes two calling tokens known as things, puts each up for sale and tells where it can be had.
 * The two ids tie it together: they key the things and the ways to get them, and the server side
 * hangs its handlers on them.
 */
import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';

export const [TEAM_CALL, GUILD_CALL] = [8276, 1075];
const TOKEN_STORE = 880;

const token = (id: number, name: string, whom: string) => ({
    name,
    quality: 'blue' as const,
    icon: 413,
    typeText: '道具',
    stack: 99,
    kind: 3,
    ways: id,
    description: `使用后召集${whom}前来自己所在之处。`,
});
/**
 * The row ids 19192 and 19193 return as storeId in wayGeter, so change both together. The first
 * offer sells '8276#1', one token, for 20 lingfu.
 */
const offer = (id: number, index: number, itemId: number, price: number) => ({
    id,
    sellId: TOKEN_STORE,
    index,
    itemId: `${itemId}#1`,
    showText: '一呼百应',
    moneyType: ITEM.lingfu,
    price: String(price),
});

/** Tokens by which a player calls the team or the guild. */
export default content(() => ({
    things: {
        [TEAM_CALL]: token(TEAM_CALL, '队伍召集令', '队友'),
        [GUILD_CALL]: token(GUILD_CALL, '行会召集令', '行会成员'),
    },
    tables: {
        store: { 19192: offer(19192, 13, TEAM_CALL, 20), 19193: offer(19193, 14, GUILD_CALL, 50) },
        wayGeter: {
            [TEAM_CALL]: { name: '队伍召集令', storeId: '19192', condition: '1' },
            [GUILD_CALL]: { name: '行会召集令', storeId: '19193', condition: '1' },
        },
    },
}));
