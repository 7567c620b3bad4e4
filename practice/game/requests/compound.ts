/*
 * Turns materials into products in several ways: repeated attempts with a chance, one quick making
 * from basic materials, a random draw, and smelting. The makings and the draw check room in the
 * bag first, then take materials, and give the product last, so a refusal on the way costs
 * nothing. Two tallies live on the role between requests: `recipeLuck`, which grows with failed
 * attempts, and `blessings`, which grow with draws and pay for a box. Whoever changes a tally
 * sends it to the client again.
 */
import type { RecipeData, Share } from '../data';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { REASON } from '../role/Bag';
import { KEPT, shortage, takeMaterials } from '../role/materials';
import { smelt } from '../role/smelting';
import type { Session } from '../Session';

/** What is made of other things. */
export const compoundRequests = handlers({
    31003(session, recipe, count, isCertain) {
        if (session.player) compound(session, session.player, recipe, count, isCertain === 1);
    },
    31012(session, recipe) {
        if (session.player) makeQuickly(session, session.player, recipe);
    },
    31010(session, recipe, lids) {
        // Just the first piece counts; an empty list becomes lid 0.
        if (session.player) draw(session, session.player, recipe, lids[0]?.toNumber() ?? 0);
    },
    31013(session, recipe) {
        if (session.player) claimBox(session, session.player, recipe);
    },
    31014({ player }, recipe) {
        if (player) tellBlessing(player, recipe);
    },
    31017(session) {
        const { blessings = {} } = session.player?.role ?? {};
        // Progress goes out as text, so 30 points for recipe 7 become "7#30"; without a player the
        // list is empty.
        session.send(
            31016,
            Object.entries(blessings).map(entry => entry.join('#')),
        );
    },
    103021(session, lids) {
        const { server, player } = session;
        // The set drops repeated lids, so a piece named twice is handed to `smelt` once. A
        // returned text is the reason for refusing.
        const refusal = player && smelt(server, player, new Set(lids.map(lid => lid.toNumber())));
        if (refusal) session.refuse(refusal);
    },
    31020({ player }) {
        if (player) tellChances(player);
    },
});

const times = (shares: readonly Share[], count: number): Share[] =>
    shares.map(share => ({ ...share, count: share.count * count }));

function compound(session: Session, player: Player, id: number, count: number, isCertain: boolean): void {
    const { server } = session;
    const recipe = server.data.recipe(id);
    if (!recipe || count < 1) return session.refuse('该配方不存在');
    // Asking for certainty on a recipe without a charm has no effect: the attempts are then rolled
    // as usual.
    const charm = isCertain && recipe.charm ? [recipe.charm] : [];
    const { itemId, count: each } = recipe.product;
    // Room is checked for the case that all attempts succeed, since materials are gone once the
    // rolling starts.
    if (!player.bag.takes([{ itemId, count: each * count }], true)) return session.refuse('背包空间不足');
    const materials = times([...recipe.materials, ...charm], count);
    if (!takeMaterials(server, player, materials)) return session.refuse(shortage(player, materials));
    let made = 0;
    // With a charm `succeeds` isn't called at all, so the luck saved up for this recipe is neither
    // used nor raised.
    for (let one = 0; one < count; one++) if (charm.length || succeeds(session, player, id, recipe)) made++;
    finish(session, player, id, itemId, made, made * each);
}

/** Failures make the next attempt likelier, until one succeeds. */
function succeeds({ server }: Session, { role }: Player, id: number, { chance, rise }: RecipeData): boolean {
    const luck = role.recipeLuck[id] ?? 0;
    // With a chance of 0.3 and a rise of 0.1, the first failure stores 0.1 and the next attempt
    // succeeds below 0.4. Stored luck stops at 0.7 here, so that both together don't pass 1.
    // Success deletes the entry, and the count starts over.
    const isLucky = server.random() < chance + luck;
    if (isLucky) delete role.recipeLuck[id];
    else if (rise) role.recipeLuck[id] = Math.min(1 - chance, luck + rise);
    return isLucky;
}

