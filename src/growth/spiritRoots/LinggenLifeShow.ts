/*
 * Draws the guardians of one continent, with a list of buttons to move between continents. The
 * keys of the linggentianming table become the buttons' numbers, a tap passes its number to
 * showLand, and showChart then fills list_item and places its cells.
 */
import { cm } from '#core/cm';
import { Lang } from '#core/Lang';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { showChart } from './chart';
import { LgLifeCellNoBtn } from './LgLifeCell';

/** Shows the guardians of all continents, one after the other. */
export class LinggenLifeShow extends skinned(UIBase, 'LingGenLifeShowSkin') {
    private area = 1;

    private get lands(): List<number> {
        return this.menuList as List<number>;
    }

    override myCreated(): void {
        super.myCreated();
        this.lands.itemRenderer = lgRoundRender;
        this.list_item.itemRenderer = LgLifeCellNoBtn;
        this.hold(this.lands.onItemTap(area => this.showLand(area)));
    }

    override refr(): void {
        super.refr();
        this.showLand(this.area);
        this.lands.items = Object.keys(cm.linggentianming).map(Number);
        this.lands.selectedIndex = 0;
    }

    private showLand(area: number): void {
        this.area = area;
        // Of the last two values one takes effect: up to eight guardians stand in a ring of radius
        // 180, nine or more in a grid of 6 columns.
        showChart(this, area, 180, 6);
    }
}

/** The button of a continent. */
export class lgRoundRender extends skinned(ItemRenderer<number>, 'CompoundFirstRenderSkin') {
    protected override dataChanged(): void {
        this.txt_name.text = Lang.get('第{0}大陆', this.data ?? 0);
    }
}
