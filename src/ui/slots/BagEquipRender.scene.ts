import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import type { GridData } from '#core/grids/GridData';
import { ITEM } from '#core/tables/item';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { List } from '#kit/lists/List';
import { grid } from '#kit/lists/layouts';
import { windowScene } from '#main/gallery';
import { BagEquipRender } from './BagEquipRender';
import { BagEquipRender30 } from './BagEquipRender30';
import { BagEquipRender40 } from './BagEquipRender40';
import { BagEquipRender40bg1 } from './BagEquipRender40bg1';
import { BagEquipRender48 } from './BagEquipRender48';
import { BagEquipRender48Nobg } from './BagEquipRender48Nobg';
import { BagEquipRender52 } from './BagEquipRender52';
import { BagEquipRenderBgGrid2 } from './BagEquipRenderBgGrid2';
import { BagEquipRenderTianguan } from './BagEquipRenderTianguan';
import { EquipNoClickRender } from './EquipNoClickRender';
import { GuideItemRender } from './GuideItemRender';
import { Item4Render } from './Item4Render';
import { mijiBagItemRender } from './mijiBagItemRender';
import { PetEquipRender } from './PetEquipRender';
import { RealBagEquipRender } from './RealBagEquipRender';
import { ReceiveEffItemRender } from './ReceiveEffItemRender';
import { showCountItemRender } from './showCountItemRender';
import { ZizhiItemRender } from './ZizhiItemRender';
import { ZuoQiEquipRender } from './ZuoQiEquipRender';

const ENTRY = { lid: null, count: 1 };
/** An item of the sample world, with other columns where a slot needs them. */
function cell(
    itemId: number,
    flags: Partial<GridData> = {},
    columns: Partial<Record<keyof typeof ITEM, unknown>> = {},
) {
    const made = GridFactory.createEquipGridVo(itemId, ENTRY.lid, ENTRY.count);
    const row = structuredClone(cm.item[itemId]);
    for (const [column, value] of Object.entries(columns)) Reflect.set(row ?? {}, ITEM[column as never], value);
    return Object.assign(made, { config: row }, flags);
}

const STATES: [name: string, make: () => GridData][] = [
    ['数量', () => cell(2001, { count: 99 })],
    ['大数量', () => cell(1, { count: 1_234_567 })],
    ['选中', () => cell(101120, { selected: true })],
    ['红点', () => cell(3001, { showRed: true, count: 3 })],
    ['未拥有', () => cell(102131, { noHave: true })],
    ['星级', () => cell(101130, { itemStarBean: { lid: null as never, level: 17, lockStar: 0 } })],
    ['封印', () => cell(101130, { fengyin: 1 })],
    ['镶嵌', () => cell(102121, { gemId: 1007 })],
    ['魂炼', () => cell(102111, { refineSoulLevel: 3 })],
    ['类别', () => cell(104010, {}, { category: 5 })],
    ['碎片', () => cell(1007, { count: 12 }, { category: 10 })],
    ['等级', () => cell(101220, {}, { levelCorner: '3#12#3' })],
    ['角标', () => cell(101330, {}, { cornerText: '<font color="#ffe440">神·3阶</font>' })],
    ['绝版', () => cell(103130, { jueban: true })],
    ['折扣', () => cell(3003, { discount: 5 })],
    ['概率', () => cell(3002, { gailv: 1 })],
    ['倍数', () => cell(3002, { times: 3, count: 20 })],
    ['必得', () => cell(3003, { isShowZuoShangJiaoIcon: true })],
    ['遮挡', () => cell(2002, { showRect: true })],
    ['空位', () => cell(0, { isNull: true, showgird: true })],
    ['灵装位', () => cell(0, { index: 75 })],
    ['未开启', () => cell(0, { storageSuo: true })],
];

function show(place: Group, cells: GridData[], columns: number): List<GridData> {
    place.addChild(Object.assign(new Image('box'), { x: 20, y: 20, width: 1240, height: 680 }));
    const list = place.addChild(Object.assign(new List<GridData>(), { x: 60, y: 50, itemRenderer: BagEquipRender }));
    list.layout = grid({ columns, gapX: 40, gapY: 40 });
    list.items = cells;
    return list;
}

const KINDS = [
    BagEquipRender30,
    BagEquipRender40,
    BagEquipRender40bg1,
    BagEquipRender48,
    BagEquipRender48Nobg,
    BagEquipRender52,
    BagEquipRenderBgGrid2,
    BagEquipRenderTianguan,
    Item4Render,
    ZizhiItemRender,
    ZuoQiEquipRender,
    PetEquipRender,
    ReceiveEffItemRender,
    GuideItemRender,
    showCountItemRender,
    mijiBagItemRender,
    RealBagEquipRender,
    EquipNoClickRender,
];

export default windowScene('BagEquipRender', {
    states: place => {
        show(
            place,
            STATES.map(([, make]) => make()),
            11,
        );
        STATES.forEach(([name], i) => {
            const at = { x: 50 + (i % 11) * 100, y: 114 + Math.floor(i / 11) * 100 };
            place.addChild(Object.assign(new Label(name), { size: 18, width: 80, align: 'center', ...at }));
        });
    },
    kinds: place => {
        place.addChild(Object.assign(new Image('box'), { x: 20, y: 20, width: 1240, height: 680 }));
        KINDS.forEach((Kind, i) => {
            const at = { x: 60 + (i % 6) * 200, y: 60 + Math.floor(i / 6) * 200 };
            const slot = place.addChild(Object.assign(new Kind(), at));
            const flags = { count: 12, hasCount: 3, __zuoQiZhuangBeiLv: 3, from: 1, gridIndex: 0 };
            slot.data = Kind === EquipNoClickRender ? cell(0, { index: 1 }) : cell(i % 2 ? 101130 : 2002, flags);
            if (slot instanceof ReceiveEffItemRender) slot.addReceiveEff();
            if (slot instanceof BagEquipRenderTianguan) slot.setHas = true;
            const name = Object.assign(new Label(Kind.name), { size: 18, x: at.x - 20, y: at.y + 90 });
            place.addChild(name);
        });
    },
    'a full bag': place => {
        const ids = Object.values(cm.item)
            .filter(row => row[ITEM.kind] === 2 || (row[ITEM.kind] === 3 && row[ITEM.description]))
            .map(row => row[ITEM.id]);
        const list = show(
            place,
            ids.slice(0, 112).map((id, i) => cell(id, { count: cm.item[id]?.[ITEM.kind] === 3 ? 1 + 7 * i : 1 })),
            16,
        );
        list.layout = grid({ columns: 16, gapX: 8, gapY: 8 });
    },
});
