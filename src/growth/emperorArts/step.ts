import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { KingModel } from '#net/messages/groups/KingModel';
import type { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';

type Piece = Row<'diwangHeartDic'>;

/** A view that shows what raising a piece brings. */
interface Parts extends UIBase {
    cur_attr: Label;
    next_attr: Label;
    /** Everything that belongs to raising it. */
    grp_up: Group;
    gp_cost: Group;
}

/** Types of pieces. */
export const [ART, HEART] = [1, 2];

/** What a piece brings now and with its next level. */
export function showStep(view: Parts, type: number, part: number): void {
    const row = gd.diwangHertData.getCfg(type, part);
    const next = Object.values(cm.diwangHeartDic[type]?.[part] ?? {}).find(({ id }) => id === row?.nextId);
    const none = Html.str(Lang.get('无'), getCol(NOW));
    view.cur_attr.runs = Html.toEle(row?.attribute ? attributesIn(row.attribute, NOW) : none);
    view.next_attr.runs = Html.toEle(
        next ? attributesIn(next.attribute, NEXT) : Html.str(Lang.get('已升满'), getCol(NEXT)),
    );
    view.grp_up.visible = next !== undefined;
    showCost(view, type, part);
}

export const showCost = (view: Parts, type: number, part: number): void =>
    view.addCost(view.gp_cost, gd.diwangHertData.getCfg(type, part)?.cost, '　');

/** Whether it can be paid is for the server to say. */
export function raise(type: number, part: number): void {
    if (gd.diwangHertData.getCfg(type, part)?.nextId) KingModel.ins().send2(type, part);
}

export const titleOf = (row: Piece | undefined): string => (row ? `${row.name}LV.${row.lv}` : '');
