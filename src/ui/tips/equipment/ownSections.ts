/*
 * Turns an item's config row and the fields of the piece's record into tip parts, from base
 * attributes and appraisal results to origin and recycling. A section checks whether the piece is
 * of its kind, picks the text for the career where there is one for each, and answers an empty
 * list when nothing is left to tell. Attribute strings become readable lines through `formatted`
 * or `itemAttributes`, and sections about growth share the heading in `strengthened`. The sections
 * keep no state and need no order among themselves, but several read the player's models in gd.
 */
import { atRate } from '#core/attributes/maps';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { escapeText } from '#core/text/richText';
import { careerOrFirst, careerPart } from '../careerPart';
import { textSize } from '../textSize';
import { block, type Content } from './Content';
import type { Piece } from './Piece';
import { formatted, GOOD, lines, styled, title } from './texts';

/** What the item itself and its record tell, wherever the piece is. */

const Kind = { pet: 10, fate: 12 };
const MAGIC_WEAPON = 7;
/**
 * A piece of this equipClass shows no base attributes, even if its row has some.
 */
const WITHOUT_BASE = 8;
const TREASURE_MAP_SLOT = 166;

/** The attributes of an item's row, with what makes this piece better than others. */
export function itemAttributes(row: Row<'item'>, jiPinBean: Piece['record']['jiPinBean'] = null): string {
    const { career } = gd.player;
    // A ready text wins over the attributes column: 'a|b|c' gives 'b' for career 2. The career is
    // the player's own here, since no Piece is passed in.
    if (row[ITEM.attributeText]) return careerPart(row[ITEM.attributeText], career);
    const colour = Logic.getCol(GOOD);
    // The career of the row goes first; 0 means the item is bound to none, and the player's is
    // used.
    const wearer = row[ITEM.career] || career;
    const kind = row[ITEM.kind];
    const [ordinary, second] = CommonUtils.getTipsAttr(
        row[ITEM.attributes],
        null,
        null,
        null,
        jiPinBean,
        null,
        false,
        wearer,
        1,
        colour,
        kind,
    );
    return lines(ordinary, second);
}

export function basicAttributes({ record, row, kind, equipClass }: Piece): readonly Content[] {
    if (equipClass === WITHOUT_BASE || (kind === Kind.fate && row[ITEM.elementText])) return [];
    // Only a magic weapon with a rate above 0 is computed from that rate; without one it is told
    // like any other item.
    const rate = record.magicWeaponAttributeRate ?? 0;
    const attr =
        equipClass === MAGIC_WEAPON && rate > 0
            ? gd.magicweapon.getAttr(row[ITEM.attributes], rate)
            : itemAttributes(row, record.jiPinBean);
    return attr ? [{ block: [{ txt: title('[基础属性]'), attr }], isBasic: true }] : [];
}

export const extraText = ({ row, career }: Piece): readonly Content[] =>
    row[ITEM.extraText] ? [block({ txt2: careerPart(row[ITEM.extraText], career) })] : [];

/** The level of a fate stone; it also names the piece. */
export const fateLevel = ({ kind, record }: Piece): Row<'liemingshengji'> | undefined =>
    kind === Kind.fate ? gd.mingge.lieMingShengJiDic[`${record.itemId}_${record.birthChartLevel ?? 0}`] : undefined;

/**
 * For other kinds fateLevel is undefined, the formatted text is empty and `strengthened` answers
 * nothing. A record without birthChartLevel is looked up at level 0, so item 5 uses the key '5_0'.
 */
export function fateAttributes(piece: Piece): readonly Content[] {
    return strengthened(formatted(fateLevel(piece)?.attr));
}

/** What never grew has no heading for it. */
const strengthened = (attr: string): readonly Content[] => (attr ? [block({ txt: title('[强化属性]'), attr })] : []);

export function weaponBuff({ record, row, equipClass }: Piece): readonly Content[] {
    // The buff of the record goes before the one of the row; `||` also skips an id of 0.
    const buff =
        equipClass === MAGIC_WEAPON ? cm.fabaoattr[record.magicWeaponBuffId || row[ITEM.magicBuff]] : undefined;
    return buff ? [block({ txt: buff.attrShow })] : [];
}

