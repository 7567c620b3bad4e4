import { type Answer, blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import type { Player } from '../field/Player';

/** Kinds of looks that a figure shows. */
const LOOK = { weapon: 0, clothes: 1, hat: 7 };

/** What somebody sees who looks at a player more closely. */
export const look = ({ role }: Player): Answer<6007> => ({
    ...blankAnswer(6007),
    career: role.career,
    sex: role.sex,
    level: role.level,
    fashionWeapon: role.wornLooks[LOOK.weapon] ?? 0,
    fashionCloth: role.wornLooks[LOOK.clothes] ?? 0,
    douLiFashionId: role.wornLooks[LOOK.hat] ?? 0,
    equipItemBeanList: Object.entries(role.worn).map(([position, { lid, itemId }]) => ({
        ...(blank(viewedEquip) as ViewedEquip),
        subtype: Number(position),
        uniqueId: lid,
        itemId,
    })),
});
