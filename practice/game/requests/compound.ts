import type { RecipeData, Share } from '../data';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { REASON } from '../role/Bag';
import { takeMaterials } from '../role/materials';
import type { Session } from '../Session';

/** What is made of other things. */
export const compoundRequests = handlers({
    31003(session, recipe, count, isCertain) {
        if (session.player) compound(session, session.player, recipe, count, isCertain === 1);
    },
    31012(session, recipe) {
        if (session.player) makeQuickly(session, session.player, recipe);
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
    const charm = isCertain && recipe.charm ? [recipe.charm] : [];
    const { itemId, count: each } = recipe.product;
    if (!player.bag.takes([{ itemId, count: each * count }], true)) return session.refuse('背包空间不足');
    if (!takeMaterials(server, player, times([...recipe.materials, ...charm], count)))
        return session.refuse('所需材料不足');
    let made = 0;
    for (let one = 0; one < count; one++) if (charm.length || succeeds(session, player, id, recipe)) made++;
    finish(session, player, id, itemId, made, made * each);
}

/** Failures make the next attempt likelier, until one succeeds. */
function succeeds({ server }: Session, { role }: Player, id: number, { chance, rise }: RecipeData): boolean {
    const luck = role.recipeLuck[id] ?? 0;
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
    const left = recipe.quick.materials.map(share => ({ ...share }));
    const used: Share[] = [];
    for (const { itemId, worth } of recipe.quick.instead) {
        const fits = Math.floor((left[0]?.count ?? 0) / (worth[0] || 1));
        const count = Math.min(bag.total(itemId), fits);
        if (count > 0) used.push({ itemId, count });
        left.forEach((share, at) => {
            share.count = Math.max(0, share.count - count * (worth[at] ?? 0));
        });
    }
    const { itemId, count } = recipe.product;
    if (!bag.takes([recipe.product], true)) return session.refuse('背包空间不足');
    if (!takeMaterials(server, player, [...used, ...left])) return session.refuse('所需材料不足');
    finish(session, player, id, itemId, 1, count);
}

function finish(session: Session, player: Player, configId: number, itemId: number, made: number, count: number): void {
    if (count) player.bag.give(itemId, count, true);
    session.server.bagChanged(player, REASON.plain);
    session.send(31004, { itemId, succedCound: made, configId });
    tellChances(player);
    session.server.saves.changed();
}

const tellChances = ({ session, role }: Player): void =>
    session.send(
        31021,
        Object.entries(role.recipeLuck).map(([key, luck]) => ({ key: Number(key), value: Math.round(luck * 10_000) })),
    );