export function description({ row, slot, kind, career }: Piece): readonly Content[] {
    const text = String(row[ITEM.description]);
    if (!text) return [];
    // Only these pieces have their text cut by career, and only if it has exactly three parts.
    // Elsewhere 'a|b|c' is shown whole, as the bar may belong to the text.
    const hasCareers = (slot === TREASURE_MAP_SLOT || kind === Kind.pet) && text.split('|').length === 3;
    return [block({ txt: hasCareers ? careerPart(text, career) : text })];
}

export const elements = ({ row }: Piece): readonly Content[] =>
    row[ITEM.elementText] ? [block({ txt: lines(title('[元素属性]'), row[ITEM.elementText]) })] : [];

const PERCENT = 2;

/** What an appraisal found: attributes, then the names of effects. */
export function identified({ record }: Piece): readonly Content[] {
    const found: string[] = [];
    const buffs: string[] = [];
    // A type is first sought among the attributes and only then among the buffs; one known to
    // neither is passed over.
    for (const entry of record.identifyBean ?? []) {
        if (!entry) continue;
        const { attributeType: type, attributeValue } = entry;
        // The sign is not part of the id: a negative type marks a percentage, so it is removed for
        // the lookup.
        const attribute = cm.attribute_score[Math.abs(type)];
        const value = Number(attributeValue);
        // Percentages come in hundredths: 250 is told as 2.5%, while a plain 30 stays 30.
        const isPart = type < 0 || attribute?.type === PERCENT;
        if (attribute) found.push(styled(`${attribute.description}：${isPart ? `${value / 100}%` : value}`, GOOD));
        else if (cm.buff[type]) buffs.push(styled(cm.buff[type].name, GOOD));
    }
    if (!found.length && !buffs.length) return [];
    return [block({ txt: styled('[专属属性]', 4012), attr: lines(...found) }, { txt: lines(...buffs) })];
}

const DROPPED = 1;
/** What the parameters of a piece's origin are, one after the other; the last one is always the time. */
const ORIGINS = { dropped: ['地图', '怪物', '击杀', '时间'], other: ['出处', '角色', '时间', '时间'] };

/**
 * Names and parameters are paired by position, and parameters beyond the last name are cut off. A
 * missing bean or an empty list gives no section.
 */
export function origin({ record: { fromBean } }: Piece): readonly Content[] {
    const { type, params } = fromBean ?? { type: 0, params: [] };
    if (!type || !params.length) return [];
    const names = type === DROPPED ? ORIGINS.dropped : ORIGINS.other;
    // The time is taken from the end of the list, because its position differs between origins.
    const date = Logic.getStrDate2(Number(params[params.length - 1]));
    // Parameters can hold names typed by players; unescaped, a '<font' in one would be read as
    // markup.
    const told = params
        .slice(0, names.length)
        .map((value, at) => `${names[at]}：${names[at] === '时间' ? date : escapeText(value)}`);
    return [block({ txt: lines(title('[物品来源]'), styled(told.join('<br>'), GOOD)) })];
}

export const promotionPlace = ({ row }: Piece): readonly Content[] =>
    row[ITEM.placeText] ? [block({ txt: lines(title('[晋升地点]'), row[ITEM.placeText]) })] : [];

/**
 * The list ends at the first id without an item row and keeps what stands before it. '2#5&1#3' is
 * told as five of item 2, then three of item 1.
 */
const yields = (name: string, cost: string): string => {
    const items: string[] = [];
    for (const { id, count } of readCost(cost)) {
        const item = cm.item[id];
        if (!item) break;
        items.push(`${item[ITEM.name]}*${count}`);
    }
    return items.length ? styled(`${name}：${items.join('  ')}`, GOOD) : '';
};

/** What recycling it gives back. */
export function recycling({ record, row, kind }: Piece): readonly Content[] {
    const special = kind === Kind.fate ? gd.mingge.findUpCfg(record.itemId, record.birthChartLevel ?? 0) : null;
    // `yields` answers an empty text where nothing comes back, and the filter removes it before it
    // could become an empty block.
    return [yields('装备回收', row[ITEM.recycling]), yields('特殊回收', special?.recovery ?? '')]
        .filter(Boolean)
        .map(txt => block({ txt }));
}

