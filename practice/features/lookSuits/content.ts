/*
 * Defines two suits of three looks each, the cards that grant and raise them, and the bonuses for
 * wearing out a suit's collection. SUITS is the source: its looks are flattened into LOOKS for the
 * table of looks, the cards, their names and their drops, while the suits table reads it by suit.
 * The same look id links all of these, with cardOf giving the item that belongs to it.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, gains, life, spellArmour } from '../../../content/tables/growing';
import { cardOf } from '../../../content/tables/looks';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/**
 * These numbers are the type of a look's row; clothes are also singled out below for their extra
 * fields.
 */
const KIND = { weapon: 0, clothes: 1, hat: 7 };
/**
 * Goes into each row as upgrade and is also the limit at which the server refuses another card, so
 * both stay equal.
 */
export const MOST = 5;
const { clothes, weapon, headgear, wings } = MODEL;

/**
 * The gain arrives as a list of arguments and is spread into gains, which makes the attribute for
 * one level. Further levels are added by the server as multiples of it.
 */
const look = (id: number, type: number, name: string, model: string, gain: ReturnType<typeof life>, icon: number) => ({
    id,
    type,
    name,
    model,
    icon,
    attribute: gains(...gain),
});
/** Looks that belong together; each grows with every further card. */
const SUITS = [
    {
        name: '炎龙战神',
        wings: wings.fireWings,
        looks: [
            look(1601, KIND.weapon, '炎龙刃', weapon.flameSabre, attack(4), 9062),
            look(1602, KIND.clothes, '炎龙甲', clothes.warrior2, life(60), 9014),
            look(1603, KIND.hat, '炎龙冠', headgear.pheasantHelmet, armour(4), 9011),
        ],
    },
    {
        name: '玄冰仙客',
        wings: wings.frostWings,
        looks: [
            look(1604, KIND.weapon, '玄冰杖', weapon.iceStaff, attack(4), 9066),
            look(1605, KIND.clothes, '玄冰袍', clothes.mage2, life(60), 9015),
            look(1606, KIND.hat, '玄冰冠', headgear.sapphireCrown, spellArmour(4), 9011),
        ],
    },
];
/**
 * Each look takes along the wings of its suit, because the table below no longer knows which suit
 * a look came from.
 */
const LOOKS = SUITS.flatMap(({ looks, wings: ownWings }) => looks.map(one => ({ ...one, wings: ownWings })));

/**
 * Keyed by look id, which the server uses to find the card in needItem. The wings go only into
 * rows of clothes, as effectmodel.
 */
export const suitLooks = table(
    'title',
    Object.fromEntries(
        LOOKS.map(({ id, type, name, model, attribute, wings: effectmodel }) => [
            id,
            {
                id,
                type,
                name,
                model,
                attribute,
                index: id,
                quality: 4,
                upgrade: MOST,
                isShow: 1,
                roles: 1,
                ...(type === KIND.clothes && { effectmodel, position: '65#145', zoom: 0.8 }),
                needItem: `${cardOf(id)}#1`,
                showText: '击败首领获得其卡片',
            },
        ]),
    ),
);

/**
 * A suit pays at two looks and again at three.
 */
const COUNTS = [2, 3];
/** Each suit has a row for every bonus; the first one names its looks, too. */
export const suits = table(
    'fashionSuitAttrCfg',
    Object.fromEntries(
        SUITS.flatMap(({ name, looks }, at) =>
            COUNTS.map((suitCount, tier) => {
                // Suits count from 1, so the row keys below are 10 and 11 for the first suit, 20
                // and 21 for the second. A suit could have up to ten bonuses before keys collide.
                const suitId = at + 1;
                // Two looks bring 80 life and an attack of 3, the row for three brings 160 and 6.
                // The server adds every row whose count is met, so a full suit has 240 life and 9
                // in attack.
                const bonus = {
                    suitId,
                    suitCount,
                    attribute: gains(...life(80 * (tier + 1)), ...attack(3 * (tier + 1))),
                };
                // Relies on the order within looks: weapon first, clothes second.
                const [arm, body] = looks.map(({ id }) => id);
                // titleid lists the looks of the suit, such as "1601#1602#1603". The server finds
                // the suit's members through it.
                const suit = {
                    titleid: looks.map(({ id }) => id).join('#'),
                    titleid2: `${body}#${arm}`,
                    index: suitId,
                    suitName: name,
                    link: '2#136',
                    fashiondistinction: 1,
                };
                // Just the row of tier 0 carries the names and looks; whoever needs them from a
                // later tier has to look up the first.
                return [10 * suitId + tier, tier ? bonus : { ...bonus, ...suit }];
            }),
        ),
    ),
);

/** Suits of looks in the wardrobe. */
export default content(() => ({
    tables: {
        title: suitLooks,
        fashionSuitAttrCfg: suits,
        lang: { 2881: '使用外观卡片可获得外观，再次消耗卡片可提升其等级。\n集齐套装中的外观，可激活套装属性。' },
        wayGeter: Object.fromEntries(LOOKS.map(({ id, name }) => [cardOf(id), { name: `${name}卡`, iconLink: '2#4' }])),
    },
    global: { 43444: '4' },
    things: Object.fromEntries(
        LOOKS.map(({ id, name, icon }) => [
            cardOf(id),
            {
                name: `${name}卡`,
                quality: 'orange',
                icon,
                typeText: '外观',
                stack: 99,
                useType: 4,
                useParameter: id,
                description: `使用后获得外观${name}；已有时可用来提升其等级。`,
                ways: cardOf(id),
            },
        ]),
    ),
    drops: {
        [MONSTER.rebel]: LOOKS.map(({ id }) => loot(cardOf(id), 0.004)),
        [MONSTER.boss]: LOOKS.map(({ id }) => loot(cardOf(id), 0.3)),
    },
}));
