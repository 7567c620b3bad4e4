import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Vars } from '#core/Vars';

/** Settings: platforms with gifts, open days on which the next gift begins, conditions of gifts. */
const [PLATFORMS, DAYS, CONDITIONS] = [31301, 31302, 31303];
/** Recharges that bring coins. */
export const COINS = 3;
/** Gifts that are marked as meant for members: all of a row, or its first one. */
const [ALL, FIRST] = [1, 2];

interface FirstGift {
    boxId: number;
    isForMembers: boolean;
}

/** Whether something of the row's size has been bought. */
export const isSizeBought = ({ rechargelv }: Row<'recharge'>): boolean =>
    gd.recharge.rechargeIds.some(id => cm.recharge[id]?.rechargelv === rechargelv);

/** What the first recharge of a size brings on top; `null`: nothing. */
export function firstGift(row: Row<'recharge'>): FirstGift | null {
    const hasGifts = readNumbers(globalText(PLATFORMS)).includes(Vars.platform);
    if (!hasGifts || row.chongzhileixing === COINS || gd.recharge.rechargeIds.includes(row.id) || isSizeBought(row))
        return null;
    const { gift, at } = chooseGift(row);
    const [boxId = 0] = readNumbers(gift ?? '');
    if (!boxId) return null;
    return { boxId, isForMembers: row.members === ALL || (row.members === FIRST && at === 0) };
}

/** The last condition that holds decides; if none does, the day since the server was opened. */
function chooseGift({ give, conditionGive }: Row<'recharge'>): { gift: string | undefined; at: number } {
    const held = globalText(CONDITIONS)
        .split(';')
        .map(condition => condition !== '' && Logic.checkCondition(condition));
    const last = held.lastIndexOf(true);
    if (last >= 0) {
        const gifts = conditionGive.split('|');
        return { gift: gifts[Math.min(last, gifts.length - 1)], at: last };
    }
    const at = readNumbers(globalText(DAYS)).findIndex(day => day > gd.serv.openDay);
    return { gift: give.split('|')[at], at };
}

/** A multiplier in the characters of its font, whose "0" is a ten. */
export const multiplier = (times: number): string => (times < 10 ? `${times}` : `0${times % 10 || ''}`);