const SKILL_COLOURS: Readonly<Record<number, number>> = { 40: 4046, 50: 201 };
const [ACTIVE, INACTIVE] = [2012, 4416];
/**
 * Keys in the appraisal data of the record: one entry holds the skill id, the other the rate in
 * ten-thousandths.
 */
const [SKILL, RATE] = [1, 2];
const NEEDED = 3;

/** What an appraisal made of a piece of pet equipment, and the level of its position. */
export function petEquipment({ kind, record, career }: Piece): readonly Content[] {
    if (kind !== Kind.pet) return [];
    const contents: Content[] = [];
    const row = cm.petEquip[record.itemId];
    if (row?.app) {
        const entries = record.otherData ?? record.data ?? [];
        // Entries are found by key, and a missing one counts as 0.
        const told = (key: number): number => entries.find(entry => entry?.key === key)?.value ?? 0;
        // A told rate of 8500 means the attributes are taken at 0.85.
        const attr = formatted(atRate(row.attribute, told(RATE) / 10_000));
        contents.push(block({ txt: title('[鉴定属性]'), attr: lines(attr, petSkill(told(SKILL), career)) }));
    }
    // The level belongs to the position and not to the piece, so it is read from the player's
    // model. It is told even if the appraisal above gave nothing.
    const position = record.petEquipPos;
    const level = position ? cm.petEquipStreng[position]?.[gd.chongWuEquip.getConfigIdByPos(position)] : undefined;
    return [...contents, ...strengthened(formatted(level?.attribute))];
}

function petSkill(skillId: number, career: number): string {
    const skill = cm.petSkill[skillId];
    // Covers the 0 of a piece without a skill; `lines` then drops the empty text.
    if (!skill) return '';
    const count = gd.chongWuEquip.getCountBySkillId(skillId);
    const style = SKILL_COLOURS[skill.quality];
    // With two counted the text reads (2/3) and inactive, from three on active.
    const isActive = count >= NEEDED;
    const worn = Html.str(`(${count}/${NEEDED})`, style && Logic.getCol(style), false, textSize(14));
    const state = Html.str(
        isActive ? '已激活' : '未激活',
        Logic.getCol(isActive ? ACTIVE : INACTIVE),
        false,
        textSize(14),
    );
    return lines(skill.name + worn + state, careerPart(skill.desc2, career), skill.desc3);
}

/** A row of levels whose attributes are for each career apart. */
const chaoticPower =
    (isMeant: (slot: number) => boolean, name: string) =>
    ({ record, slot, career }: Piece): readonly Content[] => {
        // The slot is tested first, so other pieces never reach the lookup. The record's fields
        // are copied onto a new EquipGridData, which leaves the record itself unchanged.
        const level = isMeant(slot) ? gd.player.getCfgByEquip(Object.assign(new EquipGridData(), record)) : null;
        if (!level?.attribute) return [];
        // The other player's career counts only where `from` is 4 and such a player is set;
        // otherwise the piece's own career does.
        const wearer = (record.from === 4 && gd.player.otherPlayer?.career) || career;
        const attr = formatted(careerOrFirst(level.attribute, '&', wearer));
        return [block({ txt: title(`[${name}Lv.${level.level}]`), attr })];
    };

/**
 * The arrows keep Logic as the receiver of its methods and put off reading it until a piece is
 * told.
 */
export const blessing = chaoticPower(slot => Logic.isDD(slot), '赋灵');
export const gloryCrystal = chaoticPower(slot => Logic.isKing(slot), '荣耀水晶');

export function beastArt({ kind, record, career }: Piece): readonly Content[] {
    if (kind !== 7) return [];
    const level = record.improveLevel ?? 0;
    // Rows are matched by their level field, not by the key they are stored under.
    const row = Object.values(cm.qianghuashoujue[record.itemId] ?? {}).find(entry => entry.level === level);
    if (!row || level <= 0) return [];
    // One text for each career, counted from 1; without a text for this career the element block
    // is left out.
    const element = row.showbuff.split('|')[career - 1];
    return [
        ...strengthened(formatted(row.attr2, 50)),
        ...(element ? [block({ txt: lines(title('[元素属性]'), element) })] : []),
    ];
}
