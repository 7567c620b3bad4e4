import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { mousePiont } from '#core/mStage';
import { UIData } from '#core/UIData';
import { Long } from '#net/messages/Long';
import { PERSON_ACTIONS } from '../people/personActions';
import { showItemTip } from '../tips/itemTips';

interface Point {
    x: number;
    y: number;
}

/** First field of a link -> what it does with the others; `true`: that leads the player away. */
const ACTIONS: Readonly<Record<string, (fields: string[], place: Point) => unknown>> = {
    item([, id = ''], { x, y }) {
        if (cm.item[id]) showItemTip(GridFactory.createItemGridVo(Number(id), null, 1), x, y);
    },
    open([uiType = '', ...tabs]) {
        uim.show(Number(uiType), new UIData(undefined, ...tabs.map(Number)));
    },
    deliver: ([id = '']) => Logic.deliverToFindNpc(Number(id), true),
    walk([map = '', x = '', y = '']) {
        gd.map.gotoStagePoint(Number(x), Number(y), Number(map));
        return true;
    },
    role([id = '', ...name]) {
        PERSON_ACTIONS.私聊({ uid: Long.createFromStr(id), name: name.join('|') });
    },
};

/**
 * Follows a link of a text: "item|kind|id" opens a tip, "open|ui type|tab" a window, "deliver|id" teleports,
 * "walk|map|x|y" leads to a cell, "role|id|name" talks to somebody. All others are those of the tables ("1#520#5").
 * Answers whether it leads the player to another place.
 */
export function onLink(link: string, place: Point = mousePiont): boolean {
    const [action = '', ...fields] = link.split('|');
    const act = ACTIONS[action];
    return act ? act(fields, place) === true : Logic.checkLinkOpen2(link);
}
