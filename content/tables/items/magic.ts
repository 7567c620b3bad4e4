/*
 * Makes an equipment row for each mix of setting, category and tier: 3 × 3 × 2 = 18 magic weapons.
 * The same three indices choose the parts of the name, the attributes and the number.
 */
import { item, KIND } from './item';
import { grown, TREASURE, treasureId } from './treasures';

/** Where magic weapons are set in: the piece's position, and what such a weapon is called. */
export const SETTINGS = [
    { group: '兵器', name: '剑穗', slot: 1 },
    { group: '衣甲', name: '护镜', slot: 5 },
    { group: '戒指', name: '灵珠', slot: 2 },
] as const;
/**
 * `strength` multiplies the category's values: 1#16 becomes 1#48 in blue and 1#128 in purple.
 */
export const TIERS = [
    { name: '玄光', quality: 'blue', strength: 3 },
    { name: '紫霄', quality: 'purple', strength: 8 },
] as const;

const CATEGORIES = [
    { name: '破军', attributes: '4#1|5#2|92#1|93#2|94#1|95#2', picture: TREASURE.talisman },
    { name: '镇岳', attributes: '6#1|7#2|20#1|21#2', picture: TREASURE.seal },
    { name: '长生', attributes: '1#16', picture: TREASURE.guardian },
] as const;
const MAGIC_WEAPON = 7;

/** `setting` and `step` count from 0, categories from 1. */
export const magicWeaponId = (setting: number, category: number, step: number): number =>
    120_000 + setting * 100 + category * 10 + step;

/**
 * The icon is borrowed from the treasure of the same quality: step 0 is blue, as is a treasure's
 * step 2, hence `step + 2`. Setting 1, category 3, step 1 gets number 120131.
 */
export const magicWeapons = SETTINGS.flatMap(({ name, slot, group }, setting) =>
    CATEGORIES.flatMap((category, at) =>
        TIERS.map((tier, step) =>
            item(magicWeaponId(setting, at + 1, step), {
                kind: KIND.equipment,
                name: `${tier.name}${category.name}${name}`,
                quality: tier.quality,
                typeText: '法宝',
                slot,
                category: at + 1,
                equipClass: MAGIC_WEAPON,
                icon: treasureId(category.picture, step + 2),
                attributes: grown(category.attributes, tier.strength),
                description: `可镶嵌在${group}之中，使其更添威力。`,
            }),
        ),
    ),
);
