/*
 * Ties five travel items to numbered parts of the map panel and greys out those that the current
 * map forbids. One table holds the order and the map rules: entry i belongs to the parts numbered
 * i + 1, so moving an entry moves it to another button. Taps go to a shared function that checks
 * the cool-down first and ownership second, while the icons and the grey state come from show,
 * which needs a map row.
 */
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ncm } from '#core/late';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { Button } from '#kit/Button';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { clock } from '#platform/clock';
import { showItemTip } from '#ui/tips/itemTips';
import { TipsManager } from '#ui/tips/TipsManager';
import type { MapPanel } from './MapPanel';

const [RELEASED, PRESSED] = ['btn_chosen_05', 'btn_chosen_04'];
const SHOWN = 3;

/** What takes the player away from the map: each by its button, and by its picture. */
const TRAVELS: readonly { item: number; artifact?: number; isAllowed(map: Row<'map'>): boolean }[] = [
    { item: 407, artifact: 10001, isAllowed: map => map.homeXY !== '' },
    { item: 404, artifact: 10002, isAllowed: map => map.random === 1 },
    { item: 8277, isAllowed: map => map.convene === 1 },
    { item: 8276, isAllowed: map => map.convene === 1 },
    { item: 412, isAllowed: map => map.dalu === 1 },
];

/** The five travel items beside the map. */
export class TravelItems {
    constructor(private readonly panel: MapPanel) {
        TRAVELS.forEach(({ item, artifact }, i) => {
            const button = panel.part(Button, `btn${i + 1}`);
            const picture = panel.part(Image, `btnIcon${i + 1}`);
            panel.part(Image, `icon_item${i + 1}`).touchEnabled = false;
            // The button prefers the artifact if the item has one; the picture passes none and so
            // uses the plain item.
            panel.addAutoEventListener(() => use(item, artifact), button);
            panel.addAutoEventListener(() => use(item), picture);
            Object.assign(picture, { name: String(i + 1), handCursor: true });
            const show = (source: string) => (): void => void Object.assign(picture, { source });
            picture.on('press', show(PRESSED));
            picture.on('release', show(RELEASED));
            picture.on('releaseOutside', show(RELEASED));
            picture.on('rollOver', ({ x, y }) => showItemTip(GridFactory.createItemGridVo(item, null, 1), x, y, SHOWN));
            picture.on('rollOut', () => TipsManager.Instance.closeTip());
        });
    }

    /** Shows which of them the map allows. */
    show(map: Row<'map'>): void {
        TRAVELS.forEach(({ item, isAllowed }, i) => {
            const icon = cm.item[item]?.[ITEM.icon];
            this.panel.part(Image, `icon_item${i + 1}`).source = icon ? ResUrl.url(icon, ResKind.item) : '';
            const group = this.panel.part(Group, `grp${i + 1}`);
            // Both settings are written on every call, so a map that allows the item undoes what a
            // forbidding one left behind.
            group.touchChildren = isAllowed(map);
            group.filters = isAllowed(map) ? null : [FilterUtil.FILTER_GRAY];
        });
    }
}

/** Uses the artifact that does the same, if the player has it. */
function use(item: number, artifact = 0): void {
    const { bag } = gd;
    const owned = artifact && bag.getShenqiItem(artifact);
    // The chosen id decides which cool-down counts: with artifact 10001 owned, that of item 407 is
    // not looked at.
    const itemId = owned || item;
    // Entries are end times on the same clock, and an item without one counts as ready.
    if ((bag.itemCDs[itemId] ?? 0) > clock.now) ncm.err('物品使用过于频繁');
    else if (owned || bag.getCount(item, true)) bag.sendReqUseItem(1, itemId);
    else bag.showLack(item);
}
