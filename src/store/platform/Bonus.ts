import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';
import { Vars } from '#core/Vars';

/** Kinds of gifts that a platform gives. */
export const Bonus = {
    phone: 3,
    weChat: 4,
    identity: 5,
    qq: 6,
    logins: 8,
    share: 9,
    invited: [10, 11, 12],
    relatives: 13,
    box: 15,
    shareGift: 22,
    signIn: 49,
    buff: 50,
    contacts: [100, 101],
} as const;

/** The gifts of one kind that the player's channel gives, in table order. */
export const bonusRows = (type: number): Row<'platformbonus'>[] =>
    Object.values(cm.platformbonus[Number(Vars.qudao) || 0]?.[type] ?? {});
