import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { registry } from '#world/ai/registry';

/** Attributes with a condition of their own: "id#condition&…". */
const SHOWN_WHEN = 43484;
const [HP, INNER_FORCE, CUT, CUT_RATE, MOST_INGOTS] = [1, 36, 50, 32, 310];
const WHOLE = 10_000;
/** How a value is written; any other way: as it is. */
const [PERCENT, SHARE_OF_LEVEL] = [2, 3];
const TO = '﹣';

/** One line of the attribute page. */
export interface AttributeLine {
    caption: string;
    value: string;
    /** What the value is like, behind it. */
    more?: string;
    /** What the attribute does; '' has no tip. */
    tip: string;
}

/** Everything that the player is told of the own strength, in the order of the attributes. */
export function attributeLines(): AttributeLine[] {
    const { attribute } = gd.player;
    return [...CommonUtils.getAttrIndex(Object.keys(attribute).map(Number)).flatMap(lineOf), ...ownLines()];
}

/** The value as its type wants it. */
function writeValue(value: string, type: number): string {
    const number = Number(value);
    if (type === PERCENT) return `${(number / 100).toFixed(2)}%`;
    if (type === SHARE_OF_LEVEL) return `${value}(${((100 * number) / gd.player.levelParam).toFixed(2)}%)`;
    return value;
}

function lineOf(id: number): AttributeLine[] {
    const row = cm.attribute_score[id];
    if (!isShown(id) || CommonUtils.isSpecialAttrMax(id) || !row?.display) return [];
    const { attribute } = gd.player;
    const value = attribute[id] ?? 0;
    if (!CommonUtils.isSpecialAttr(id)) {
        const type = row.type || 1;
        return [{ caption: `${row.description}  :`, value: writeValue(plainValue(id, value), type), tip: row.tips }];
    }
    const most = CommonUtils.getMaxAttrId(id);
    return [
        {
            caption: `${CommonUtils.getSpecialAttrName(id)}  :`,
            value: Html.numToWan7(value) + TO + Html.numToWan7(attribute[most] ?? 0),
            tip: cm.attribute_score[most]?.tips ?? '',
        },
    ];
}

function plainValue(id: number, value: number): string {
    const own = registry.own?.fighterObject;
    if (id === HP) return `${Html.numToWan7(own?.delayhp ?? 0)}/${Html.numToWan7(value)}`;
    if (id === INNER_FORCE) return `${Html.numToWan7(own?.delayInner ?? 0)}/${Html.numToWan7(value)}`;
    if (id === CUT) return Html.numToWan7(Math.trunc((1 + (gd.player.attribute[CUT_RATE] ?? 0) / WHOLE) * value));
    return CommonUtils.simplifyAttr.includes(id) ? Html.numToWan7(value) : String(value);
}

function isShown(id: number): boolean {
    const entry = globalText(SHOWN_WHEN)
        .split('&')
        .map(text => text.split('#'))
        .find(([of]) => Number(of) === id);
    return !entry || Logic.checkCondition(entry.slice(1).join('#'));
}

/** What is no attribute: ingots from blows, and the red name. */
function ownLines(): AttributeLine[] {
    const { attribute, daoDaoYuanBaoNum, punishmentNum } = gd.player;
    return [
        { caption: Lang.get('刀刀元宝  :'), value: String(gd.player.getDDYBNum()), tip: Lang.get('刀刀元宝') },
        {
            caption: Lang.get('刀刀上限  :'),
            value: `${daoDaoYuanBaoNum}/${attribute[MOST_INGOTS] ?? 0}`,
            tip: Lang.get('刀刀元宝上限'),
        },
        {
            caption: Lang.get('罪　　值  :'),
            value: String(punishmentNum),
            more: Lang.get('恶'),
            tip: Lang.get('显示玩家红名值'),
        },
    ];
}
