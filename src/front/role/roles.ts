import type { In } from '#net/messages/catalogue';
import type { Long } from '#net/messages/Long';

/** The account's roles as the server listed them; a slot without a name is free. */
export type RoleList = In<1002>;

export type SlotIndex = 1 | 2;

/** One of an account's two roles. */
export interface Slot {
    uid: Long;
    name: string;
    level: number;
    sex: number;
    career: number;
}

export const CAREER_NAMES = ['', '战士', '法师', '道士'] as const;

/** `null`: the slot is free. */
export function slotOf(list: RoleList | undefined, index: SlotIndex): Slot | null {
    if (!list) return null;
    const slot =
        index === 1
            ? { uid: list.uid1, name: list.roleName1, level: list.level1, sex: list.sex1, career: list.career1 }
            : { uid: list.uid2, name: list.roleName2, level: list.level2, sex: list.sex2, career: list.career2 };
    return slot.name && !slot.uid.isZero() ? slot : null;
}

export const slotsOf = (list: RoleList | undefined): Slot[] =>
    ([1, 2] as const).map(index => slotOf(list, index)).filter(slot => slot !== null);

/** The slot to begin with: that of the role played last, else the first one that is taken. */
export function lastSlot(list: RoleList | undefined): SlotIndex {
    const second = slotOf(list, 2);
    if (!second) return 1;
    return !slotOf(list, 1) || second.uid.equals(list?.lastLoginUid) ? 2 : 1;
}

/** The list with a new role in its first free slot. */
export function withRole(list: RoleList, { uid, roleName, level, sex, career }: In<1018>): RoleList {
    return slotOf(list, 1)
        ? { ...list, randomRoleName: '', uid2: uid, roleName2: roleName, level2: level, sex2: sex, career2: career }
        : { ...list, randomRoleName: '', uid1: uid, roleName1: roleName, level1: level, sex1: sex, career1: career };
}
