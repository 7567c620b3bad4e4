/*
 * Builds the tip parts for things set into a piece of equipment or into its slot: souls, magic
 * weapons, stones, infusions and jades. The section functions take a Piece and answer a list of
 * parts, empty where nothing applies. The origin of the piece decides where data is read: from its
 * own record, from the other player's lists, or from the models in gd. The ids found there are
 * looked up in cm.item, and their attribute texts are formatted for the tip.
 */
import { cm } from '#core/cm';
import type { OtherPlayer } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ResKind, ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import { careerOrFirst } from '../careerPart';
import { block, type Content } from './Content';
import { isShownWithOwn } from './grownSections';
import { itemAttributes } from './ownSections';
import { isOwn, lastOf, Origin, type Piece, type Soul } from './Piece';
import { formatted, GOOD, lines, PLAIN, styled, title } from './texts';

/** What has been set into the piece, or into its position. */

const SOULS = {
    war: { kind: 1, own: '[战魂属性]', suit: '[战魂套装属性]', total: '当前战魂总等级：' },
    zodiac: { kind: 2, own: '[生肖属性]', suit: '[生肖套装属性]', total: '当前生肖总等级：' },
};
/**
 * Already a colour, so it goes to Html.str as it is; style numbers have to pass through
 * Logic.getCol first.
 */
const TOTAL = 0xfff600;

/** Records write a soul's place as `type` or as `key`. */
const readSouls = (souls: Piece['record']['longHunMix']): Soul[] =>
    (souls ?? []).flatMap(soul => (soul ? [{ type: 'type' in soul ? soul.type : soul.key, value: soul.value }] : []));

/**
 * The origin is asked before `other`, because a fused or linked piece carries its souls in its own
 * record. The last branch hands out the model's own array, so callers must not change it.
 */
function soulsOf({ from, slot, record, other }: Piece): Soul[] {
    // Entries are found by their `index` field, not by their place in the list. A null soul
    // becomes an empty list, which flatMap drops.
    const at = (list: OtherPlayer['beanList'] | undefined): Soul[] =>
        (list?.find(entry => entry?.index === slot)?.bean ?? []).flatMap(soul => soul ?? []);
    if (from === Origin.soulFusion) return readSouls(record.longHunMix);
    if (from === Origin.link) return at(record.beanList);
    return other ? at(other.beanList) : (gd.longzhuangdata.longHunRongHeNewInfo[slot] ?? []);
}

/**
 * Answers up to two groups: the fused souls between a heading and a line, then the active suit.
 * The suit does not depend on the first group.
 */
export function souls(piece: Piece): readonly Content[] {
    const { from, slot, record, career } = piece;
    const names = Logic.isLongzhuangEquip(slot) ? SOULS.war : Logic.isXiaEquip(slot) ? SOULS.zodiac : null;
    const isKnown = isOwn(piece) || piece.other || from === Origin.link || from === Origin.soulFusion;
    if (!names || !isKnown) return [];
    const contents: Content[] = [];
    // `filter` makes a new array, so the sort in place leaves the model's list as it was; keep it
    // ahead of `sort`. Souls with value 0 drop out here.
    const fused = soulsOf(piece)
        .filter(soul => soul.value)
        .sort((first, second) => first.type - second.type);
    if (fused.length) {
        contents.push(block({ txt: title(names.own) }));
        for (const { value: itemId } of fused) {
            const attr = formatted(careerOrFirst(cm.item[itemId]?.[ITEM.attributes] ?? '', '&', career));
            contents.push({ item: { itemId, style: 4056, attr } });
        }
        contents.push({ line: true });
    }
    // A link is counted over its whole beanList, not only over the souls of this slot.
    const model = gd.longzhuangdata;
    const { kind } = names;
    const total =
        from === Origin.link
            ? model.getAllLv_chat(kind, record.beanList ?? [])
            : from === Origin.soulFusion
              ? model.getAllLv_other(slot, kind, readSouls(record.longHunMix))
              : model.getAllLv(kind, piece.other !== null);
    // For an own piece the model already knows the suit row. For others it is the last row of the
    // kind whose allLevel is not above the total: with rows at 10, 20 and 30 and a total of 25,
    // the one at 20. This relies on the rows standing in rising order.
    const suits = cm.longhunsuit;
    const suit = isOwn(piece)
        ? suits[model.suitLvId[kind] ?? 0]
        : lastOf(Object.values(suits), row => row.type === kind && row.allLevel <= total);
    if (suit) {
        const head = title(`${names.suit}  已激活`);
        contents.push(block({ txt: lines(head, names.total + Html.str(total, TOTAL), suit.text) }));
    }
    return contents;
}

const MAGIC_WEAPON = 7;

/**
 * A piece that is itself a magic weapon has no such section. An index of 0 falls back to the slot.
 */
export function magicWeapons({ from, equipClass, index, slot, career }: Piece): readonly Content[] {
    if ((from !== Origin.worn && from !== Origin.made) || equipClass === MAGIC_WEAPON) return [];
    const inlaid = gd.magicweapon.createShowItem(index || slot);
    if (!inlaid?.length) return [];
    const items = inlaid
        .filter(entry => entry.itemConfigId > 0)
        .map(({ itemConfigId: itemId, magicWeaponBuffId, magicWeaponRate }): Content => {
            const attributes = cm.item[itemId]?.[ITEM.attributes];
            const attr = attributes && gd.magicweapon.getAttr(careerOrFirst(attributes, '&', career), magicWeaponRate);
            return { item: { itemId, style: PLAIN, txt: cm.fabaoattr[magicWeaponBuffId]?.attrShow, attr } };
        });
    return [block({ txt: title('[法宝属性]') }), ...items, { line: true }];
}

