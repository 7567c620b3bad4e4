/*
 * Builds real controls from small skin trees and checks what a component gets from them: its
 * parts, its states and its look under a theme. Trees go in through addSkins, a theme's
 * replacements through useTheme or the loader, and both are looked up when a component is created.
 * The maps behind them last for the whole run and are not emptied between tests, so each theme
 * test uses skin names of its own.
 */
import { beforeEach, expect, it } from 'vitest';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { files } from '../../../tests/harness/files';
import { openScreen } from '../../../tests/harness/screen';
import { Button } from '../Button';
import { Group } from '../Group';
import { Image } from '../Image';
import { Label } from '../Label';
import { RadioButton } from '../RadioButton';
import { Rect } from '../Rect';
import { Component } from './Component';
import type { SkinTree } from './SkinTree';
import { addSkins } from './skins';
import { buildSkin, useTheme } from './theme';

/**
 * Each tag leads to a function that gives the class; classOf calls it when a node with that tag is
 * made or checked.
 */
const controls = {
    Button: () => Button,
    Group: () => Group,
    Image: () => Image,
    Label: () => Label,
    RadioButton: () => RadioButton,
    Rect: () => Rect,
};

/**
 * The mask names a part that comes after it among the children, so references need more than the
 * parts made so far. The second radio button lands at y 35: 30 for the first one and a gap of 5.
 */
const shop: SkinTree = {
    tag: 'Group',
    set: { width: 600, height: 400 },
    states: ['down'],
    in: { down: { width: 500 } },
    children: [
        { tag: 'Image', set: { mask: { part: 'rect' } } },
        { tag: 'Rect', id: 'rect', set: { width: 10 } },
        {
            tag: 'Group',
            set: { layout: { layout: 'vertical', options: { gap: 5 } }, y: 50 },
            children: [
                { tag: 'RadioButton', set: { group: { group: 'rg_kind' }, value: 1, height: 30 } },
                { tag: 'RadioButton', id: 'second', set: { group: { group: 'rg_kind' }, value: 2, height: 30 } },
            ],
        },
        { tag: 'Label', id: 'txt_0', set: { text: 'zero', x: 7 }, in: { down: { alpha: 0.5, x: 9 } } },
        { tag: 'Button', id: 'btn_buy', set: { 'caption.size': 30 }, in: { down: { 'caption.size': 20 } } },
    ],
};

class Shop extends Component {
    static override readonly skin = 'ShopSkin';
    /**
     * These only tell the compiler of the members; they stay undefined until the skin is built and
     * its parts are bound under their ids.
     */
    declare txt_0: Label;
    declare btn_buy: Button;
    declare second: RadioButton;
}

beforeEach(async () => {
    await openScreen();
    addSkins({ ShopSkin: shop }, controls);
});

it('makes the parts when a component is first added, and binds them', () => {
    const view = new Shop();
    expect([view.isCreated, view.txt_0]).toEqual([false, undefined]);
    new Group().addChild(view);
    expect([view.width, view.txt_0.text, view.btn_buy.caption.size, view.second.y]).toEqual([600, 'zero', 30, 35]);
    // Both buttons name rg_kind and must end up in one and the same group, in the order of the
    // tree.
    expect(view.second.group.buttons.map(button => button.value)).toEqual([1, 2]);
    expect(view.part(Label, `txt_${0}`)).toBe(view.txt_0);
    expect(() => view.part(Button, 'txt_0')).toThrow('ShopSkin has no Button "txt_0".');
});

it('changes what a state changes, and back', () => {
    const view = new Shop();
    const look = (): number[] => [view.width, view.txt_0.x, view.txt_0.alpha, view.btn_buy.caption.size];
    // The state is set before there are any parts, so creating the component has to apply it. "up"
    // is not among the states of the skin and therefore brings the first values back, even the
    // alpha that the tree never sets.
    view.currentState = 'down';
    view.create();
    expect(look()).toEqual([500, 9, 0.5, 20]);
    view.currentState = 'up';
    expect(look()).toEqual([600, 7, 1, 30]);
});

it('says at once which skin is missing', () => {
    expect(() => buildSkin('NowhereSkin', new Group())).toThrow('The skin NowhereSkin is not loaded.');
});

it('wears the skins of a theme that the resource configuration names', async () => {
    // Our own skin must be known as well: it is looked up first, and the theme's is measured
    // against it.
    addSkins({ SpringSkin: shop }, {});
    files.set('spring.json', JSON.stringify({ skins: { SpringSkin: { ...shop, set: { width: 700 } } } }));
    loader.addConfig({ groups: { first: ['spring'] }, resources: { spring: { type: 'theme', url: 'spring.json' } } });
    // The theme is taken while the group loads, so it has to be awaited before the component is
    // created.
    expect(await loader.load('first')).toBe(true);
    const view = new Component();
    view.skinName = 'SpringSkin';
    view.create();
    expect(view.width).toBe(700);
});

it('refuses skins of a theme that have not the same parts', () => {
    const parts = (change: object): SkinTree => ({ ...shop, ...change });
    // Leaves out the image, whose mask nothing here depends on.
    const [, rect, radios, text, button] = shop.children ?? [];
    const wear = (name: string, theme: unknown): Component => {
        // A fresh name for each call matters: an offer is tried once, and an accepted one stays in
        // use for that name.
        addSkins({ [name]: shop }, {});
        useTheme({ skins: { [name]: theme } });
        const view = new Component();
        view.skinName = name;
        view.create();
        return view;
    };
    const wider = parts({ set: { width: 900 } });
    expect(wear('WideSkin', wider).width).toBe(900);
    const lines = log.lines.length;
    // In turn: a part is missing, a part has another class, a part is added, a method would be
    // overwritten, the offer is no object, and a tag is unknown. The last one throws in classOf,
    // whose message ends up in the log. Each time the width of 600 shows that our own skin is
    // worn.
    for (const [name, theme] of Object.entries({
        ASkin: parts({ children: [rect, radios, text] }),
        BSkin: parts({ children: [rect, radios, button, { tag: 'Image', id: 'txt_0' }] }),
        CSkin: parts({ children: [rect, radios, text, button, { tag: 'Image', id: 'dispose' }] }),
        DSkin: parts({ set: { addChild: 1 } }),
        ESkin: 'nonsense',
        FSkin: parts({ children: [{ tag: 'Script' }] }),
    }))
        expect(wear(name, theme).width).toBe(600);
    expect(log.lines.slice(lines)).toEqual([
        'The theme\'s ASkin is refused: "btn_buy" is no Button',
        'The theme\'s BSkin is refused: "txt_0" is no Label',
        'The theme\'s CSkin is refused: it may have no part "dispose"',
        "The theme's DSkin is refused: it is no skin",
        "The theme's ESkin is refused: it is no skin",
        "The theme's FSkin is refused: No loaded skin uses the control Script.",
    ]);
});
