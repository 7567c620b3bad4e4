import { SLOT } from './equipment';
import { type ItemFields, item, KIND } from './item';

const CHAOS_GEM = 8;
const [MAN, WOMAN] = [1, 2];

/** For the position of a piece, and for clothes of men or women. */
export const chaosGemId = (slot: number, sex = 0): number => 130_000 + slot * 10 + sex;

const ATTACK = '4#3|5#6|92#3|93#6|94#3|95#6';
const DEFENCE = '6#3|7#5|20#3|21#5';

const gem = (slot: number, name: string, attributes: string, more: Partial<ItemFields> = {}) =>
    item(chaosGemId(slot, Number(more.sex ?? 0)), {
        kind: KIND.equipment,
        equipClass: CHAOS_GEM,
        quality: 'purple',
        typeText: '魔将',
        soulOrder: 1,
        name: `魔将·${name}`,
        slot,
        attributes,
        description: '可镶嵌于同部位的装备之中，使其更添威力。',
        ...more,
    });

/** Spirits of fierce generals, each for one kind of gear. */
export const chaosGems = [
    gem(SLOT.weapon, '吕布', ATTACK),
    gem(SLOT.clothes, '华雄', `1#60|${DEFENCE}`, { sex: MAN }),
    gem(SLOT.clothes, '祝融', `1#60|${DEFENCE}`, { sex: WOMAN }),
    gem(SLOT.necklace, '张角', ATTACK),
    gem(SLOT.belt, '董卓', '1#90'),
];