/** One of something from the simplest materials; what the player has of cheaper products goes in first. */
function makeQuickly(session: Session, player: Player, id: number): void {
    const { server } = session;
    const { bag } = player;
    const recipe = server.data.recipe(id);
    if (!recipe?.quick) return session.refuse('该配方不存在');
    // Copies, because the loop below lowers the counts and the recipe's own data must stay as it
    // is.
    const left = recipe.quick.materials.map(share => ({ ...share }));
    const used: Share[] = [];
    for (const { itemId, worth } of recipe.quick.instead) {
        // The first material alone decides how many products fit. With [100, 20] left, a product
        // worth [30, 5] and five in the bag, three fit and [10, 5] is left. Products earlier in
        // the list get their pick first. A missing or zero worth divides by 1 instead.
        const fits = Math.floor((left[0]?.count ?? 0) / (worth[0] || 1));
        const count = Math.min(bag.total(itemId), fits);
        if (count > 0) used.push({ itemId, count });
        left.forEach((share, at) => {
            // Products may be worth more of a later material than is still needed; the surplus is
            // lost rather than going negative.
            share.count = Math.max(0, share.count - count * (worth[at] ?? 0));
        });
    }
    const { itemId, count } = recipe.product;
    if (!bag.takes([recipe.product], true)) return session.refuse('背包空间不足');
    const materials = [...used, ...left];
    if (!takeMaterials(server, player, materials)) return session.refuse(shortage(player, materials));
    finish(session, player, id, itemId, 1, count);
}

function finish(session: Session, player: Player, configId: number, itemId: number, made: number, count: number): void {
    // If all attempts failed there is nothing to give, but the client still gets its result, with
    // 0 made.
    if (count) player.bag.give(itemId, count, true);
    session.server.bagChanged(player, REASON.plain);
    session.send(31004, { itemId, succedCound: made, configId });
    tellChances(player);
}

/** One of several things, at the same chance; `lid`: the piece that was put in. */
function draw(session: Session, player: Player, id: number, lid: number): void {
    const { server } = session;
    const { bag, role } = player;
    const recipe = server.data.randomRecipe(id);
    const piece = bag.find(lid);
    if (!recipe) return session.refuse('该配方不存在');
    // A piece also fits a recipe that names its twin. Without a piece the list is empty, and
    // recipes that ask for one refuse.
    const forms = piece ? [piece.itemId, server.data.item(piece.itemId)?.twin] : [];
    const fits = recipe.pieces.find(({ itemId }) => forms.includes(itemId));
    if (recipe.pieces.length && !fits) return session.refuse('请放入装备');
    if (piece && bag.isKept(piece)) return session.refuse(KEPT);
    const product = recipe.products[Math.floor(server.random() * recipe.products.length)];
    if (!product || !bag.takes([product], true)) return session.refuse('背包空间不足');
    if (!takeMaterials(server, player, recipe.materials)) return session.refuse('所需材料不足');
    // The piece is used up only after the materials were taken, and only if the recipe asks for
    // it; otherwise it stays in the bag.
    if (piece && fits) bag.useUp(piece, 1);
    bag.give(product.itemId, product.count, true);
    if (recipe.box) role.blessings[id] = (role.blessings[id] ?? 0) + recipe.each;
    server.bagChanged(player, REASON.plain);
    if (recipe.box) tellBlessing(player, id);
    session.send(31011, [`${product.itemId}#${product.count}`]);
}

function claimBox(session: Session, player: Player, id: number): void {
    const { server } = session;
    const { bag, role } = player;
    const { box, needed = 0 } = server.data.randomRecipe(id) ?? {};
    const blessing = role.blessings[id] ?? 0;
    if (!box || blessing < needed) return; // whoever looks at the box asks for it, too
    if (!bag.takes([box], true)) return session.refuse('背包空间不足');
    // What exceeds the price is kept: 130 points with 100 needed leave 30 for the next box.
    role.blessings[id] = blessing - needed;
    bag.give(box.itemId, box.count, true);
    server.bagChanged(player, REASON.plain);
    tellBlessing(player, id);
}

const tellBlessing = ({ session, role }: Player, configId: number): void =>
    session.send(31015, { configId, blessProgress: role.blessings[configId] ?? 0 });

/**
 * Luck is sent in ten-thousandths, 0.15 as 1500. Recipes without stored luck are left out, so
 * after a success the entry is simply missing from the list.
 */
const tellChances = ({ session, role }: Player): void =>
    session.send(
        31021,
        Object.entries(role.recipeLuck).map(([key, luck]) => ({ key: Number(key), value: Math.round(luck * 10_000) })),
    );