/** Room for a picture in front of a name. */
const BESIDE_ICON = '　　';

/**
 * Soul stones and gems of other players are both read through this type, so their pages must both
 * have mijiIndex and lingShiList.
 */
type Page = OtherPlayer['hunShiList'][number];

/** Stones in the holes of the position. */
const stones =
    (name: string, own: () => typeof gd.xinfa.xinfaInfo, others: (other: OtherPlayer) => readonly Page[]) =>
    (piece: Piece): readonly Content[] => {
        if (!isShownWithOwn(piece)) return [];
        const { index, other, career } = piece;
        // Another player's pages are a list searched by mijiIndex; the own ones are keyed by index
        // and then by hole, and Object.values turns the holes into a list.
        const holes = other
            ? others(other).find(page => page?.mijiIndex === index)?.lingShiList
            : Object.values(own()[index] ?? {});
        // Holes without a known stone go before the numbering starts, so the heading lands on the
        // first stone shown even if the first hole is empty.
        return (holes ?? [])
            .flatMap(hole => {
                const stone = cm.item[hole?.lingShiId ?? 0];
                return stone ? [stone] : []; // rows of items are lists themselves
            })
            .map((stone, at): Content => {
                const parts = stone[ITEM.attributes].split('&');
                // Three parts mean one for each career: '1#5&1#6&1#7' gives '1#6' for career 2.
                // Any other number of parts, or an empty one for the career, gives the first.
                const attributes = (parts.length === 3 && parts[career - 1]) || (parts[0] ?? '');
                const attr = formatted(attributes, PLAIN, GOOD, { hasWideGap: true });
                const icon = ResUrl.url(stone[ITEM.icon], ResKind.item);
                const txt = lines(at ? '' : title(name), BESIDE_ICON + stone[ITEM.name]);
                return { stone: { icon, txt, attr, isFirst: at === 0 } };
            });
    };

/**
 * The sources are functions, so gd.xinfa is read when a tip is built and not while the module
 * loads.
 */
export const soulStones = stones(
    '[魂石属性]',
    () => gd.xinfa.xinfaInfo,
    other => other.hunShiList,
);
export const gems = stones(
    '[宝石属性]',
    () => gd.xinfa.baoshiInfo,
    other => other.baoShiList,
);

/** The effect of what is infused in the piece; 0 where there is none, or the device is too slow for it. */
export function infusedEffect({ record }: Piece): number {
    const infused = cm.item[record.gemId ?? 0];
    // A slow device alone does not switch the effect off; the item must have a stillIcon as well.
    return !infused || (js_gameVars.lowPerformance && infused[ITEM.stillIcon]) ? 0 : infused[ITEM.iconEffect];
}

export function exclusiveSoul(piece: Piece): readonly Content[] {
    const infused = cm.item[piece.record.gemId ?? 0];
    if (!infused) return [];
    // An effect of 0 adds no glow part, but the name and attributes still follow.
    const effect = infusedEffect(piece);
    const txt = lines(title('[专属附魂]'), BESIDE_ICON + infused[ITEM.name]);
    return [...(effect ? [{ glow: effect }] : []), block({ txt, attr: itemAttributes(infused) })];
}

/**
 * titanCfg keeps a list for each id, and the tips come from its first row.
 */
export function divineStone({ record }: Piece): readonly Content[] {
    if (!record.tiTanGemId) return [];
    const tips = cm.titanCfg[record.tiTanGemId]?.[0]?.tips;
    return tips ? [block({ txt: lines(Html.str('[神石属性]', Html.New100), tips) })] : [];
}

const DEMON = 4063;

export function demonGeneral({ record }: Piece): readonly Content[] {
    const demon = cm.item[record.hunDunGemId ?? 0];
    if (!demon?.[ITEM.elementText]) return [];
    const name = styled(`${BESIDE_ICON}　${demon[ITEM.plainName]}`, DEMON);
    // The breaks are written out because `lines` would put only one between the parts, and blank
    // lines are wanted here.
    const txt = `${title('[魔将装备]')}<br><br>${name}<br><br>${styled(demon[ITEM.elementText], DEMON)}`;
    return [{ picture: demon[ITEM.id] }, block({ txt })];
}

/**
 * Jades are asked for only where the piece is worn by the player or by another; elsewhere the list
 * stays empty and the section vanishes.
 */
export function jades({ slot, from }: Piece): readonly Content[] {
    const items = from === Origin.worn || from === Origin.other ? gd.xinfa.getZhouWenItems(slot, from) : [];
    if (!items.length) return [];
    const rows = items
        .filter(itemId => itemId > 0)
        .map((itemId): Content => {
            const attr = formatted(cm.item[itemId]?.[ITEM.attributes], GOOD, GOOD, { hasWideGap: true });
            return { item: { itemId, style: 4056, attr } };
        });
    return [block({ txt: title('[咒纹玉属性]') }), ...rows, { line: true }];
}
