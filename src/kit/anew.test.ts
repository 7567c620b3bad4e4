import { expect, it } from 'vitest';
import { openScreen } from '../../tests/harness/screen';
import { Button } from './Button';
import type { Control } from './Control';
import { Group } from './Group';
import { Label } from './Label';
import { horizontal, type Layout, tiles, vertical } from './layouts';
import { ItemRenderer } from './lists/ItemRenderer';
import { List } from './lists/List';
import { columns, type EvenLayout, grid, rows } from './lists/layouts';
import { Scroller } from './lists/Scroller';

const ROUNDS = 300;
const [MOST_CHANGES, MOST_ITEMS] = [4, 60];
/** Mostly empty, as slots of a bag are. */
const ITEMS = ['', '', '', '', '桃园', '战力 12345'];
const TEXTS = ['', '桃园', '桃园三结义', '万事俱备，只欠东风', '一\n二'];
const SIZES = [Number.NaN, 50, 120];
const LAYOUTS: readonly (Layout | null)[] = [null, vertical(), horizontal({ align: 'center' }), tiles({ columns: 2 })];

class Slot extends ItemRenderer<string> {
    readonly label = new Label();

    override createChildren(): void {
        Object.assign(this, { width: 60, height: 40 });
        this.addChild(this.label);
    }

    protected override dataChanged(): void {
        this.label.text = this.data ?? '';
    }
}

/** As high as its text. */
class Talk extends Slot {
    override createChildren(): void {
        super.createChildren();
        this.height = Number.NaN;
        Object.assign(this.label, { left: 0, right: 0 });
    }
}

/** Throws the same in every run: a number from 0 up to, without, `count`. */
function seeded(seed: number): (count: number) => number {
    let state = seed;
    return count => {
        state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
        return Math.floor((state / 2 ** 32) * count);
    };
}

const withParts = (control: Control): Control[] => [
    control,
    ...(control instanceof Group ? control.children.flatMap(withParts) : []),
];

/** Where everything stands that can be seen. */
function places(control: Control, path = ''): string[] {
    if (!control.visible) return [];
    const { x, y, width, height } = control;
    const parts = control instanceof Group ? control.children : [];
    return [`${path} ${[x, y, width, height]}`, ...parts.flatMap((part, at) => places(part, `${path}/${at}`))];
}

function openList(layout: EvenLayout, itemRenderer: typeof Slot): Scroller {
    const viewport = Object.assign(new List<string>(), { layout, itemRenderer });
    return Object.assign(new Scroller(), { width: 200, height: 150, policyX: 'auto', viewport });
}

it('stands after any changes where it would stand if all were laid out anew', async () => {
    const screen = await openScreen();
    const dice = seeded(7);
    const pick = <T>(list: readonly T[]): T => list[dice(list.length)] as T;
    const scrollers = [
        openList(rows(), Slot),
        openList(columns({ gap: 2 }), Slot),
        openList(grid({ columns: 3 }), Slot),
        openList(rows({ gap: 3 }), Talk),
    ];
    const texts = Array.from({ length: 6 }, () => new Label());
    const groups = [new Group(), new Group(), new Group()];
    const loose = [...texts, new Button('', '确定'), ...scrollers];
    const window = Object.assign(new Group(), { width: 900, height: 700 });
    for (const group of groups) window.addChild(group);
    for (const control of loose) pick(groups).addChild(control);
    screen.root.addChild(window.view);

    const lists = scrollers.flatMap(({ viewport }) => (viewport instanceof List ? (viewport as List<string>) : []));
    const changes: Record<string, () => unknown> = {
        text: () => Object.assign(pick(texts), { text: pick(TEXTS) }),
        width: () => Object.assign(pick(texts), { width: pick(SIZES) }),
        share: () => Object.assign(pick(texts), { percentWidth: pick(SIZES) }),
        shown: () => Object.assign(pick([...loose, ...groups]), { visible: dice(3) > 0 }),
        moved: () => pick(groups).addChild(pick(loose)),
        layout: () => Object.assign(pick(groups), { layout: pick(LAYOUTS) }),
        filled: () =>
            Object.assign(pick(lists), { items: Array.from({ length: dice(MOST_ITEMS) }, () => pick(ITEMS)) }),
        added: () => pick(lists).items.addItemAt(pick(ITEMS), 0),
        removed: () => pick(lists).items.removeItemAt(0),
        down: () => Object.assign(pick(scrollers), { scrollY: dice(2000) }),
        aside: () => Object.assign(pick(scrollers), { scrollX: dice(2000) }),
        asked: () => pick(loose).height,
        drawn: () => screen.frame(),
    };
    for (let round = 0; round < ROUNDS; round++) {
        const made = Array.from({ length: 1 + dice(MOST_CHANGES) }, () => pick(Object.keys(changes)));
        for (const name of made) changes[name]?.();
        screen.settle();
        const stood = places(window);
        for (const control of withParts(window)) control.invalidate();
        screen.frame();
        expect({ round, made, places: stood }).toEqual({ round, made, places: places(window) });
    }
});
