/*
 * Each section takes a `Piece` and answers its contents, or an empty list where nothing applies,
 * so that sections can be joined without tests. The pattern is the same: choose by `from` and
 * `other` whether the player's own data or that of another wearer counts, find the level at the
 * position, look up the table row for it and format its attributes. `forging` and `signatureOf`
 * answer the bare level or row, and `forged` and `signature` build their sections from them.
 * Nothing is stored here; the data is read from `gd` and the piece on each call.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GlobelUtil } from '#core/GlobelUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { careerOrFirst } from '../careerPart';
import { block, type Content } from './Content';
import { careerOf, isOwn, lastOf, Origin, type Piece, type PieceRecord } from './Piece';
import { formatted, GOOD, GROWN, lines, PLAIN, styled, title } from './texts';

/** What the player, or who wears the piece, has raised at its position. */

const isWorn = ({ from, other }: Piece): boolean => from === Origin.worn || other !== null;

export function spirit(piece: Piece): readonly Content[] {
    // The player's own piece is found by the position it is worn in, that of somebody else by
    // `subtype`. The test below is for undefined, so position 0 would still be looked up.
    const key = piece.from === Origin.worn ? piece.record.index : piece.record.subtype;
    const found = isWorn(piece) && key !== undefined ? gd.zhulingdata.getChosePosLvCfg(key, piece.from) : null;
    return found ? [block({ txt: lines(title(`[注灵属性]+${found[1]}`), found[0]) })] : [];
}

export function soulInfusion({ slot, from, record }: Piece): readonly Content[] {
    // Leaves just the two places where somebody wears the piece; in the bag the position's level
    // says nothing about it.
    if (!Logic.isShenbingEquip(slot) || (from !== Origin.worn && from !== Origin.other)) return [];
    const { sbzhuhunData } = gd;
    // The player's level is known to the model, while another player's comes with the record and
    // counts as 0 when it is missing.
    const [row] =
        from === Origin.worn
            ? sbzhuhunData.getPosLvCfg(slot)
            : sbzhuhunData.getPosLvCfg(slot, true, record.shenBingZhuHunLevel ?? 0);
    return row?.attribute ? [block({ txt: title('[注魂属性]'), attr: formatted(row.attribute, GROWN) })] : [];
}

/** Kind of a position -> what its rerolled lines are called. */
const REROLLS: Readonly<Record<number, string>> = { 1: '[仙咒铸魂]', 2: '[铸魂属性]' };

export function rerolled(piece: Piece): readonly Content[] {
    const { from, slot, index } = piece;
    const { player } = gd;
    const found =
        from === Origin.other ? player.otherOldLingGenXiLianBean[slot] : player.oldLingGenXiLianBean[index || -1];
    if (!found?.length) return [];
    const kind = gd.bag.getPosType(slot);
    const told = found.map(({ cfgId }) => cm.lingGenXiLian2[kind]?.[cfgId]?.tips ?? '');
    // Each line is split on its own: of "a|b|c" a wearer with career 3 gets "c", and a line
    // without exactly three parts gives its first. The career is that of the wearer, who may be
    // another player.
    const attr = lines(...told.map(text => careerOrFirst(text, '|', careerOf(piece))));
    return [block({ txt: title(REROLLS[kind] ?? ''), attr })];
}

export function resonance({ slot, from }: Piece): readonly Content[] {
    if (!Logic.isShenbingEquip(slot)) return [];
    // Stays 0 for the places that neither branch names, and level 0 is not looked up, so they show
    // no section.
    let level = 0;
    let position = slot;
    if (from === Origin.worn || from === Origin.shown) {
        const info = gd.shenbinggaizao.getInfoByPos(slot);
        level = info?.level ?? 0;
        // The level may belong to another position than the piece's slot, and the table row must
        // be the one of that position.
        position = info?.pos ?? slot;
    } else if (from === Origin.other) {
        const worn: Partial<PieceRecord> | undefined = gd.player.otherPlayerEquip[slot];
        level = worn?.shenBingGaiZaoLevel ?? 0;
    }
    const row = level > 0 ? cm.shenbinggaizao[position]?.[level] : undefined;
    return row ? [block({ txt: title(`[共鸣${level}重]`), attr: formatted(row.attribute, GROWN) })] : [];
}

const REFINED_FROM = 8;

export function refinement({ row, slot, other }: Piece): readonly Content[] {
    if (!row[ITEM.elementText]) return [];
    // What counts is the piece worn at this position, not the one shown. A piece from the bag thus
    // tells what the position already gives, provided that the worn one has rank 8 or more. Where
    // another player's list holds several entries for the slot, the last one counts.
    const wornId = other
        ? lastOf(other.lbList, entry => cm.item[entry?.itemId ?? 0]?.[ITEM.slot] === slot)?.itemId
        : gd.player.equipInfo[slot]?.itemId;
    const worn = cm.item[wornId ?? 0];
    if (!worn || worn[ITEM.rank] < REFINED_FROM) return [];
    const entry = other
        ? lastOf(other.refinementInfoList, info => info?.subType === slot)
        : gd.player.getCurCuiLianInfo(slot);
    const level = entry?.level ?? 0;
    const step = level > 0 ? cm.tejiecuilian[worn[ITEM.slot]]?.[level] : undefined;
    if (!step) return [];
    const attr = formatted(step.attr, GROWN, GROWN, { isJoined: false });
    return [block({ txt: title(`[淬炼${level}等级]`), attr, txt2: step.showbuff })];
}

