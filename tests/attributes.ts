import { CommonUtils } from '#core/CommonUtils';
import { baseLayer } from '#core/MainLayer';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { Scroller } from '#kit/lists/Scroller';
import { cardOf, edges, shown } from './harness/shown';

/** As many as an operator may list: life, magic, all attacks and defences, and how much harder hits are. */
const MANY = [1, 2, 4, 5, 92, 93, 94, 95, 6, 7, 20, 21, 10].map(id => `${id}#99999`).join('|');
const VALUE = /99999|\.99W/;
/** Pictures that hold what stands on them. */
const FRAME = /^(?:box|row|panel|paper|card|tip)/;
/** The smallest text that can be read on a phone. */
const LEAST = 14;

/** Lets all texts name so many attributes, until the answer is called. */
export function listMany(): () => void {
    const { getAttrByDisplay3: plain } = CommonUtils;
    CommonUtils.getAttrByDisplay3 = (text, ...look) => plain(text && MANY, ...look);
    return () => {
        CommonUtils.getAttrByDisplay3 = plain;
    };
}

/** Single attributes stand in lines that don't wrap. */
const isList = (one: Control): one is Label => one instanceof Label && one.wrap && VALUE.test(one.text);

/** What lets the player scroll to all of a text, else the cell or window around it. */
function holderOf(text: Label): Control | null {
    const card = cardOf(text);
    let view: Control | null = text.parent;
    while (view && view !== card && !(view instanceof Scroller && view.policyY !== 'off')) view = view.parent;
    return view;
}

function faultOf(text: Label, holder: Control): string | undefined {
    if ((text.layout.lines[0]?.height ?? LEAST) < LEAST) return 'are too small';
    const [left, top, right, bottom] = edges(text);
    for (const one of shown(holder)) {
        const [x, y, toX, toY] = edges(one);
        const isFrame =
            one === holder ? !(one instanceof Scroller) : one instanceof Image && FRAME.test(`${one.source}`);
        if (isFrame && x <= left && left < toX && y <= top && top < toY && toY < bottom) return 'leave their frame';
        const isCovered = one !== text && x < right && left < toX && y < bottom && top < toY;
        if (isCovered && one instanceof Label && one.text) return `cover "${one.text}"`;
        if (isCovered && one instanceof Button) return 'cover a button';
    }
    return undefined;
}

/** Tells which lists of attributes leave their frame, cover something or are too small. */
export function attributes(): string[] {
    const all = [baseLayer.popLayer, baseLayer.mainLayer].flatMap(layer => [...shown(layer)]);
    return all.filter(isList).flatMap(text => {
        const holder = holderOf(text);
        const fault = holder && faultOf(text, holder);
        return fault ? [`${cardOf(text)?.constructor.name}: the attributes "${text.text.slice(0, 8)}…" ${fault}`] : [];
    });
}
