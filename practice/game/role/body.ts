/*
 * Computes the fighting values of a role from its level and everything that adds to it. The growth
 * of career and level fills a map of attribute numbers, all gains are added onto it, and only then
 * are the few values of the body read from it. Gains are plain sums, so the order of their sources
 * does not matter. The whole map is kept as well, since the client is told attributes that have no
 * field of their own, such as speed.
 */
import type { Answer } from '#net/messages/catalogue';
import type { PracticeData } from '../data';
import { features } from '../features';
import type { Role } from '../Role';
import { rules } from '../rules';
import { ascentGains } from './ascents';
import { craftGains } from './Crafts';
import { companionGains } from './companion';
import { elixirGains } from './elixirs';
import { gemGains } from './gems';
import { gloryGains } from './glory';
import { levelOfLook } from './Looks';
import { magicGains } from './MagicSlots';
import { outfitGains } from './outfits';
import { skillGains } from './SkillGrowth';
import { signed } from './signatures';
import { strengthened } from './strength';

/** Numbers of attributes. */
const [HP, MP, CRITICAL, SPEED] = [1, 2, 10, 11];
const DEFENCE = [6, 7] as const;
const SPELL_DEFENCE = [20, 21] as const;
/** The least and the greatest attack of each career. */
const ATTACK: Readonly<Record<number, readonly [least: number, greatest: number]>> = {
    1: [4, 5],
    2: [92, 93],
    3: [94, 95],
};
/** Always told, so that what a piece of gear gave also goes with it. */
const TOLD = [HP, MP, ...Object.values(ATTACK).flat(), ...DEFENCE, ...SPELL_DEFENCE, CRITICAL, SPEED];

/** What a role's level and gear make of it. */
export interface Body {
    maxHp: number;
    maxMp: number;
    /**
     * Middle of the least and the greatest attack of the role's own career; gains for other
     * careers' attack appear in `attributes` alone.
     */
    attack: number;
    defence: number;
    /**
     * A multiplier: an attribute of 5,000 gives 1.5.
     */
    criticalFactor: number;
    power: number;
    attributes: ReadonlyMap<number, number>;
}

export function bodyOf(data: PracticeData, role: Role): Body {
    const { career, level, worn, looks } = role;
    const { hp, mp, attack, defence } = data.growth(career, level);
    // A career without an entry puts both values under number 0, which the client is not told.
    const ownAttack = ATTACK[career] ?? [0, 0];
    const attributes = new Map<number, number>([
        [HP, hp],
        [MP, mp],
        [ownAttack[0], Math.round(attack * rules.leastDamage)],
        [ownAttack[1], Math.round(attack * rules.mostDamage)],
        ...[...DEFENCE, ...SPELL_DEFENCE].map((id): [number, number] => [id, defence]),
        [CRITICAL, Math.round((rules.criticalFactor - 1) * 10_000)],
        [SPEED, rules.attackSpeed],
    ]);
    // A source that gives several lists is spread, one that gives a single list is not. After one
    // `flat` the entries must be pairs of id and value. Levels of looks count from 1 and their
    // list from 0, so level 0 finds nothing and adds nothing.
    const gains = [
        ...Object.values(worn).map(({ itemId }) => data.item(itemId)?.attributes ?? []),
        ...Object.keys(looks).map(id => data.look(Number(id))?.attributes ?? []),
        ...Object.keys(looks).map(
            id => data.look(Number(id))?.levels[levelOfLook(role, Number(id)) - 1]?.attributes ?? [],
        ),
        ...signed(data, role),
        ...strengthened(data, role).map(gain => gain?.attributes ?? []),
        ...craftGains(data, role),
        ...ascentGains(data, role),
        elixirGains(data, role),
        ...gemGains(data, role),
        ...magicGains(data, role),
        companionGains(data, role),
        ...outfitGains(data, role),
        ...skillGains(data, role),
        gloryGains(data, role),
        role.guild?.gains ?? [],
        ...features().flatMap(({ gains }) => gains?.(role) ?? []),
    ];
    for (const [id, value] of gains.flat()) attributes.set(id, (attributes.get(id) ?? 0) + value);
    // With 18 and 23 the middle is 20.5, rounded to 21. It must be called after the gains are in.
    const mean = ([least, greatest]: readonly [number, number]): number =>
        Math.round(((attributes.get(least) ?? 0) + (attributes.get(greatest) ?? 0)) / 2);
    const body = {
        maxHp: attributes.get(HP) ?? 1,
        maxMp: attributes.get(MP) ?? 0,
        attack: mean(ownAttack),
        defence: mean(DEFENCE),
        criticalFactor: 1 + (attributes.get(CRITICAL) ?? 0) / 10_000,
    };
    // For example 200 life, 100 mana, attack 20 and defence 10 give 100 + 25 + 180 = 305.
    return {
        ...body,
        power: Math.round(body.maxHp / 2 + body.maxMp / 4 + 6 * (body.attack + body.defence)),
        attributes,
    };
}

/** The attributes as a client is told; `isQuiet`: without a word about what has risen. */
export const attributesBean = ({ attributes, power }: Body, isQuiet: boolean): Answer<8001> => ({
    attr: { attributeType: TOLD, attributeValue: TOLD.map(id => attributes.get(id) ?? 0) },
    closePiaoZi: Number(isQuiet),
    power,
});
