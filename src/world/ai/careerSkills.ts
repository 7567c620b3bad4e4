import { cm } from '#core/cm';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import type { Entity } from '../entities/Entity';
import { THRUST } from './ranges';
import { chosenIn, isOn, isReady, MAGE, TAOIST, WARRIOR } from './skills';

/** What a skill is for: what comes first, what strikes many, and the rest. */
export const Group = { first: 2, area: 1, single: 0 } as const;

type Choice = readonly [setting: number, skillId: number];

/** A warrior's skills, the better one first, with the setting that allows each. */
const WARRIOR_SKILLS: Readonly<Record<number, readonly Choice[]>> = {
    [Group.first]: [
        [3025, 11114],
        [3026, 11115],
        [1234, 11111],
        [1246, 11113],
        [1204, 11061],
        [1205, 11081],
        [1208, 11071],
    ],
    [Group.area]: [
        [1251, 11112],
        [1207, 11041],
    ],
};
/** Settings in which the player chooses a skill, and what stands in for it where a map forbids it. */
const CHOSEN = {
    mageArea: { setting: 1215, instead: [12151, 12131, 12081] },
    mageSingle: { setting: 1214, instead: [12141, 12051] },
    taoistSingle: { setting: 1221, instead: [13141, 13041] },
};
const WALL_CHOICE = 1213;
const [POISON, POISONED] = [13031, 3148];

/** Whether the map allows a skill. */
type Allows = (skillId: number) => boolean;

/** The skill that auto-fight casts at a target, as the player's settings say; 0: none of this group. */
export function getCareerSkill(career: number, group: number, target: Entity | null, allows: Allows): number {
    const isDue = ([setting, skillId]: Choice): boolean => isOn(setting) && isReady(skillId) && allows(skillId);
    if (career === WARRIOR) {
        if (group === Group.single) return isReady(THRUST) && allows(THRUST) ? THRUST : 0;
        return WARRIOR_SKILLS[group]?.find(isDue)?.[1] ?? 0;
    }
    if (career === MAGE) {
        if (group === Group.first) return firstOfMage(target, isDue);
        return chosen(group === Group.area ? CHOSEN.mageArea : CHOSEN.mageSingle, allows);
    }
    if (career !== TAOIST) return 0;
    if (group === Group.first) {
        if (isDue([3027, 13201])) return 13201;
        return target && isDue([1216, POISON]) && !isPoisoned(target) ? POISON : 0;
    }
    if (group === Group.area) return isDue([1235, 13171]) ? 13171 : 0;
    return isDue([1245, 13181]) ? 13181 : chosen(CHOSEN.taoistSingle, allows);
}

/** The first one that could be cast decides, even when a fire already burns under the target: then none of them is. */
function firstOfMage(target: Entity | null, isDue: (choice: Choice) => boolean): number {
    const candidates: readonly (readonly [choice: Choice, needsFreeCell: boolean])[] = [
        [[1249, 12191], false],
        [[1247, 12161], true],
        [[WALL_CHOICE, chosenIn(WALL_CHOICE)], true],
        [[1233, 12181], false],
    ];
    const [choice, needsFreeCell] = candidates.find(([one]) => isDue(one)) ?? [];
    if (!choice) return 0;
    return needsFreeCell && !(target && !hasGroundEffect(target)) ? 0 : choice[1];
}

function chosen({ setting, instead }: { setting: number; instead: readonly number[] }, allows: Allows): number {
    const skillId = chosenIn(setting);
    if (!isOn(setting) || skillId <= 0) return 0;
    if (allows(skillId)) return isReady(skillId) ? skillId : 0;
    return instead.find(other => isReady(other) && allows(other)) ?? 0;
}

const hasGroundEffect = ({ gridX, gridY }: Entity): boolean =>
    Boolean(SceneEffectManager.Instance.buffEffectsByxy[`${gridX}_${gridY}`]);

const isPoisoned = ({ fighterObject }: Entity): boolean =>
    Object.values(fighterObject.arpgBuffList).some(({ buffId }) => cm.buff[buffId]?.bufferType === POISONED);
