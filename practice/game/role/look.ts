import { type Answer, blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import type { Player } from '../field/Player';

/** What somebody sees who looks at a player more closely. */
export const look = ({ role }: Player): Answer<6007> => ({
    ...blankAnswer(6007),
    career: role.career,
    sex: role.sex,
    level: role.level,
    equipItemBeanList: Object.entries(role.worn).map(([position, { lid, itemId }]) => ({
        ...(blank(viewedEquip) as ViewedEquip),
        subtype: Number(position),
        uniqueId: lid,
        itemId,
    })),
});
