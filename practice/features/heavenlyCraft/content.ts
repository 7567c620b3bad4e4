/*
 * Adds a window for converting gems, with one recipe for each tier, and ties it to the inventor's
 * services. Costs come from the tiers, gems from the shared list of materials, so a gem added
 * there joins its recipe by itself.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MASTER } from '../../../content/tables/masters';
import { gems } from '../../../content/tables/materials';
import { table } from '../../../content/tables/table';

/** Recipes that turn one thing into another of its tier. */
const CONVERTS = 7001;
const TIERS = [
    { tier: 1, name: '一阶宝石', cost: 500 },
    { tier: 2, name: '二阶宝石', cost: 1500 },
];
/**
 * Lists one of each gem of the tier. A recipe uses it both for what goes in and for what comes
 * out, which keeps conversions within a tier.
 */
const ofTier = (tier: number): string =>
    price(...gems.filter(gem => gem.tier === tier).map(({ material }) => [material.id, 1] as const));

const recipes = table(
    'compound2',
    Object.fromEntries(
        TIERS.map(({ tier, name, cost }) => [
            CONVERTS + tier,
            {
                id: CONVERTS + tier,
                type: CONVERTS,
                condition: '4',
                name,
                name2: name,
                itemid1: price([ITEM.boundGold, cost]),
                itemid2: ofTier(tier),
                product1: ofTier(tier),
            },
        ]),
    ),
);

/** The window in which the gear of heroes resounds, and things are converted. */
export default content(() => ({
    tables: {
        compound2: recipes,
        lang: { 2832: '放入一枚宝石，可转换为同阶的随机宝石。<br>每次转换消耗金币，放入的宝石不予返还。' },
    },
    opens: { 321: { 0: 4, 1: 4, 2: 4, 3: 4 } },
    services: { [MASTER.inventor]: { 天工造物: '1#321' } },
}));
