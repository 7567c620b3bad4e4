/*
 * Builds the rows of the stores, of recycling and of the boxes. Store rows come from `offer` and
 * from the lists of other modules, merged by number with the later one winning. Boxes are packed
 * into strings: `inside` writes one thing with "-" between its fields, "#" separates alternatives
 * and ";" separates groups. `outfit` uses alternatives to fit career and sex, while `all` makes
 * each thing a group of its own.
 */
import { prizeBoxes } from './boxes';
import { challengeOffers } from './extreme';
import { guildStore } from './guilds';
import { equipmentId } from './items/equipment';
import { HEAVEN_CHARM, ITEM, SCRAP, SIGNATURES } from './items/ids';
import { recycled } from './items/items';
import { SETS, setPiece } from './items/sets';
import { TREASURE, treasureId } from './items/treasures';
import { cardOf, LOOK } from './looks';
import { sold } from './materials';
import { firstGifts } from './recharges';
import { table } from './table';
import { wareRows } from './wares';

/** The general store, open to everybody. */
const GENERAL = 1;

/**
 * Writes one row of the general store, sold singly. The number doubles as `index`, so it also
 * fixes the position; without a currency the price is in bound gold.
 */
const offer = (id: number, item: number, price: number, moneyType: number = ITEM.boundGold) => ({
    id,
    sellId: GENERAL,
    itemId: `${item}#1`,
    count: 1,
    moneyType,
    price: String(price),
    index: id,
});

/**
 * `ways` points to many of these rows by number, so renumbering one means changing it there as
 * well. Signatures start at row 21 and cost 60 lingfu more each: 60, 120, 180. Row 3100002
 * overrides `sellId` with 0, which takes it out of the general store.
 */
export const store = table('store', {
    1: offer(1, ITEM.smallPotion, 20),
    2: offer(2, ITEM.potion, 60),
    3: offer(3, ITEM.largePotion, 180),
    4: offer(4, ITEM.returnScroll, 50),
    5: offer(5, ITEM.flyingSwallow, 5, ITEM.lingfu),
    6: offer(6, ITEM.rations, 30),
    7: offer(7, ITEM.ironOre, 40),
    8: offer(8, HEAVEN_CHARM, 10, ITEM.lingfu),
    41: offer(41, ITEM.skillBook, 80),
    42: offer(42, ITEM.runeStone, 120),
    43: offer(43, ITEM.curioBox, 600),
    ...Object.fromEntries(SIGNATURES.map((id, at) => [21 + at, offer(21 + at, id, 60 * (at + 1), ITEM.lingfu)])),
    ...Object.fromEntries(sold.map(([row, { id, gold }]) => [row, offer(row, id, gold)])),
    311: offer(311, ITEM.randomScroll, 50),
    ...guildStore,
    3100002: { ...offer(3100002, ITEM.beginnerBox, 1, ITEM.lingfu), sellId: 0 },
    ...wareRows,
    ...challengeOffers,
});

export const stores = table('storeClass', { [GENERAL]: { name: '杂货铺' } });

const TIERS = ['一阶', '二阶', '三阶'];

/** Who takes it, and the tab of the recycling window on which it stands. */
const [FURNACE, NO_TAB] = [2, -1];

/** All gear can be recycled, tier by tier; what is broken goes into the furnace. */
export const recycling = table(
    'huishou',
    Object.fromEntries([
        ...recycled.map(id => {
            // The tier is the tens digit of the item's number: one ending in 23 gives 2 and the
            // name 二阶装备. A digit without an entry in `TIERS` leaves the plain 装备.
            const tier = Math.floor(id / 10) % 10;
            return [id, { id, type: 1, type1: tier, typename: `${TIERS[tier - 1] ?? ''}装备`, TabType: 0 }] as const;
        }),
        ...SCRAP.map(id => [id, { id, type: FURNACE, type1: 11, typename: '残破装备', TabType: NO_TAB }] as const),
    ]),
);

/** One thing of a box: for a career and a sex, or for everybody. */
const inside = (item: number, count: number, career = 0, sex = 0): string => `${item}-${count}-0-${career}-${sex}`;

const card = (look: number, career = 0): string => inside(cardOf(look), 1, career);

/**
 * Starts at 1 because 0 stands for everybody in `inside`.
 */
const CAREERS = [1, 2, 3];

/** The gear of a tier, ten potions and some looks; each group gives the one thing that fits who opens the box. */
function outfit(tier: number, potion: number, ...looks: string[]): { isShow: number; items: string } {
    // Three alternatives for the first slot, six for the second (three careers, two sexes each),
    // and the potions for all.
    const groups = [
        CAREERS.map(career => inside(equipmentId(1, career, tier), 1, career)),
        CAREERS.flatMap(career => [1, 2].map(sex => inside(equipmentId(2, career, tier, sex), 1, career, sex))),
        [inside(potion, 10)],
    ];
    // Looks are appended as finished groups. A caller that wants a look per career joins the
    // alternatives with "#" beforehand, as the officer's box does.
    return { isShow: 1, items: [...groups.map(choices => choices.join('#')), ...looks].join(';') };
}

const all = (...things: (readonly [item: number, count: number])[]): { isShow: number; items: string } => ({
    isShow: 1,
    items: things.map(([item, count]) => inside(item, count)).join(';'),
});
const firstSteps = (...slots: number[]): [item: number, count: number][] => slots.map(slot => [treasureId(slot, 1), 1]);
/**
 * These are slot numbers. The spirit box also uses `crystal` + 1 to + 3, so four slots in a row
 * must belong to the crystals.
 */
const { talisman, guardian, seal, drum, medal, shield, veil, imperialWeapon, imperialArmour, crystal } = TREASURE;

/**
 * Entries written here replace those of the same number from the two lists spread first. The curio
 * box takes the first position of each of four sets.
 */
export const boxes = table('box', {
    ...prizeBoxes,
    ...firstGifts,
    [ITEM.curioBox]: {
        isShow: 1,
        items: [SETS.civil, SETS.zodiac, SETS.treasures, SETS.rite]
            .map(({ positions: [first = 0] }) => inside(setPiece(first), 1))
            .join(';'),
    },
    [ITEM.treasureBox]: all(
        ...firstSteps(talisman, guardian, seal, drum, medal, shield, veil),
        [ITEM.ironOre, 10],
        [ITEM.wolfPelt, 6],
        [ITEM.wolfSoul, 1],
    ),
    [ITEM.spiritBox]: all(
        ...firstSteps(imperialWeapon, imperialArmour, crystal, crystal + 1, crystal + 2, crystal + 3),
        [ITEM.chaosSource, 12],
        [ITEM.crystalDust, 20],
    ),
    [ITEM.weaponBox]: all(...firstSteps(330, 331, 332, 354), [ITEM.meteorIron, 6], [ITEM.weaponSoul, 4]),
    [ITEM.beginnerBox]: outfit(1, ITEM.smallPotion),
    [ITEM.soldierBox]: outfit(2, ITEM.potion, card(LOOK.loyal), card(LOOK.jadeGown), card(LOOK.pheasantCrown)),
    [ITEM.officerBox]: outfit(
        3,
        ITEM.largePotion,
        card(LOOK.invincible),
        [card(LOOK.flameSabre, 1), card(LOOK.iceStaff, 2), card(LOOK.jadeSword, 3)].join('#'),
    ),
});
