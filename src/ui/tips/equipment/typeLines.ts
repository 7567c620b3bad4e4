import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import type { Piece } from './Piece';
import { lines, styled } from './texts';

const EQUIPMENT = 2;
const LINKED = 44;
const WHITE = 4053;
/** Classes of famous pieces; those of spirit power only where they are equipment. */
const [FAMOUS, ELEMENTS, SPIRIT_POWER] = [2, 4, 6];

const isFamous = (row: Row<'item'>): boolean => {
    const equipClass = row[ITEM.equipClass];
    return (
        equipClass === FAMOUS ||
        equipClass === ELEMENTS ||
        (equipClass === SPIRIT_POWER && row[ITEM.kind] === EQUIPMENT)
    );
};

function tier({ row, record }: Piece): string {
    const gem = cm.item[record.gemId ?? 0];
    const shown = gem ?? row;
    const hasName = gem ? gem[ITEM.kind] === EQUIPMENT : isFamous(row);
    if (hasName) return `名品品阶：${shown[ITEM.tier]}阶`;
    return row[ITEM.tier] ? `专属品阶：${row[ITEM.tier]}阶` : '';
}

/** Under the name: what it is, who may wear it, and its tier. */
export function typeLines(piece: Piece): string {
    const { row, kind } = piece;
    const type = `${kind === EQUIPMENT ? '装备类型' : '道具类型'}：${row[ITEM.typeText]}`;
    const condition =
        row[ITEM.category] !== LINKED && row[ITEM.condition] ? Logic.getConditionShow(row[ITEM.condition]) : '';
    const isMet = Logic.itemConditon(row);
    return lines(styled(type, WHITE), condition && styled(condition, isMet ? WHITE : TextStyle.bad), tier(piece));
}

const CLIPS = 'resource/assets/eff/yibao/';

/** The film beside the name of a famous piece, or of one in which such a piece is infused. */
export function titleClip({ row, record }: Piece): string {
    const gem = cm.item[record.gemId ?? 0];
    if (gem ? gem[ITEM.kind] !== EQUIPMENT : record.gemId || !isFamous(row)) return '';
    const equipClass = (gem ?? row)[ITEM.equipClass];
    if (equipClass === ELEMENTS) return `${CLIPS}wuxing_yibao`;
    return `${CLIPS}${equipClass === SPIRIT_POWER ? 'lingneng_yibao' : 'tianxiamingpin'}`;
}
