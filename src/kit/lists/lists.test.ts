import { beforeEach, expect, it } from 'vitest';
import { openScreen } from '../../../tests/harness/screen';
import { Label } from '../Label';
import { ItemRenderer } from './ItemRenderer';
import { List } from './List';
import { rows } from './layouts';
import { Scroller } from './Scroller';

/** 400 x 40, says what it was given. */
class Row extends ItemRenderer<{ name: string }> {
    static bound: string[] = [];
    readonly label = new Label();

    override createChildren(): void {
        Object.assign(this, { width: 400, height: 40 });
        this.addChild(this.label);
    }

    protected override dataChanged(): void {
        this.label.text = this.data?.name ?? '';
        Row.bound.push(`${this.itemIndex} ${this.data?.name}`);
    }
}

const names = (count: number): { name: string }[] => Array.from({ length: count }, (_, at) => ({ name: `n${at}` }));

let screen: Awaited<ReturnType<typeof openScreen>>;
beforeEach(async () => {
    screen = await openScreen();
    Row.bound = [];
});

function openList(count: number, height = 200): { list: List<{ name: string }>; scroller: Scroller } {
    const scroller = new Scroller();
    const list = new List<{ name: string }>();
    list.itemRenderer = Row;
    list.layout = rows({ gap: 10 });
    list.items = names(count);
    Object.assign(scroller, { x: 100, y: 100, width: 400, height, viewport: list });
    screen.root.addChild(scroller.view);
    screen.frame();
    return { list, scroller };
}

it('makes only the cells in view and uses them again', () => {
    const { list, scroller } = openList(5000);
    expect([list.cells.length, scroller.contentHeight, scroller.endY]).toEqual([5, 249_990, 249_790]);
    expect(Row.bound).toEqual(['0 n0', '1 n1', '2 n2', '3 n3', '4 n4']);
    const cells = new Set(list.cells);
    Row.bound = [];
    scroller.scrollY = 120; // rows 2 (its lower half) to 6
    screen.frame();
    expect(Row.bound).toEqual(['5 n5', '6 n6']);
    scroller.scrollY = 1e9;
    screen.frame();
    expect(list.cells.map(cell => cell.itemIndex)).toEqual([4995, 4996, 4997, 4998, 4999]);
    expect(list.cells.every(cell => cells.has(cell))).toBe(true);
    expect(list.getCell(4999)?.toStage().y).toBe(260);
});
