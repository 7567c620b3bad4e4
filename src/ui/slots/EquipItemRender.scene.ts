/*
 * Builds two gallery scenes from made-up records: the positions of a character with one artifact
 * slot, and a row of warehouse items. Two small helpers make the records, and the slots draw them
 * as they would in a window.
 */
import { GridFactory } from '#core/GridFactory';
import type { GridData } from '#core/grids/GridData';
import { Image } from '#kit/Image';
import { List } from '#kit/lists/List';
import { grid } from '#kit/lists/layouts';
import { windowScene } from '#main/gallery';
import { EquipItemRender } from './EquipItemRender';
import { EquipSheenqiRender } from './EquipSheenqiRender';
import { WareHouseBagEquipRender } from './WareHouseBagEquipRender';

const [OWN, ARTIFACTS] = [7, 41];
/**
 * `more` is merged last, so a caller can replace even `from`.
 */
const worn = (itemId: number, index: number, more = {}): GridData =>
    Object.assign(GridFactory.createEquipGridVo(itemId, null, 1), { from: OWN, index }, more);
/**
 * Item 0 with `isNull` set: the slot then draws what the position is for, not a piece.
 */
const empty = (index: number, more = {}): GridData => worn(0, index, { isNull: true, ...more });

export default windowScene('EquipItemRender', {
    character: place => {
        place.addChild(Object.assign(new Image('box'), { x: 340, y: 180, width: 600, height: 360 }));
        const list = place.addChild(new List<GridData>());
        Object.assign(list, {
            x: 400,
            y: 240,
            itemRenderer: EquipItemRender,
            layout: grid({ columns: 6, gapX: 20, gapY: 20 }),
        });
        const pieces = [worn(101130, 1), worn(102131, 5, { showHint: true }), worn(101220, 3)];
        // Eleven cells in six columns make two rows; the last one is there to show `hideGrid`,
        // which makes the slot invisible.
        list.items = [...pieces, ...[2, 4, 6, 7, 8, 9, 10].map(index => empty(index)), empty(11, { hideGrid: true })];
        const artifact = place.addChild(Object.assign(new EquipSheenqiRender(), { x: 400, y: 440 }));
        // 41 replaces the 7 that `worn` sets; both count as the player's own.
        artifact.data = empty(155, { from: ARTIFACTS });
    },
    'warehouse of a hunt': place => {
        place.addChild(Object.assign(new Image('box'), { x: 340, y: 180, width: 600, height: 360 }));
        const list = place.addChild(new List<GridData>());
        const layout = grid({ columns: 6, gapX: 20, gapY: 20 });
        Object.assign(list, { x: 400, y: 240, itemRenderer: WareHouseBagEquipRender, layout });
        // The counts are 1, 10, 19 and 28, so single items and stacks both appear.
        list.items = [101130, 2001, 104010, 1005].map((id, at) => GridFactory.createItemGridVo(id, null, 1 + 9 * at));
    },
});
