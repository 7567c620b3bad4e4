import { Long } from '#net/messages/Long';
import type { Attributes, CraftData, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Belonging, Refinement, Role } from '../Role';
import { REASON } from './Bag';

/** Where a piece lies, as clients name it; else it lies in the bag. */
const WORN = 0;
const FIRST_INFUSION = 1;
const idOf = ({ lid }: Belonging): Long => Long.createLongFromNumber(lid);

/** What workshops make of gear: better pieces, souls, spirit, insurance. */
export class Crafts {
    constructor(private readonly server: GameServer) {}

    /** A worn piece, or a look that is owned, becomes the next of its line. `choice`: which price is paid. */
    forge(player: Player, id: number, choice: number): void {
        const { role, session } = player;
        const step = this.data.step(id);
        const price = step?.prices[choice - 1];
        if (!step || !price) return session.refuse('无法继续锻造');
        const worn = role.worn[step.slot];
        const isLook = this.server.data.look(id) !== undefined;
        const isThere = isLook ? role.looks[id] !== undefined && !(step.next in role.looks) : worn?.itemId === id;
        if (!isThere) return session.refuse('没有可升级的装备');
        if (!this.server.chargeAll(player, price)) return;
        if (isLook) this.server.looks.give(player, step.next, 0);
        else if (worn) {
            worn.itemId = step.next;
            this.server.wardrobe.changed(player, step.slot, REASON.plain);
        }
    }

    attachSoul(player: Player, slot: number, soulId: number): void {
        const { role, session, bag } = player;
        const { data } = this.server;
        const piece = role.worn[slot];
        const [soul] = bag.spare(soulId);
        const [carrier, gem] = [data.item(piece?.itemId ?? 0), data.item(soulId)];
        const fits =
            carrier?.gearClass && gem?.gearClass === carrier.gearClass + 1 && [0, carrier.slot].includes(gem.slot);
        if (!piece || !soul || !fits) return session.refuse('该魂石不能附在此装备上');
        if (piece.refined?.gemId) return session.refuse('该装备已经附魂');
        if (!this.server.chargeAll(player, this.data.soulPrices.attach)) return;
        bag.remove(soul, 1);
        this.refine(player, piece, { gemId: soulId });
        session.send(13043, { type: WORN, lid: idOf(piece), gemId: soulId });
    }

    splitSoul(player: Player, lid: number, source: number, slot: number): void {
        const { role, session, bag } = player;
        const piece = source === WORN ? role.worn[slot] : bag.find(lid);
        const gemId = piece?.refined?.gemId;
        if (!piece || piece.lid !== lid || !gemId) return session.refuse('该装备没有附魂');
        if (!bag.takes([{ itemId: gemId, count: 1 }], true)) return session.refuse('背包空间不足');
        if (!this.server.chargeAll(player, this.data.soulPrices.split)) return;
        bag.give(gemId, 1, true);
        this.refine(player, piece, { gemId: 0 });
        session.send(13043, { type: source, lid: idOf(piece), gemId: 0 });
    }

    /** Raises the spirit of a piece by a level. */
    raiseSpirit(player: Player, lid: number): void {
        const { session } = player;
        const piece = find(player, lid);
        const level = piece?.refined?.chaoticPowerLevel ?? 0;
        const step = piece && this.data.spirit(this.server.data.item(piece.itemId)?.slot ?? 0, level);
        if (!piece || !step?.cost.length) return session.refuse('当前已满级');
        if (!this.server.chargeAll(player, step.cost)) return;
        this.refine(player, piece, { chaoticPowerLevel: level + 1 });
        session.send(13083, { equipId: idOf(piece), chaoticPowerLevel: level + 1 });
    }

    tellInfusions({ role, session }: Player): void {
        session.send(
            275001,
            Object.entries(role.infusions).map(([slot, level]) => ({ pos: Number(slot), level })),
        );
    }

    /** Raises the infusion of a divine weapon's position, whatever is worn there later. */
    infuse(player: Player, slot: number): void {
        const { role, session } = player;
        const level = role.infusions[slot] ?? FIRST_INFUSION;
        const step = this.data.infusion(slot, level);
        if (!role.worn[slot]) return session.refuse('请先穿戴神兵');
        if (!step?.cost.length) return session.refuse('注魂已圆满');
        if (!this.server.chargeAll(player, step.cost)) return;
        role.infusions[slot] = level + 1;
        session.send(275001, [{ pos: slot, level: level + 1 }]);
        this.server.growth.shape(player);
    }

    tellInsurances({ role, session }: Player): void {
        session.send(116002, { isInsure: false, equipBean: role.insured.map(insuredBean) });
    }

    insure(player: Player, lid: number): void {
        const { role, session } = player;
        const terms = this.data.insurance(find(player, lid)?.itemId ?? 0);
        if (!terms || role.insured.includes(lid)) return session.refuse('该装备无法投保');
        if (!this.server.chargeAll(player, terms.cost)) return;
        role.insured.push(lid);
        session.send(116002, { isInsure: true, equipBean: [insuredBean(lid)] });
    }

    giveUpInsurance(player: Player, lid: number): void {
        const { role, session, bag } = player;
        const terms = this.data.insurance(find(player, lid)?.itemId ?? 0);
        if (!terms || !role.insured.includes(lid)) return session.refuse('该装备没有投保');
        role.insured = role.insured.filter(insured => insured !== lid);
        for (const { itemId, count } of terms.refund) bag.give(itemId, count, true);
        this.server.bagChanged(player, REASON.plain);
        session.send(116004, Long.createLongFromNumber(lid));
    }

    private get data(): CraftData {
        return this.server.data.crafts;
    }

    /** Changes what workshops have made of a piece. */
    refine(player: Player, piece: Belonging, refined: Refinement): void {
        piece.refined = { ...piece.refined, ...refined };
        player.bag.altered(piece);
        this.server.bagChanged(player, REASON.plain);
        this.server.growth.shape(player);
    }
}

const insuredBean = (lid: number) => ({ count: 1, iId: Long.createLongFromNumber(lid) });

const find = ({ bag, role }: Player, lid: number): Belonging | undefined =>
    bag.find(lid) ?? Object.values(role.worn).find(piece => piece.lid === lid);

/** What souls, spirit and infusions add to a role. */
export function craftGains({ crafts, item }: PracticeData, { worn, infusions }: Role): Attributes[] {
    const levelOf = (slot: number): number => (worn[slot] ? (infusions[slot] ?? FIRST_INFUSION) : 0);
    const suits = crafts.infusionSuits.filter(
        ({ slots, level, count }) => slots.filter(slot => levelOf(slot) >= level).length >= count,
    );
    const gains = Object.entries(worn).flatMap(([key, { itemId, refined }]) => {
        const slot = Number(key);
        return [
            item(refined?.gemId ?? 0),
            item(refined?.hunDunGemId ?? 0),
            item(refined?.tiTanGemId ?? 0),
            crafts.spirit(item(itemId)?.slot ?? 0, refined?.chaoticPowerLevel ?? 0),
            crafts.infusion(slot, levelOf(slot)),
        ];
    });
    return [...gains, suits.at(-1)].flatMap(gain => (gain ? [gain.attributes] : []));
}