export function strengthening({ from, index, record, other }: Piece): readonly Content[] {
    const named = (level: number): string => title(`[装备强化]+${level}`);
    // Own pieces show level and attributes. Without a place or a level there is no section.
    if (from === Origin.bag || from === Origin.worn) {
        const place = GlobelUtil.getIndexByPos(index);
        const level = (place && gd.player.strengthInfo[place]?.level) || 0;
        if (!place || !level) return [];
        const attr = formatted(cm.buweiQianghua[place]?.[level]?.attribute, PLAIN);
        return [block({ txt: named(level), attr })];
    }
    // For somebody else's piece only the level is shown, from the wearer's list; with no wearer
    // nothing is found.
    const place = GlobelUtil.getIndexByPos(record.subtype ?? 0);
    const entry = place ? other?.qiangHuaBean.find(bean => bean?.index === place) : null;
    return entry ? [block({ txt: named(entry.level) })] : [];
}

/** How far the position of somebody else's piece is strengthened; it stands behind the name. */
export const strengthOf = ({ other, record }: Piece): number =>
    (record.index !== undefined && other?.strengthList[GlobelUtil.getIndexByPos(record.index) ?? -1]) || 0;

const SUIT = Html.New101;
const OWN = Html.New174;

export function spiritOutfit({ from, slot, career }: Piece): readonly Content[] {
    if (from !== Origin.worn || !Logic.isLingGen(slot)) return [];
    const model = gd.lingzhuangStrength;
    const level = model.getLevelByPos(slot);
    // The suit goes by a level of its own, separate from that of the position, so it can be shown
    // even where the position has no attributes yet.
    const suit = cm.lingzhuangStrengthSuit[model.getSuitLv()];
    const suitText = suit
        ? lines(
              styled(suit.name, GOOD),
              styled(suit.desc, GOOD),
              CommonUtils.getAttrByDisplay3(suit.attribute, true, SUIT, SUIT),
          )
        : '';
    const attribute = cm.lingzhuangStrength[level]?.attribute;
    if (!attribute) return suitText ? [block({ txt: suitText })] : [];
    // Takes the first text of the list that comes back.
    const [attr] = CommonUtils.getTipsAttr(attribute, null, null, null, null, null, false, career, 1, OWN);
    return [block({ txt: styled(`[灵装强化] Lv${level}`, 4428), attr, txt2: suitText })];
}

/** Positions of the five treasures. */
const [FIRST_TREASURE, LAST_TREASURE] = [319, 323];
const EQUIPMENT = 2;

/** How far a treasure is forged; 0: it is not. */
export function forging({ from, slot, kind, row, other }: Piece): { level: number; row?: Row<'bailianCfgs'> } {
    const { bailiandata, player } = gd;
    // Both ends belong to the treasures, so 319 and 323 pass and 318 and 324 do not.
    if (slot < FIRST_TREASURE || slot > LAST_TREASURE) return { level: 0 };
    if (other && kind === EQUIPMENT) {
        const level = other.LingNengBaiLianBean.find(bean => bean?.type === slot)?.level ?? 0;
        // The row is answered even for level 0, so callers must test the level before they use it.
        return { level, row: bailiandata.getCfgByPosLv(slot, level) };
    }
    // The player's level belongs to the position. It is told only for the very item that is worn
    // there, and 0 for a piece seen elsewhere.
    if (from !== Origin.worn || player.getEquipByPos(slot)?.itemId !== row[ITEM.id]) return { level: 0 };
    return { level: bailiandata.getLevelByPos(slot), row: bailiandata.getPosCfgAttrByLv(slot, false)[0] };
}

export function forged(piece: Piece): readonly Content[] {
    const { level, row } = forging(piece);
    // The parts are counted from 0 and careers from 1: career 2 takes "b" of "a|b|c". A missing
    // part gives no section.
    const attr = level > 0 ? row?.attrText.split('|')[piece.career - 1] : '';
    return attr ? [block({ txt: title('[锻造属性]'), attr })] : [];
}

/** What is signed at the piece's position. */
export function signatureOf({ from, slot, index, other }: Piece): Row<'qianming'> | undefined {
    // The player's own signatures are kept by position. Another wearer's are a list, searched by
    // the worn position, or by the slot when the index is 0, and the last match counts.
    const id =
        from === Origin.worn || from === Origin.signing
            ? gd.qianming.qianMingInfoDic[index]
            : lastOf(other?.qianMingBeanList ?? [], bean => bean?.index === (index || slot))?.fashionId;
    return id ? cm.qianming[id] : undefined;
}

export function signature(piece: Piece): readonly Content[] {
    const row = signatureOf(piece);
    if (!row) return [];
    const attr = formatted(row.attribute, GROWN, GROWN, { isJoined: false });
    // Three contents, since the signed item stands between texts: the heading opens with a line of
    // its own, but an item draws none, so the section is closed with one.
    return [
        block({ txt: title('[签名属性]') }),
        { item: { itemId: row.itemid, style: PLAIN, gap: 20, attr } },
        { line: true },
    ];
}

/** The level of what a position of the player's own holds, for pieces from the bag or worn. */
export const isShownWithOwn = (piece: Piece): boolean => isOwn(piece) || piece.other !== null;
