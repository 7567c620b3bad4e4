/*
 * Builds the answer that shows one player to another, from the role, its guild and the shared
 * data. `look` first sorts the worn pieces by position into general gear and special sets, and
 * collects levels as lists; then it lays these over a blank answer. Parts that features contribute
 * through `seen`, and the pet from `lookOfPet`, come last and so win over fields of the same name.
 * Nothing here changes the role.
 */
import { type Answer, blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import { type ChongWuEquipItem, chongWuEquipItem } from '#net/messages/records/ChongWuEquipItem';
import { wornEquip } from '../beans';
import type { PetData } from '../data';
import { features } from '../features';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { levelsOf } from './ascents';
import { gemPages } from './gems';
import { isMantra, truthsOf } from './mantra';
import { gemLists } from './outfits';
import { isPetGear } from './petGear';
import { signaturesOn } from './signatures';
import { PLAIN, spiritOf } from './standing';
import { levelOf, POSITIONS } from './strength';

/** Kinds of looks that a figure shows. */
const LOOK = { weapon: 0, clothes: 1, hat: 7 };

/** Sets that are told apart from all other gear, by their first and last positions. */
const SETS = {
    dragon: [[11, 20]],
    rings: [
        [41, 44],
        [324, 325],
        [701, 702],
    ],
    civil: [[159, 170]],
} as const;

/** What somebody sees who looks at a player more closely. */
export function look({ data, guilds }: GameServer, role: Role): Answer<6007> {
    // `role.worn` is keyed by position, and object keys come back as strings, so they are made
    // numbers for the range checks below.
    const worn = Object.entries(role.worn).map(([position, thing]) => ({ index: Number(position), ...thing }));
    const others = worn.filter(({ index }) => !isPetGear(index));
    // Both ends of a range belong to it: 324 and 325 are rings, 326 is not. It picks from all worn
    // pieces and takes nothing out of `others`, so a set piece can appear in the general list as
    // well as in its own.
    const among = (set: keyof typeof SETS): typeof worn =>
        worn.filter(({ index }) => SETS[set].some(([first, last]) => index >= first && index <= last));
    const strengths = POSITIONS.map(index => ({ index, level: levelOf(role, index) }));
    // Levels are stored by position; clients want them as a list, under field names that differ
    // between the two ascents, so the callers rename `position`.
    const raised = (ascent: 'refining' | 'tempering') =>
        Object.entries(levelsOf(role, ascent)).map(([position, level]) => ({ position: Number(position), level }));
    // Starting from the blank answer gives a value to whatever is not filled in below. Order
    // matters: among features a later one overrides an earlier one, and the pet overrides both. A
    // feature without `seen`, or a role without a pet, adds nothing. What the role lacks falls
    // back to 0 or an empty name, as with no guild or no hat.
    return {
        ...blankAnswer(6007),
        career: role.career,
        sex: role.sex,
        level: role.level,
        unionName: guilds.of(role)?.name ?? '',
        gzLevel: levelsOf(role, 'rank')[PLAIN] ?? 0,
        fenghao: spiritOf(role),
        chongWuLV: data.companion(role.companion ?? 0)?.level ?? 0,
        fashionWeapon: role.wornLooks[LOOK.weapon] ?? 0,
        fashionCloth: role.wornLooks[LOOK.clothes] ?? 0,
        douLiFashionId: role.wornLooks[LOOK.hat] ?? 0,
        equipItemBeanList: others.map(({ index, lid, itemId, refined }) => ({
            ...(blank(viewedEquip) as ViewedEquip),
            ...refined,
            subtype: index,
            uniqueId: lid,
            itemId,
            shenBingZhuHunLevel: role.infusions[index] ?? 0,
            shenBingGaiZaoLevel: levelsOf(role, 'remoulding')[index] ?? 0,
        })),
        beanList: gemLists(role),
        strengthList: [0, ...strengths.map(({ level }) => level)], // asked by positions, which begin with 1
        qiangHuaBean: strengths.filter(({ level }) => level > 0),
        refinementInfoList: raised('tempering').map(({ position, level }) => ({ subType: position, level })),
        LingNengBaiLianBean: raised('refining').map(({ position, level }) => ({ type: position, level })),
        qianMingBeanList: signaturesOn(role),
        baoShiList: gemPages(role),
        killGodList: among('dragon').map(({ index, itemId, refined }) => ({
            index,
            itemId,
            fromBean: null,
            longHunMix: refined?.longHunMix ?? [],
        })),
        lbList: among('rings').map(({ index, itemId }) => ({ index, itemId })),
        artifactList: among('civil').map(thing => wornEquip(thing.index, thing)),
        JiuZiZhenYanEquips: worn
            .filter(({ index }) => isMantra(index))
            .map(({ index, lid, itemId }) => ({ subtype: index, uniqueId: lid, itemId })),
        JiuZiZhenYanTeShu: truthsOf(role),
        ...Object.assign({}, ...features().map(({ seen }) => seen?.(role))),
        ...(role.pet && lookOfPet(role.pet)),
    };
}

/**
 * The first two are keys in the `data` list of a piece of pet gear; the last is the value sent
 * under `QUALITY`.
 */
const [SKILL, QUALITY, PERFECT] = [1, 2, 10_000];

/**
 * Pet gear is shown with the same `QUALITY` value whatever the piece, while `SKILL` comes from the
 * piece itself. Arts are sent with a `uniqueId` of 0, so they can't be told apart by it.
 */
const lookOfPet = ({ id, arts, equipment }: PetData) => ({
    ChongWuCfgId: id,
    ChongWuShouJue: arts.map(({ itemId, level }) => ({ uniqueId: 0, itemId, count: 1, level })),
    ChongWuEquips: equipment.map(({ position, itemId, skill }) => ({
        pos: position,
        equipItem: {
            ...(blank(chongWuEquipItem) as ChongWuEquipItem),
            configId: itemId,
            count: 1,
            data: [
                { key: SKILL, value: skill },
                { key: QUALITY, value: PERFECT },
            ],
        },
    })),
});
